using Cellora.Account;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Where the gift inbox is. The fields have the names of the backend configuration.</summary>
sealed class FrostkinConfig
{
    const int UsualTimeOutSec = 15;

    public string? url;
    public int timeOutSec = UsualTimeOutSec;

    public static ConfigSection<FrostkinConfig> Section { get; } = new(ConfigKey.Frostkin);

    /// <summary>Empty where the game has no inbox.</summary>
    public static string Url => Addresses.OfPersonal(Section.Config?.url);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;
}
