namespace Cellora.CloudSave;

/// <summary>Whose data count, for the smaller records that follow the cloud save. Logged under their names.</summary>
static class SyncVerdict
{
    public enum Winner { Nobody, Device, Server }

    /// <summary>Without a cloud save the device is all there is. With one, its sync will tell.</summary>
    public static Winner AfterLogin(string follower)
    {
        if (ImprintaHelper.IsAllowedDataSync)
            return Winner.Nobody;
        R7NLogger.Log($"{follower} :: not allowed imprinta sync. upload local data");
        return Winner.Device;
    }

    public static Winner AfterSync(string follower, SyncResult result, ResolveDataConflictResult choice)
    {
        var (winner, reason) = (result, choice) switch
        {
            (not SyncResult.Success, _) => (Winner.Nobody, $"result is not success ({result}). Do nothing"),
            (_, ResolveDataConflictResult.None) => (Winner.Server, "without conflict. download server data"),
            (_, ResolveDataConflictResult.SelectClient) => (Winner.Device, "with conflict and select local. upload local data"),
            (_, ResolveDataConflictResult.SelectServer) =>
                (Winner.Server, "with conflict and select server. download server data"),
            _ => (Winner.Nobody, $"with conflict but unknown ConflictResult ({choice}). Do nothing"),
        };
        R7NLogger.Log($"{follower} :: imprinta sync {reason}");
        return winner;
    }
}
