namespace Cellora.CloudSave;

enum ResolveDataConflictResult
{
    /// <summary>There was no conflict, or it is still open.</summary>
    None,

    /// <summary>The device's copy wins.</summary>
    SelectClient,
    SelectServer,
    Error,
}
