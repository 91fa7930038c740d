/*
 * Checks how buttons look and react under a finger, on a canvas and in the world. Some tests call
 * the pointer handlers directly, others send presses, moves and clicks through Input and let time
 * pass until the tint or size has settled. The world button finds its target by method name, so a
 * small Page component counts the taps that reach it.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class PressingTests : GameTest
{
    /// <summary>
    /// The button's own scale is 2: an absolute target ends at 1.1, a relative one at 2 * 1.1 =
    /// 2.2.
    /// </summary>
    [Theory]
    [InlineData(false, 1.1f)]
    [InlineData(true, 2.2f)]
    public void A_button_swells_and_darkens_under_the_finger_and_comes_back(bool isRelative, float pressed)
    {
        var (tweener, shade) = (new CanvasButtonTweener { scaleRelativeToOrigin = isRelative }, new CanvasChildColorUpDown());
        var picture = new Image { Color = Palette.Amber };
        var button = Scenes.Add(new Button { Scale = 2, With = { tweener, shade, picture } });
        tweener.OnPointerDown(new());
        shade.OnPointerDown(new());
        Pass(0.3f);
        Assert.Equal((pressed, shade.downColor), (button.Scale, picture.Color));

        tweener.OnPointerUp(new());
        Step();
        // Switched off after one step of the way back, when no further animation could finish it:
        // the scale has to jump to 2 at once.
        button.Active = false;
        Assert.Equal(2, button.Scale);
        Pass(0.3f);
        Assert.Equal((2, Palette.Amber), (button.Scale, picture.Color));
    }

    [Fact]
    public void A_plain_button_is_tinted_by_its_state_and_sinks_onto_its_shadow()
    {
        var (shadow, picture) = (new DropShadow("", new(0, -6)), new Image { Color = Palette.Amber });
        // Gives the selected state a colour of its own, so the tint tells it from the normal
        // state.
        var colors = new ColorBlock { Selected = Palette.Mist };
        Scenes.Add(new Canvas { new ButtonGraphics { Size = new(100), Colors = colors,
            With = { shadow, picture, new SelectableEffectShadow() } } });
        Input.Press(Screen.Size / 2);
        Pass(0.2f);
        Assert.Equal((Palette.Amber * colors.Pressed, 0), (picture.Color, shadow.Y));

        // The finger is still down but has left the button: it rises off its shadow and shows the
        // selected tint.
        Input.Move(Vector2.One);
        Pass(0.2f);
        Assert.Equal((Palette.Amber * colors.Selected, -6), (picture.Color, shadow.Y));

        Input.Release(Vector2.One);
        // A click elsewhere takes the selection away, and the plain colour returns.
        Click(Vector2.One);
        Pass(0.2f);
        Assert.Equal(Palette.Amber, picture.Color);
    }

    [Fact]
    public void A_tap_in_the_world_reaches_the_page_unless_a_popup_covers_it()
    {
        StartSetups();
        var page = new Page();
        var button = new SceneObject { new BoxCollider(), new WorldButtonRelay { clickMethodName = nameof(Page.OnTap) } };
        Scenes.Add(new SceneObject { new Camera(), page, button });
        Click(Screen.Size / 2);
        Drag(Screen.Size / 2, Vector2.One);
        Input.Press(Screen.Size / 2);
        Focus(false);
        Step();
        // Just the first click counts. The drag leaves the button before it is released, and the
        // press is broken off by the loss of focus.
        Assert.Equal(1, page.Taps);

        PopupManager.Show("InstantMessagePopup", "Hello");
        // Gives the popup time to open before the same spot is clicked again.
        Pass(1);
        Click(Screen.Size / 2);
        Assert.Equal(1, page.Taps);
    }

    [Fact]
    public void A_greyed_picture_takes_no_click_until_it_is_lit_again()
    {
        var (picture, clicks) = (new Image(), 0);
        Scenes.Add(new Canvas { new Button { Size = new(100), Clicked = () => clicks++, With = { picture } } });
        foreach (var (enable, color, total) in ((bool, Color, int)[])[(false, new(0.5f, 0.5f, 0.5f), 0), (true, Color.White, 1)])
        {
            // It is handed the picture, yet the button around it must stop taking clicks as well.
            ActiveButton.EnableButtonColor(picture, enable);
            Click(Screen.Size / 2);
            Assert.Equal((color, total), (picture.Color, clicks));
        }
    }

    sealed class Page : Component
    {
        public int Taps { get; private set; }

        public void OnTap() => Taps++;
    }
}
