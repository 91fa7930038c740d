using System.Net;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>
/// Keeps web pages out. Any page in the player's browser can reach this computer, and so the server; a game is never a page.
/// </summary>
static class BrowserGuard
{
    /// <summary>No page can leave out either. The second comes with pictures, frames and links, which have no origin.</summary>
    static readonly string[] marks = ["Origin", "Sec-Fetch-Site"];

    public static void Check(HttpContext context)
    {
        var request = context.Request;
        if (Array.Exists(marks, request.Headers.ContainsKey) || IsRebound(request.Host, context.Connection.LocalPort))
            throw new Refusal("no web page is served", StatusCodes.Status403Forbidden);
    }

    /// <summary>
    /// A page can point its own host's name at this computer, and then counts as ours. But it has to call our port by that name.
    /// Games do so only by this computer's own names: through a tunnel too, and an https front end has a port of its own.
    /// </summary>
    static bool IsRebound(HostString host, int ownPort) =>
        host.Port == ownPort && !IPAddress.TryParse(host.Host, out _)
        && !host.Host.Equals("localhost", StringComparison.OrdinalIgnoreCase);
}
