using Cellora.Account;
using Cellora.Net;

namespace Cellora.CloudSave;

/// <summary>Where the key-value service is. An empty address means that it is off.</summary>
sealed class CommonDBConfig
{
    const int UsualTimeOutSec = 15;

    public static readonly ConfigSection<CommonDBConfig> Section = new(ConfigKey.CommonDB);

    public string? url;
    public int timeOutSec = UsualTimeOutSec;

    public static string Url => Addresses.OfPersonal(Section.Config?.url);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;
}
