using Cellora.Account;
using Cellora.Net;

namespace Cellora.Teams;

/// <summary>Where the team server and the team chat are. An empty address means that it is off.</summary>
sealed class BandConfig
{
    const int UsualTimeOutSec = 3;

    public static readonly ConfigSection<BandConfig> Section = new(ConfigKey.Band);

    public string? bandUrl;
    public string? chatUrl;
    public int timeOutSec = UsualTimeOutSec;

    public static string BandUrl => Addresses.OfPersonal(Section.Config?.bandUrl);

    public static string ChatUrl => Addresses.OfPersonal(Section.Config?.chatUrl);

    public static int TimeOutSecond => Section.Config?.timeOutSec ?? UsualTimeOutSec;
}
