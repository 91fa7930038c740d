/*
 * Builds a working popup whose list follows two filters, the switch for even levels and the text
 * box. Open lays the frame out, which also fills the fields search and list, then listens to the
 * box and fills the list for the first time. From then on both filters call ShowLevels, which
 * builds the items anew from all levels.
 */
namespace Cellora.Gallery;

/// <summary>A whole popup from the kit: title, switches, a text box that filters, and a list of 5,000 rows.</summary>
sealed class PopupFrameSample
{
    readonly int[] levels = [.. Enumerable.Range(1, 5000)];

    PopupFrame frame = null!;
    TextBox search = null!;
    RecyclingList<int, LevelRow> list = null!;
    bool evenOnly;

    [Sample]
    static PopupFrame LongListPopup() => new PopupFrameSample().Open();

    PopupFrame Open()
    {
        frame = Layout();
        search.Changed += ShowLevels;
        ShowLevels();
        return frame;
    }

    /// <summary>
    /// The close handler reads the field frame when it is called, by which time Open has set it.
    /// </summary>
    PopupFrame Layout() => new("Settings")
    {
        Closed = () => frame.Destroy(),
        Body =
        {
            Spacing = 8,
            With =
            {
                new Row
                {
                    Spacing = 8, ChildWidth = ChildSize.Fill,
                    With =
                    {
                        new SwitchRow("Music", "icon_music", "icon_music_off"),
                        new SwitchRow("Sound", "icon_sound", "icon_sound_off") { IsOn = true },
                    },
                },
                new SwitchRow("Even levels only", "icon_season") { Switched = OnSwitchEven },
                (search = new TextBox("Find a level") { Accepts = char.IsAsciiDigit }),
                (list = new(() => new(), (row, level) => row.Show(level)) { Height = 480, RowHeight = 72, Spacing = 8 }),
                new SmallButton(ButtonLook.Quiet, "To the end") { Clicked = () => list.ScrollTo(list.Items.Count - 1) },
            },
        },
    };

    void OnSwitchEven(bool isOn)
    {
        evenOnly = isOn;
        ShowLevels();
    }

    /// <summary>
    /// Matches the plain digits, not the grouped text that a row shows. With the switch on, 12
    /// finds 12, 112 and 120, but not 121.
    /// </summary>
    void ShowLevels() =>
        list.Items = [.. levels.Where(level => (!evenOnly || level % 2 == 0) && $"{level}".Contains(search.Text))];

    sealed class LevelRow : ListRow
    {
        readonly Label name = new("", Fonts.Strong) { Color = Palette.Slate };

        public LevelRow()
        {
            (Surface, Body.Padding, Body.Spacing) = (Surface.Field, 16, 12);
            Body.Add(new Icon("icon_star", 36, Palette.Slate));
            Body.Add(name);
            // Reads the label at the click, so a reused row names the level it shows now.
            Clicked = () => Toast.Show($"{name.Text} it is");
        }

        public void Show(int level) => name.Text = $"Level {Digits.Group(level)}";
    }
}
