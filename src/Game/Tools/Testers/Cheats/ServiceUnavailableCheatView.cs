/*
 * Shows the maintenance state that TaloranHelper reports, and reads it anew each second while the
 * tab is enabled. OnEnabled starts CoTimer, which calls both update methods and then waits;
 * OnDisabled ends it. The other buttons, except the one for the alert, call an update method at
 * once, ahead of the timer's next turn.
 */
using System.Collections;
using System.Globalization;
using Cellora.Account;

namespace Cellora.Tools;

/// <summary>Tells whether the server is in maintenance. It only watches: no button here changes what the game believes.</summary>
[Guarded]
sealed partial class ServiceUnavailableCheatView : Component
{
    const int DefaultBlockSeconds = 60;

    Routine? coTimer;

    /// <summary>No build feigns a maintenance at its start.</summary>
    public static bool IsOnStartEnabled => false;

    /// <summary>
    /// "90" gives 90; an empty text, "0" or a number too large for an int, such as "9999999999",
    /// gives 60.
    /// </summary>
    public int BlockSeconds =>
        int.TryParse(blockSecondsInput.Text, CultureInfo.InvariantCulture, out var seconds) && seconds > 0
            ? seconds
            : DefaultBlockSeconds;

    public void SetServiceUnavailable(bool hasRetryAfter) => UpdateStatusText();

    protected override void OnEnabled() => coTimer ??= Run(CoTimer());

    protected override void OnDisabled()
    {
        StopRoutines();
        // OnEnabled starts a timer only when this is null, so a stopped one left here would keep
        // the next showing from updating.
        coTimer = null;
    }

    void OnClickSetWithRetryAfter() => SetServiceUnavailable(hasRetryAfter: true);

    void OnClickSetWithoutRetryAfter() => SetServiceUnavailable(hasRetryAfter: false);

    void OnClickClear() => UpdateStatusText();

    void OnClickToggleOnStart() => UpdateOnStartStatusText();

    static void OnClickShowAlert() => TaloranHelper.ShowServiceUnavailableAlert().Forget();

    IEnumerator CoTimer()
    {
        while (true)
        {
            UpdateStatusText();
            UpdateOnStartStatusText();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// A null and an empty end time both lead to the last text.
    /// </summary>
    void UpdateStatusText() => statusText.Text =
        !TaloranHelper.IsServiceUnavailable ? "Not in maintenance (normal)"
        : TaloranHelper.GetServiceUnavailableUntilLocalString() is { Length: > 0 } end ? "In maintenance · until " + end
        : "In maintenance · no end time (no Retry-After given)";

    void UpdateOnStartStatusText() =>
        onStartStatusText.Text = "Maintenance from the next launch : " + (IsOnStartEnabled ? "on" : "off");
}
