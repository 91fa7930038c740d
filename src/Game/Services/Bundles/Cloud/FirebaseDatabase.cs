/*
 * Reads and writes JSON documents below one root key of the current cloud. A read relies on the
 * game's start having finished the Firebase check and gives the default value until then. A write
 * brings the cloud up itself through InitializeIfNotInitialized, which checks the dependencies,
 * waits for the parts and signs in anonymously if nobody is signed in.
 */
using Cellora.Analytics;

namespace Cellora.Services;

/// <summary>The bundles' catalogues in the cloud. Without a cloud there are none, and none is written.</summary>
[SendInterface(typeof(IDatabase))]
sealed class FirebaseDatabase : IDatabase
{
    /// <summary>
    /// Reads and writes both put this in front, so the key "version_data/Android" means
    /// "storage_metadata/version_data/Android".
    /// </summary>
    const string DbRootKey = "storage_metadata";

    public async Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken)
    {
        if (ICloudService.Current is not { } cloud)
            return default;
        if (!FirebaseInitializer.FinishedCheckFirebase)
        {
            Log.Error("Firebase is not initialized");
            return default;
        }

        var reading = cloud.Read($"{DbRootKey}/{key}");
        // The cloud's read takes no token, so cancelling ends the waiting and not the read itself.
        await Frames.Until(() => reading.IsCompleted, cancellationToken);
        // The task is complete by now, so this only takes its text or throws its failure. Null
        // means that there is no such document.
        if (await reading is { } json)
            return SerializeHelper.Deserialize<T>(json);
        Log.Error("snapshot.Exists == false");
        return default;
    }

    /// <summary>Tried also without a sign-in: the cloud's rules decide.</summary>
    public async Task<bool> SetValueAsyncEditorOnly(string key, object data)
    {
        await InitializeIfNotInitialized();
        // Data that can't be serialized comes back as null, already logged, and the stored
        // document stays as it was.
        if (ICloudService.Current is not { } cloud || SerializeHelper.Serialize(data) is not { } json)
            return false;
        try
        {
            await cloud.Write($"{DbRootKey}/{key}", json);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning($"'{key}' was not written: {exception.Message}");
            return false;
        }
    }

    /// <summary>For a tool, in which the game's own start doesn't run.</summary>
    public static async Task<bool> InitializeIfNotInitialized()
    {
        if (ICloudService.Current is not { } cloud)
            return false;
        if (FirebaseInitializer.FinishedCheckFirebase)
            return true;
        // The parts come up only after a good check, and this wait has no time limit, so it is
        // skipped after any other status.
        if (await cloud.CheckAndFixDependencies() == ICloudService.Available)
            await Frames.Until(() => cloud is { HasDatabase: true, HasAuth: true });
        // An existing sign-in is kept, and a cloud without accounts needs none.
        return !cloud.HasAuth || cloud.IsSignedIn || await SignIn(cloud);
    }

    /// <summary>
    /// Any failure is logged and becomes false, so a caller needs no catch of its own.
    /// </summary>
    static async Task<bool> SignIn(ICloudService cloud)
    {
        Log.Info("Anonymous login to firebase...");
        try
        {
            await cloud.SignInAnonymously();
            return true;
        }
        catch (Exception exception)
        {
            Log.Error(exception is OperationCanceledException
                ? "SignInAnonymouslyAsync was canceled."
                : $"SignInAnonymouslyAsync encountered an error: {exception}");
            return false;
        }
    }
}
