namespace Cellora;

/// <summary>The start of the caches for pictures, materials and styles. That for fonts fills itself.</summary>
[Guarded(GuardFamily.Utility)]
static class ResourcesCacheHelper
{
    /// <summary>Fills the caches with what ships. It takes frames only when somebody wants to show its progress.</summary>
    public static async Task InitializeAsync(IProgress<float>? progress = null)
    {
        if (CacheAssets.Load<SpriteCacheScriptable>() is { } sprites)
            SpriteCacheHelper.AddSpriteCacheScriptable(sprites); // the board and the teams have added theirs already
        await Report(progress, 0.33f);
        MaterialCacheHelper.InitializeManually([CacheAssets.Load<MaterialCacheScriptable>()]);
        await Report(progress, 0.66f);
        GUIStyleCacheHelper.InitializeManually([CacheAssets.Load<GUIStyleCacheScriptable>()]);
        progress?.Report(1);
    }

    static Task Report(IProgress<float>? progress, float part)
    {
        progress?.Report(part);
        return progress is null ? Task.CompletedTask : Frames.Next();
    }
}
