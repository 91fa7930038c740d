namespace Cellora.CloudSave;

enum SyncResult
{
    Success,
    Fail,

    /// <summary>The player has no social login, and never had one that synced.</summary>
    NotAllowed,
    ServiceUnavailable,
}
