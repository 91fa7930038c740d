/*
 * Checks that theme components restyle the objects they are attached to. Setting
 * JxThemeHelper.ThemeName makes each one look for the item with that name among its ThemeItems and
 * apply it. Objects that become active later take the current theme then.
 */
namespace Cellora.Game.Tests;

public sealed class ThemeTests : GameTest
{
    [Fact]
    public void The_whole_screen_follows_the_theme()
    {
        var text = new Label("Sale", Fonts.Body) { Y = 5 };
        // The classic item sets no colour or offset, so choosing it brings the text back to its
        // plain look.
        text.Add(new JxThemeText
        {
            UseOffset = true,
            ThemeItems =
            [
                new() { ThemeName = "classic" },
                new() { ThemeName = "easter", Color = Palette.Amber, Offset = new(0, 10) },
            ],
        });
        var star = new Sprite("star");
        star.Add(new JxThemeSprite
        {
            ThemeItems =
            [
                new ThemeItemSprite { ThemeName = "easter", SpriteName = "crown" },
                new() { ThemeName = "christmas", Enabled = false },
            ],
        });
        Scenes.Add(new Canvas { text, star });
        text.Y = 50; // offsets count from where the layout has put it

        JxThemeHelper.ThemeName = "easter";
        // 15 is the 5 from the layout plus the offset of 10; the 50 set in between does not count.
        Assert.Equal((15, Palette.Amber, "crown"), (text.Y, text.Color, star.Picture));
        JxThemeHelper.ThemeName = "christmas"; // says nothing about the text
        Assert.Equal((15, false), (text.Y, star.Active));
        JxThemeHelper.ThemeName = "classic";
        // The star has no item for classic, so it stays hidden as christmas left it, until easter
        // shows it again.
        Assert.Equal((5, Color.White, false), (text.Y, text.Color, star.Active));
        JxThemeHelper.ThemeName = "easter";
        Assert.True(star.Active);

        JxTheme.Instance.Change("classic");
        // Change restyles the screen without touching the stored name, which is still easter.
        Assert.Equal(("easter", Color.White), (JxThemeHelper.ThemeName, text.Color));
    }

    [Fact]
    public void What_appears_later_takes_the_current_theme()
    {
        // Chosen before the text exists, so the colour can only come from the text becoming
        // active.
        JxThemeHelper.ThemeName = "christmas";
        var text = new Label("Sale", Fonts.Body) { Active = false };
        text.Add(new JxThemeText { ThemeItems = [new() { ThemeName = "christmas", Color = Palette.Coral }] });
        Scenes.Add(new Canvas { text });
        text.Active = true;
        Assert.Equal(Palette.Coral, text.Color);
    }

    [Fact]
    public void A_button_keeps_a_colour_for_being_pressed()
    {
        var button = new Image { Size = new(100), CatchesPointer = true };
        button.Add(new JxThemeColorUpDown
        {
            ThemeItems = [new ThemeItemColorUpDown { ThemeName = "classic", Color = Palette.Lagoon, DownColor = Palette.Tide }],
        });
        Scenes.Add(new Canvas { button });
        // The point lies on the button, and the colour changes with the Step that handles the
        // press.
        Input.Press(new(320, 480));
        Step();
        Assert.Equal(Palette.Tide, button.Color);
        Input.Release(new(320, 480));
        Step();
        Assert.Equal(Palette.Lagoon, button.Color);
    }
}
