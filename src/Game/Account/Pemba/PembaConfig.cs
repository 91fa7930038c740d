using Cellora.Net;

namespace Cellora.Account;

/// <summary>Where the service is that keeps a record of paying players. An empty address means that it is off.</summary>
sealed class PembaConfig
{
    const int UsualTimeOutSec = 15;

    public static readonly ConfigSection<PembaConfig> Section = new(ConfigKey.Pemba);

    public string? url;
    public int timeOutSec = UsualTimeOutSec;

    public static string Url => Addresses.OfPersonal(Section.Config?.url);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;
}
