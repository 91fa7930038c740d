using Cellora.Account;

namespace Cellora.CloudSave;

// What is sent and what comes back. The maps lead from a snapshot's key to its JSON text; "lastUpdatedAt" is a copy's stamp.
partial class ImprintaBackend
{
    /// <param name="keyCounts">How many snapshots the device has.</param>
    public sealed record LoadDataIfNotEqualParam(string deviceId, string? lastUpdatedAt, int keyCounts);

    public sealed record LoadDataParam(string deviceId, string? lastUpdatedAt);

    /// <param name="lastUpdatedAt">Of the copy that they replace.</param>
    /// <param name="ownStamps">As <see cref="UpdateDataParam"/> has them. Without any they replace whatever is there.</param>
    public sealed record ReplaceDataIfNotEqualParam(
        string deviceId, string? lastUpdatedAt, Dictionary<string, string> clientData, string? ownStamps = null);

    /// <param name="lastUpdatedAt">Of the copy that they change. Without any stamp they go into any copy of this device.</param>
    /// <param name="ownStamps">
    /// Of all copies of this device that the server may have by now, with blanks between them. The last one is for this upload.
    /// </param>
    public sealed record UpdateDataParam(
        string deviceId, Dictionary<string, string> maps, string? lastUpdatedAt = null, string? ownStamps = null);

    public sealed record UpdateDeviceIdParam(string deviceId);

    /// <summary>The answer of both ways to load.</summary>
    public sealed class LoadDataResult : R7QXResponse
    {
        /// <summary>The server's copy has the stamp that was named, and is this device's.</summary>
        public bool isEqual;
        public string? lastUpdatedAt;
        public Dictionary<string, string>? serverData;

        public override string ToString() => $"result:{result}|reason:{reason}|isEqual:{isEqual}|lastUpdatedAt:{lastUpdatedAt}";
    }

    public sealed class ReplaceDataIfNotEqualResult : R7QXResponse
    {
        public string? lastUpdatedAt;

        /// <summary>The server now has what was sent, whether or not it had that before.</summary>
        public bool IsAccepted => result is R7QXBackend.SuccessResult or ImprintaConstants.NoNeedForDataSync;

        public override string ToString() => $"result:{result}|reason:{reason}|lastUpdatedAt:{lastUpdatedAt}";
    }

    public sealed class UpdateDataResult : R7QXResponse
    {
        public string? lastUpdatedAt;
    }

    public sealed class UpdateDeviceIdResult : R7QXResponse
    {
        public override string ToString() => $"result:{result}|reason:{reason}";
    }
}
