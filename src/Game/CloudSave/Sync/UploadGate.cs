namespace Cellora.CloudSave;

/// <summary>
/// Decides whether the device's progress may go to the server. It takes the place of what is there, so each run has to compare the
/// two copies first, and to ask the player about whatever only the server has.
/// </summary>
sealed class UploadGate
{
    string? account;
    Standing standing;

    enum Standing
    {
        /// <summary>The server may have progress that the player was not shown. So every run begins.</summary>
        Unknown,

        /// <summary>The player needs nothing that only the server has.</summary>
        DeviceWins,

        /// <summary>Both have the same.</summary>
        InStep,

        /// <summary>Another game saves there now. The next login asks whose progress is to stay.</summary>
        TakenOver,
    }

    /// <summary>A comparison is still to come, or the player's answer.</summary>
    public bool IsUndecided => standing != Standing.InStep;

    public bool IsTakenOver => standing == Standing.TakenOver;

    /// <summary>The device's copy grew out of the server's, and has kept all that the server knows of.</summary>
    /// <param name="agreedStamp">Of the copy that both sides had last.</param>
    /// <param name="server">Nothing when the server doesn't show what has not changed.</param>
    public static bool IsContinued(string agreedStamp, string? serverStamp, SnapshotSet device, SnapshotSet? server) =>
        agreedStamp == serverStamp && server?.HasLevelsMissingIn(device) != true;

    /// <summary>The whole copy: it may replace the server's.</summary>
    public bool MayReplace(string? userId) => IsFor(userId) && standing is Standing.DeviceWins or Standing.InStep;

    /// <summary>Single snapshots: only into a copy that is the device's otherwise, or the two would mix.</summary>
    public bool MayUpdate(string? userId) => IsFor(userId) && standing == Standing.InStep;

    public void LetDeviceWin(string? userId) => (account, standing) = (userId, Standing.DeviceWins);

    public void SetInStep(string? userId) => (account, standing) = (userId, Standing.InStep);

    public void SetTakenOver() => standing = Standing.TakenOver;

    public void Close() => (account, standing) = (null, Standing.Unknown);

    bool IsFor(string? userId) => userId is { Length: > 0 } && userId == account;
}
