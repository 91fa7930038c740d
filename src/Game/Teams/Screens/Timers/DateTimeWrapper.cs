/*
 * Derives UTC and local days from the server's time, each cut at the midnight of its own zone.
 */
using Cellora.Net;

namespace Cellora.Teams;

/// <summary>The server's clock, also as it reads where the player is.</summary>
static class DateTimeWrapper
{
    public static DateTime NowUtc => ServerTime.Instance.GetServerTime();
    public static DateTime TodayUtc => NowUtc.Date;
    public static DateTime TomorrowUtc => TodayUtc.AddDays(1);
    public static DateTime Now => ToLocal(NowUtc);
    public static DateTime Today => Now.Date;
    public static DateTime Tomorrow => Today.AddDays(1);

    /// <summary>
    /// ConvertTimeFromUtc throws for a time of kind Local, so the kind is set first.
    /// </summary>
    public static DateTime ToLocal(DateTime utc) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc, DateTimeKind.Utc), Clock.Wall.LocalTimeZone);
}
