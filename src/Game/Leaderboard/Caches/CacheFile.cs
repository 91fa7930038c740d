using System.Security.Cryptography;

namespace Cellora.Leaderboard;

/// <summary>The last answer of one kind on the disk. Of saves that come while one is written, only the newest follows.</summary>
[Guarded(GuardFamily.Background)]
sealed class CacheFile<T>(string key, string path) where T : class
{
    const string LogName = BillboardCacheStorage.LogName;

    readonly SealedFile file = new(path, key, BillboardConfig.CachePassword);

    T? pendingData;
    bool isSaving;

    public void RequestSave(T data)
    {
        pendingData = data;
        if (!isSaving)
            SaveLoopAsync().Forget();
    }

    /// <summary>Nothing while it is being written. A broken file is deleted.</summary>
    public T? Load()
    {
        if (isSaving || !file.Exists || Read() is not { Length: > 0 } text)
            return null;
        if (JsonValidator.Validate(text))
            return BillboardJsonConverter.Deserialize<T>(text);
        R7NLogger.Log($"{LogName} fail Load : invalid json / key : {key}");
        return null;
    }

    async Task SaveLoopAsync()
    {
        isSaving = true;
        try
        {
            while (pendingData is { } data)
            {
                pendingData = null;
                await Worker.Run(() => file.Write(Json.Write(data)));
            }
        }
        finally
        {
            isSaving = false;
        }
    }

    string? Read()
    {
        try
        {
            return file.Read();
        }
        catch (CryptographicException failure)
        {
            R7NLogger.Log($"{LogName} Load : reset broken cache / key : {key} / {failure.GetType().Name} : {failure.Message}");
            file.Delete();
            return null;
        }
    }
}
