namespace Cellora.CloudSave;

/// <summary>Decides between the device's copy and the server's, usually by asking the player.</summary>
interface IDataConflictResolver
{
    bool IsReadyToResolve { get; }

    /// <summary>The place where the player can be asked has not been shown yet.</summary>
    bool IsStartingUp => false;

    /// <summary>The player has left that place.</summary>
    bool IsElsewhere => false;

    Task<ResolveDataConflictResult> Execute(
        string clientLastUpdatedAt, SnapshotSet clientData, string? serverLastUpdatedAt, SnapshotSet serverData);
}
