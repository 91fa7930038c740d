/*
 * Tells the player why a daily mode is closed to them. Layout builds the frame, the icon and the
 * text with neutral contents and keeps them in fields; OnWillEnter rewrites them from the code it
 * is given, so Layout must have run first. The daily menu chooses that code: a mode's own notice
 * while it is locked, Cleared once today's run is done.
 */
using Cellora.Flow;

namespace Cellora.Quests;

/// <summary>Tells why a daily mode can't be played now. Its parameter is one of the codes; OK closes it with true.</summary>
[Guarded]
sealed class DailyAssertPopupHandler : PopupHandler
{
    public const string Locked = "LOCKED";
    public const string LockedHard = "LOCKED_HARD";
    public const string LockedRotate = "LOCKED_ROTATE";
    public const string LockedNormal = "LOCKED_NORMAL";
    public const string LockedTimeAttack = "LOCKED_TIMEATTACK";
    public const string Cleared = "CLEARED";

    PopupFrame frame = null!;
    Icon picture = null!;
    Label message = null!;

    protected override SceneObject Layout() => frame = new PopupFrame("Daily puzzles", 544)
    {
        Closed = HandleOnClickCancel,
        Body =
        {
            Spacing = 24,
            With =
            {
                (picture = new Icon("icon_lock", 112, Palette.Umber)),
                (message = new Label("This puzzle can't be played now.", Fonts.Body) { Wraps = true, Color = Palette.Slate }),
                new HexButton(ButtonLook.Amber, "OK") { Clicked = () => Close(true) },
            },
        },
    };

    public override void OnWillEnter(object? param)
    {
        // Null or an unknown code falls to the last case, which keeps the title and text that
        // stand there and shows the padlock. A parameter of another type than string throws here.
        var code = (string?)param;
        (frame.Title, message.Text) = code switch
        {
            Locked => Needs(Director.DailyUnlockCount),
            LockedHard => Needs(Director.DailyHardUnlockCount),
            LockedNormal => Needs(Director.DailyNormalUnlockCount),
            LockedTimeAttack => Needs(Director.TimeattackUnlockCount),
            LockedRotate => ("Locked!", "This puzzle is locked.\nUnlock Rotate mode to play it!"),
            Cleared => ("Solved!", "You have solved it already.\nCome back tomorrow\nfor more coins!"),
            _ => (frame.Title, message.Text),
        };
        (picture.Picture, picture.Color) = code == Cleared ? ("crown", Color.White) : ("icon_lock", Palette.Umber);
    }

    public override void OnEscape() => HandleOnClickCancel();

    /// <summary>
    /// The frame's own closing and OnEscape both end here, so only the OK button answers true.
    /// </summary>
    void HandleOnClickCancel() => Close(false);

    static (string Title, string Message) Needs(int stars) =>
        ("Locked!", FormattableString.Invariant($"This puzzle is locked.\nCollect {stars} stars to play it!"));
}
