using Cellora.Net;

namespace Cellora.Account;

/// <summary>Where the account service is. An empty address means that it is off.</summary>
sealed class TaloranConfig
{
    const int UsualTimeOutSec = 15;

    public static readonly ConfigSection<TaloranConfig> Section = new(ConfigKey.Taloran);

    public string? loginUrl;
    public string? socialUrl;
    public int timeOutSec = UsualTimeOutSec;

    public static string LoginUrl => Addresses.Of(Section.Config?.loginUrl);

    public static string SocialUrl => Addresses.Of(Section.Config?.socialUrl);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;
}
