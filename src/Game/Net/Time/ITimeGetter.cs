namespace Cellora.Net;

/// <summary>Somebody on the network who knows the time.</summary>
interface ITimeGetter
{
    /// <summary>The time is UTC. The shift, in seconds, is for testers.</summary>
    Task<(bool isSuccess, DateTime time, float jumpSec)> GetTime();
}
