/*
 * Fills a small popup in two steps: the layout builds the star field with an empty label, and each
 * entry then writes the number into it, so the layout has to exist by then.
 */
using System.Globalization;
using Cellora.Flow;

namespace Cellora.Quests;

/// <summary>Tells how many stars are still missing before the daily puzzles open.</summary>
[Guarded]
sealed class DailyUnLockPackagePopupHandler : PopupHandler
{
    Label starCount = null!;

    protected override SceneObject Layout() => new PopupFrame("Daily puzzles", 544)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                new Field
                {
                    Height = 112, Align = Align.Center,
                    With = { new Icon("star", 64), (starCount = new Label("", Fonts.Headline) { Color = Palette.Slate }) },
                },
                new Label("So many stars are still missing.", Fonts.Body) { Wraps = true, Color = Palette.Slate },
                new HexButton(ButtonLook.Amber, "OK") { Clicked = Close },
            },
        },
    };

    /// <summary>
    /// Threshold minus stars owned, so the number makes sense only while stars are still missing:
    /// with 20 needed and 14 owned it shows 6.
    /// </summary>
    public override void OnWillEnter(object? param) =>
        starCount.Text = (Director.DailyUnlockCount - DataContainer.Data.StarCount()).ToString(CultureInfo.InvariantCulture);

    public override void OnEscape() => Close();
}
