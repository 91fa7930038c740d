/*
 * Shows the rules of the time attack and, on entering, clears the flag isFirstTimeAttack and saves
 * that. The OK button and escape both do nothing but close the popup.
 */
namespace Cellora.Play;

/// <summary>Explains the time attack. Once it was opened, it comes only when the player asks for it.</summary>
[Guarded]
sealed class TimeAttackTutorialPopupHandler : PopupHandler
{
    public override void OnWillEnter(object? param)
    {
        // Cleared on entry, not on closing, so neither way out has to record anything.
        DataContainer.Data.tutorialdata.record.isFirstTimeAttack = false;
        DataContainer.Data.tutorialdata.SaveContext();
        Preferences.Save();
    }

    public override void OnEscape() => Close();

    protected override SceneObject Layout() => new PopupFrame("Time attack", 544)
    {
        Closed = Close,
        Body =
        {
            Rule("icon_play", "Three puzzles, from easy to hard"),
            Rule("icon_clock", "45 seconds for all of them"),
            Rule("icon_gift", "Beat the clock and win coins"),
            new Element { Height = 1 },
            new HexButton(ButtonLook.Amber, "OK") { Clicked = Close },
        },
    };

    /// <summary>
    /// Fit.Shrink is there for texts too long for the space beside the icon.
    /// </summary>
    static Field Rule(string icon, string text) => new()
    {
        new Icon(icon, 36, Palette.Lagoon),
        new Label(text, Fonts.Body) { Fit = Fit.Shrink, Color = Palette.Slate },
    };
}
