/*
 * Shifts the clock by months and days that are kept apart, so that one can be reset without the
 * other. The public changes all pass through Set, which ignores them unless cheats are enabled.
 */
namespace Cellora.Flow;

/// <summary>The clock of the seasons. Only testers can move it.</summary>
static class CustomCalendar
{
    static int deltaDay;
    static int deltaMonth;

    static CustomCalendar() => App.Resetting += static () => (deltaDay, deltaMonth) = (0, 0);

    /// <summary>
    /// Months go first, and AddMonths shortens the day to fit the month: from 30 January in a
    /// common year, a month and a day lead to 1 March, where the other order would give 28
    /// February.
    /// </summary>
    public static DateTime Now => Clock.Now.AddMonths(deltaMonth).AddDays(deltaDay);

    public static void AddDays(int n) => Set(deltaDay + n, deltaMonth);

    public static void ResetDay() => Set(0, deltaMonth);

    public static void AddMonth(int n) => Set(deltaDay, deltaMonth + n);

    public static void ResetMonth() => Set(deltaDay, 0);

    static void Set(int days, int months)
    {
        if (Profile.IsEnableCheat)
            (deltaDay, deltaMonth) = (days, months);
    }
}
