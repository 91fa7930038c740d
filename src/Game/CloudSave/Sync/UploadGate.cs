namespace Cellora.CloudSave;

/// <summary>
/// Decides whether the device's progress may go to the server piece by piece. Each run has to compare the two copies first, and to ask
/// the player about whatever only the server has, or the pieces would mix with a copy that they don't belong to.
/// </summary>
sealed class UploadGate
{
    string? account;

    /// <summary>A comparison is still to come, or the player's answer.</summary>
    public bool IsUndecided => account is null;

    /// <summary>Another game saves there now. The next login asks whose progress is to stay.</summary>
    public bool IsTakenOver { get; private set; }

    public bool MayUpload(string? userId) => userId is { Length: > 0 } && userId == account;

    public void SetInStep(string? userId) => (account, IsTakenOver) = (userId, false);

    public void SetTakenOver() => (account, IsTakenOver) = (null, true);

    public void Close() => (account, IsTakenOver) = (null, false);
}
