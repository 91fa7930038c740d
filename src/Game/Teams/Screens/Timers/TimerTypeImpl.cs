using Cellora.Net;

namespace Cellora.Teams;

/// <summary>The countdowns of the teams, and how each is written.</summary>
sealed class TimerTypeImpl(int val, string name, TimerFormat displayFormat = TimerFormat.Default) : TimerType(val, name)
{
    public static readonly TimerTypeImpl None = new(-1, "");
    public static readonly TimerTypeImpl TeamRequestHeartCooltime = new(6, nameof(TeamRequestHeartCooltime));

    public TimerFormat DisplayFormat => displayFormat;
}
