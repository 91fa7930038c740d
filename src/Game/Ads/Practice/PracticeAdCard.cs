/*
 * Runs a practice ad from opening to closing. Open builds the card and its canvas, then OnFrame
 * adds up the watched time through Play until the video is over. The reward is given at that
 * moment, while the card is still open, so leaving early earns nothing. An ad of 0 seconds is over
 * from the start and never reaches Play.
 */
namespace Cellora.Ads;

/// <summary>
/// A practice ad that fills the window. It can always be left at once; a video earns its reward by running to its end.
/// </summary>
sealed partial class PracticeAdCard : Component
{
    const float StepSeconds = 0.25f;

    static PracticeAdCard? open;

    readonly float seconds;
    readonly Action? onRewarded;
    readonly Action onClosed;
    float watched;

    static PracticeAdCard() => App.Resetting += () => open = null;

    PracticeAdCard(float seconds, Action? onRewarded, Action onClosed) =>
        (this.seconds, this.onRewarded, this.onClosed) = (seconds, onRewarded, onClosed);

    /// <summary>
    /// Closing does not clear the field, so a destroyed card has to count as none.
    /// </summary>
    public static bool IsOpen => IsAlive(open);

    bool IsVideo => seconds > 0;

    bool IsPlaying => watched < seconds;

    public static PracticeAdCard Open(float seconds, Action? onRewarded, Action onClosed)
    {
        var card = open = new(seconds, onRewarded, onClosed);
        var canvas = card.Layout();
        canvas.Add(card);
        Scenes.Keep(canvas);
        card.ShowState();
        return card;
    }

    public void Close()
    {
        // PracticeAd.Destroy may call this after the player has left, and onClosed must not run
        // twice.
        if (!IsAlive(this))
            return;
        Owner.Destroy();
        PlayersAnswer.NoteFromPopup();
        onClosed();
    }

    protected override void OnFrame()
    {
        if (Input.WentBack)
            Close();
        else if (IsPlaying && !App.IsPaused)
            Play();
    }

    /// <summary>The first frame after the window was hidden may be very long, and nobody has watched it.</summary>
    void Play()
    {
        watched += Math.Min(Clock.UnscaledDelta, Clock.LongestFrame);
        ShowState();
        if (!IsPlaying)
            onRewarded?.Invoke();
    }

    void ShowState()
    {
        var done = IsVideo ? Math.Min(watched / seconds, 1) : 1;
        var walks = IsPlaying && !Device.PrefersLessMotion;
        // The picture changes every 0.25 seconds: at 0.3 the quotient is 1, which is odd and gives
        // the step, at 0.6 it is 2 and gives idle.
        walker.Picture =
            !IsPlaying ? "walker_joy" : walks && (int)(watched / StepSeconds) % 2 == 1 ? "walker_step" : "walker_idle";
        if (!IsVideo)
            return;
        // Where less motion is preferred, the walker waits at the start and jumps to the end once
        // the video is over.
        walker.X = float.Lerp(WalkStart, WalkEnd, walks || !IsPlaying ? done : 0);
        gift.Picture = IsPlaying ? "gift_closed" : "gift_open";
        progress.Value = done;
        // Rounded up, so a video of 5 seconds starts at 5 and shows 1 through its last second.
        headline.Text = IsPlaying ? $"Your reward in {(int)MathF.Ceiling(seconds - watched)}" : "Reward earned";
        (leave.Look, leave.Text) = IsPlaying ? (ButtonLook.Quiet, "Leave without it") : (ButtonLook.Amber, "Collect");
    }
}
