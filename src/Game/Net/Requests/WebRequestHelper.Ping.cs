/*
 * Measures how long a host takes to echo. CheckPing looks the name up with FindAddress, starts the
 * ping and polls it frame by frame, giving NoEcho when there is no address or the time runs out.
 */
using System.Net;
using System.Net.Sockets;

namespace Cellora.Net;

partial class WebRequestHelper
{
    const int NoEcho = -1;

    /// <summary>Milliseconds until the host's echo; below 0 without one. This time-out counts real time, pauses too.</summary>
    public static async Task<int> CheckPing(string hostName, float timeout)
    {
        if (await FindAddress(hostName) is not { } address)
            return NoEcho;

        var (echo, start) = (NetRequest.Transport.Ping(address, timeout), Clock.RealTime);
        // The lookup isn't counted, as the start is taken after it; an echo seen in the frame that
        // ends the wait still counts.
        await Frames.Until(() => echo.IsCompleted || Clock.RealTime - start > timeout);
        return echo.IsCompleted ? await echo : NoEcho;
    }

    static async Task<IPAddress?> FindAddress(string hostName)
    {
        try
        {
            var addresses = hostName == "" ? [] : await NetRequest.Transport.Resolve(hostName);
            // Only an IPv4 address will do; Find gives null if there is none, which CheckPing
            // treats like a failed lookup.
            return Array.Find(addresses, address => address.AddressFamily == AddressFamily.InterNetwork);
        }
        catch (Exception exception) when (exception is SocketException or ArgumentException)
        {
            R7NLogger.Log($"WebRequestHelper :: name lookup failed. host:{hostName}, {exception.Message}");
            return null;
        }
    }
}
