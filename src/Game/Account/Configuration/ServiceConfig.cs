using Cellora.Net;

namespace Cellora.Account;

/// <summary>The section of a backend service that has one address, and is told who plays.</summary>
/// <typeparam name="T">The service's own class, which may add settings. Each has its own <see cref="Section"/>.</typeparam>
/// <param name="key">One of <see cref="ConfigKey"/>.</param>
abstract class ServiceConfig<T>(string key) where T : ServiceConfig<T>, new()
{
    const int UsualTimeOutSec = 15;

    public static readonly ConfigSection<T> Section = new(new T().key);

    public string? url;
    public int timeOutSec = UsualTimeOutSec;

    readonly string key = key;

    /// <summary>Empty while the service is off.</summary>
    public static string Url => Addresses.OfPersonal(Section.Config?.url);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;
}
