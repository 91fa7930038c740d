using Cellora.Account;
using Cellora.Net;

namespace Cellora.CloudSave;

/// <summary>Where the cloud save's service is. An empty address means that it is off.</summary>
sealed class ImprintaConfig
{
    const int UsualTimeOutSec = 15;

    public static readonly ConfigSection<ImprintaConfig> Section = new(ConfigKey.Imprinta);

    public string? url;
    public int timeOutSec = UsualTimeOutSec;

    /// <summary>Accounts without a social login get a copy too.</summary>
    public bool useAnonymousSync;

    public static string Url => Addresses.OfPersonal(Section.Config?.url);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;

    public static bool UseAnonymousSync => Section.Config?.useAnonymousSync ?? false;
}
