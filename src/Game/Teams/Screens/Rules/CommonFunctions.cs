using System.Globalization;

namespace Cellora.Teams;

/// <summary>Whoever has left a team waits a day before joining or founding another.</summary>
[Guarded]
static class CommonFunctions
{
    /// <summary>Whatever it is called, it holds the local time of leaving.</summary>
    public const string LeavingKey = "last_create_band_date";

    static readonly TimeSpan wait = TimeSpan.FromDays(1);

    static TimeSpan? Rest => DateTime.TryParse(Preferences.GetText(LeavingKey), CultureInfo.InvariantCulture, out var date)
        ? date - Clock.Now + wait
        : null;

    /// <summary>The player has just left their team.</summary>
    public static void SetDateUserJoin()
    {
        Preferences.Set(LeavingKey, Clock.Now.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    /// <summary>A date in the future comes from a clock that was wrong, and must not make the wait longer.</summary>
    public static bool IsAvailableJoin() => Rest is not { } rest || rest <= TimeSpan.Zero || rest > wait;

    /// <summary>How long the wait still lasts, in words.</summary>
    public static string GetLastDate() =>
        Rest is { } rest ? FormattableString.Invariant($"{rest.Hours:D2}:{rest.Minutes:D2}:{rest.Seconds:D2} Left") : "";
}
