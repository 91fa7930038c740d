using Cellora.Net;
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>Tells the testers' log service of an attempt, in the query of one plain request.</summary>
static class SolverWebRequest
{
    /// <summary>Empty while the service is off.</summary>
    public static string Address => Addresses.Of(PlatformContext.ConfigurationTable.solverlog_address, mayBePlain: true);

    /// <param name="onAnswer">Not called if none comes.</param>
    public static void SendLog(ISolverWebRequestParameter parameter, Action<string>? onAnswer = null)
    {
        if (Address is { Length: > 0 } address)
            Request.GET($"{address}/log.xlg?{Query(parameter)}", onAnswer);
    }

    static string Query(ISolverWebRequestParameter entry) =>
        $"AppId={Escape(PlatformContext.AppID)}&AppVersion={Escape(Device.Version)}&RunGroup={Escape(entry.RunGroup)}"
        + Invariant($"&LevelIndex={entry.LevelIndex}&ExecutionTime={entry.ExecutionTime:c}&EndResult={Escape(entry.EndResult)}")
        + Invariant($"&InitialMoveCount={entry.InitialMoveCount}&UsedMoveCount={entry.UsedMoveCount}")
        + string.Concat((entry.Values ?? []).Select(static (value, index) => Invariant($"&v{index + 1}={Escape(value)}")));

    /// <summary>Colons and commas harm no query, and the cells with pairs are full of them.</summary>
    static string Escape(string? text) => Uri.EscapeDataString(text ?? "").Replace("%3A", ":").Replace("%2C", ",");
}
