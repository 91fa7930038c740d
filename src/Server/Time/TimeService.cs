/*
 * Answers GET with the current UTC time as plain text, year first and seconds last, and HEAD with
 * an empty success.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>The time in UTC, as 14 digits.</summary>
sealed class TimeService : Service
{
    const string Path = "/api/time.php";

    public override void Map(Routes routes)
    {
        routes.Map(HttpMethods.Head, Path, static _ => Task.CompletedTask);
        routes.Map(HttpMethods.Get, Path, context =>
        {
            (context.Response.ContentType, context.Response.Headers.CacheControl) = ("text/plain", "no-store");
            // The invariant culture keeps the year Gregorian whatever calendar the server's own
            // culture uses.
            return context.Response.WriteAsync(
                routes.Options.Time.GetUtcNow().ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture));
        });
    }
}
