/*
 * Drives the widgets of the kit as a player would, by clicks, typing and window sizes, and reads
 * back what is shown or told. The first test uses a whole sample popup; most of the others build
 * one widget and put it on a canvas through Show, which also takes the step that lays it out.
 * Digits.Group is tested on plain numbers.
 */
namespace Cellora.Game.Tests;

public class KitTests : GameTest
{
    [Fact]
    public void A_popup_with_5000_rows_makes_few_and_obeys_switch_text_box_and_close_button()
    {
        OpenSample("LongListPopup");
        Click("To the end");
        Click("Level 5 000");
        // Rows are recycled: 5 000 items are served by the few rows that fill the view, and hidden
        // spares count too.
        Assert.InRange(Scenes.FindAll<ListRow>(inactive: true).Count, 6, 10);
        Pass(0.5f);
        Assert.Contains("Level 5 000 it is", Sight.Texts);

        Click("Even levels only");
        Click("Find a level");
        Type("499");
        // Has to outlast the message "Level 5 000 it is", which also starts with "Level" and would
        // join the texts below.
        Pass(3);
        // The other numbers with 499 in them, 499, 1 499, 2 499, 3 499 and 4 499, are odd and fall
        // to the switch, which leaves the even ones from 4 990 on.
        Assert.Equal(
            ["Level 4 990", "Level 4 992", "Level 4 994", "Level 4 996", "Level 4 998"],
            Sight.Texts.Where(static text => text.StartsWith("Level", StringComparison.Ordinal)).Order(StringComparer.Ordinal));

        Click("close");
        Assert.Empty(Sight.Texts);
    }

    [Fact]
    public void In_a_low_window_only_the_list_of_a_popup_shrinks()
    {
        var list = new ScrollColumn { Height = 900 };
        var frame = Show(new PopupFrame("Title") { Body = { list, new Field() } });
        Screen.Resize(640, 960);
        // The body less the list and the one gap between its two children leaves 72 for the field,
        // so the list alone has given way to fit the card into 960.
        Assert.Equal((912, 72), (frame.Card.Height, frame.Body.Height - list.Height - frame.Body.Spacing));

        Screen.Resize(640, 1400);
        Assert.Equal(900, list.Height);
    }

    [Fact]
    public void Rows_of_different_heights_follow_each_other_and_fill_the_width()
    {
        var list = new RecyclingList<float, Element>(() => new(), (_, _) => { }) { HeightOf = height => height, Spacing = 10 };
        Show(new PageFrame { Body = { list } });
        list.Items = [50, 200, 80];
        var rows = Enumerable.Range(0, 3).Select(index => list.RowOf(index)!);
        // Y runs downwards from 0 by the heights and gaps before a row: -(50 + 10) = -60, then
        // -(60 + 200 + 10) = -270.
        Assert.Equal([(0, 50, 592), (-60, 200, 592), (-270, 80, 592)], rows.Select(static row => (row.Y, row.Height, row.Width)));
    }

    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 1)]
    [InlineData(false, false, 0)]
    public void A_button_is_heard_when_it_reacts_and_a_locked_one_does(bool interactable, bool locked, int expected)
    {
        var clicks = 0;
        Show(new HexButton(ButtonLook.Amber, "Go") { Interactable = interactable, Locked = locked, Clicked = () => clicks++ });
        Click(Sight.PointOf("Go"));
        // A locked button still reports its click and sounds; one that isn't interactable does
        // neither.
        Assert.Equal((expected, expected == 1), (clicks, CustomJxSoundHelper.IsPlaying("se_btnclick")));
    }

    [Fact]
    public void Tabs_and_switches_tell_only_what_the_player_did()
    {
        var told = new List<string>();
        var tabs = new Tabs(("Join", ""), ("Search", "")) { Chosen = index => told.Add($"tab {index}") };
        var music = new SwitchRow("Music") { Switched = isOn => told.Add($"music {isOn}") };
        Show(new Column { tabs, music });
        (tabs.Selected, music.IsOn) = (1, true);
        // Setting the values in code has told nothing, and Search is already selected, so this
        // click is silent too. Music was switched on in code and goes off by its click.
        Click("Search");
        Click("Join");
        Click("Music");
        Assert.Equal(["tab 0", "music False"], told);
    }

    [Fact]
    public void A_small_button_follows_its_text_and_a_growing_one_leaves_no_pictures_behind()
    {
        var button = Show(new SmallButton(ButtonLook.Petrol, "Go"));
        var (narrow, pictures) = (button.Width, Sprites.Names.Count);
        button.Text = "Go on for longer";
        Assert.True(button.Width > narrow + 100);

        button.SizeTo(new(500, 120), 1);
        Pass(1);
        // Growing passes through many sizes, and pictures drawn for them must be dropped again or
        // the count would rise with each animation.
        Assert.Equal(pictures, Sprites.Names.Count);
    }

    [Theory]
    [InlineData(999, "999")]
    [InlineData(1240, "1 240")]
    [InlineData(-1234567, "-1 234 567")]
    public void Digits_are_grouped_by_spaces(long number, string expected) => Assert.Equal(expected, Digits.Group(number));

    /// <summary>
    /// The setups have to run before the widget joins a scene, and the step after it gives the
    /// sizes and positions the tests read.
    /// </summary>
    T Show<T>(T widget) where T : Element
    {
        StartSetups();
        Scenes.Add(new Canvas { widget });
        Step();
        return widget;
    }
}
