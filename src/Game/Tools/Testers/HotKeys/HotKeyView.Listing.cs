/*
 * ShowAsync writes the registered keys into two labels and fades the curtain in; HideAsync fades
 * it out and ends in HideImmediately, which switches it off. The view listens for escape just
 * while the curtain is active, so both must change together.
 */
namespace Cellora.Tools;

// The list of all hot keys, over the whole game.
partial class HotKeyView : IEscapeListener
{
    const float ShowSeconds = 0.15f;
    const float HideSeconds = 0.075f;

    Tween? fade;

    protected override void OnCreated() => HideImmediately();

    public void ShowAsync()
    {
        globalHotkeyText.Text = Lines("<b>### Global Hotkeys</b>", isGlobal: true);
        localHotkeyText.Text = Lines("<b>### Hotkeys used by this Page or Popups</b>", isGlobal: false);
        // The curtain is still active during a fade out, and the view still listens then; a second
        // push would outlast the single removal.
        if (!curtain.Active)
            EscapeButtonHandler.Instance.PushListener(this);
        curtain.Active = true;
        FadeTo(1, ShowSeconds);
    }

    public void HideAsync() => FadeTo(0, HideSeconds).OnComplete(HideImmediately);

    public void HideImmediately()
    {
        fade?.Kill();
        if (curtain.Active)
            EscapeButtonHandler.Instance.RemoveListener(this);
        (curtain.Opacity, curtain.Active) = (0, false);
    }

    public void OnEscape() => HideAsync();

    void OnClickAnywhere() => HideAsync();

    /// <summary>In the place of a fade that is still running, which would have the last word.</summary>
    Tween FadeTo(float opacity, float seconds)
    {
        fade?.Kill();
        return fade = curtain.OpacityTo(opacity, seconds, Ease.Linear);
    }

    /// <summary>
    /// A registry without a caller is global, so one filter serves both lists.
    /// </summary>
    string Lines(string head, bool isGlobal) => head + "\n" + string.Concat(
        keyRegistries.Where(registry => (registry.caller is null) == isGlobal)
            .Select(static registry => $"{registry.keyBinding}\n"));
}
