/*
 * Checks editing in a text field: keys, pointer, clipboard, input methods and the moves between
 * fields. The constructor puts one field on a canvas and writes its events into a log, where a
 * change appears as the new text, so a test can compare contents and order of events together. A
 * test starts editing with Edit or a click, feeds input through Press, Input or Finger, and steps
 * a frame before most checks. Input.TextArea tells where the caret is, and is null once editing
 * has ended.
 */
namespace Cellora.Engine.Tests;

public class TextFieldTests : EngineTest
{
    static readonly Font font = new(20);

    readonly Canvas canvas = Scenes.Add(new Canvas());
    readonly TextField field = new(font, "Your name") { Size = new(200, 40) };
    readonly List<string> log = [];

    public TextFieldTests()
    {
        canvas.Add(field);
        field.Changed += () => log.Add(field.Text);
        field.Ended += () => log.Add("ended");
        field.Submitted += () => log.Add("submitted");
    }

    /// <summary>
    /// Editing starts with the caret at the end. Backspace takes whole what reads as one sign, such
    /// as a joined emoji, a flag, an e with its accent or a letter with its variation selector, but
    /// goes mark by mark through Thai, Hindi and Arabic: two presses on the Hindi word take the
    /// last vowel sign and the letter before it. Left with a selection goes to its start instead of
    /// one letter on. The last case runs through keys that find nothing to act on.
    /// </summary>
    [Theory]
    [InlineData("one two", "Left Left Backspace", "one wo")]
    [InlineData("one two", "^Left ^Backspace x", "xtwo")]
    [InlineData("one two", "Home Delete End ^Left Delete", "ne wo")]
    [InlineData("one two", "+Left +Left +Left x", "one x")]
    [InlineData("one two", "^+Left Left x", "one xtwo")]
    [InlineData("one two", "^A ^C End ^V", "one twoone two")]
    [InlineData("one two", "+Home ^X x ^V", "xone two")]
    [InlineData("a👩‍👩‍👧b", "Left Backspace", "ab")]
    [InlineData("กี่กำ", "Backspace Left Backspace", "กีก")]
    [InlineData("हिक्षि", "Backspace Backspace", "हिक्")]
    [InlineData("مُّ", "Backspace", "مُ")]
    [InlineData("渡邉\U000E0102", "Backspace", "渡")] // a rare shape of that name
    [InlineData("ae\u0301❤️1️⃣👍🏽🇰🇷", "Backspace Backspace Backspace Backspace Backspace", "a")]
    [InlineData("", "Backspace Delete Left Right ^Left ^Right Up Down ^C ^X x", "x")]
    public void Keys_do_what_they_do_everywhere(string text, string keys, string expected)
    {
        field.Text = text;
        field.Edit();
        foreach (var key in keys.Split(' '))
            Press(key);
        Step(); // all between two frames, as fast typists do
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void Only_what_the_field_takes_gets_in_typed_or_pasted()
    {
        field.Accepts = char.IsLetterOrDigit;
        field.MaxLength = 5;
        Device.Clipboard = "c-d\ne f g";
        Finger.Click(field);
        Input.Type("a!");
        Input.Type("b");
        Press("^V");
        Step();
        Assert.Equal("abcde", field.Text);
        // The paste drops the hyphen, the break and the spaces, and its five letters would make
        // seven: three fit. Each input raises its own change, although one frame sees them
        // together.
        Assert.Equal(["a", "ab", "abcde"], log);
    }

    [Theory]
    [InlineData(false, "a b c")]
    [InlineData(true, "a b\nc")]
    public void Tabs_and_line_breaks_of_a_pasted_text_still_part_its_words(bool multiLine, string expected)
    {
        Device.Clipboard = "a\tb\r\nc";
        field.MultiLine = multiLine;
        field.Edit();
        Press("^V");
        Step();
        // The return and line feed count as one break, so they leave one space or one new line,
        // not two.
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void A_listener_may_correct_the_text()
    {
        // Setting the text raises Changed again from within. It ends there because the second pass
        // sets the same text, which raises nothing. The constructor's listener was added first, so
        // the log has the uncorrected text first.
        field.Changed += () => field.Text = field.Text.Replace("1", "");
        field.Edit();
        Input.Type("a1b1");
        Step();
        Assert.Equal("ab", field.Text);
        Assert.Equal(["a1b1", "ab"], log);
    }

    [Fact]
    public void An_input_method_shows_its_text_before_it_counts()
    {
        field.Edit();
        var empty = Input.TextArea!.Value;
        Input.Compose("に");
        Step();
        Assert.Empty(log);
        // The caret has moved past the sign being composed, though no change was reported.
        Assert.True(Input.TextArea!.Value.Left > empty.Left);

        Press("Backspace"); // belongs to the input method
        Input.Type("日");
        Step();
        Assert.Equal(["日"], log);

        Press("^A"); // it stands in the place of the selection from its first sign on
        Input.Compose("ほ");
        Step();
        // The empty text shows that composing removed the selection at once, before the new sign
        // was final.
        Assert.Equal(["日", ""], log);
    }

    [Fact]
    public void Enter_submits_escape_takes_back_and_the_game_sees_neither()
    {
        field.Edit();
        Input.Type("x");
        Press("Enter");
        Step();
        // Ended comes before Submitted, so whoever handles the submission finds the field already
        // closed.
        Assert.Equal(["x", "ended", "submitted"], log);
        Assert.False(Input.WentDown(Key.Enter));
        Assert.Null(Input.TextArea);

        Input.KeyDown(Key.Enter);
        Step();
        field.Edit();
        // A key that was down before editing began must not submit when it repeats.
        Input.KeyDown(Key.Enter); // still held
        Step();
        Assert.True(field.IsEditing);
        Input.Type("y");
        // The same call counts this time; what differs is the text typed in between.
        Input.KeyDown(Key.Enter); // let go meanwhile, though nobody told
        Step();
        Assert.False(field.IsEditing);

        field.Edit();
        Input.Type("z");
        Input.KeyDown(Key.Escape);
        Step();
        // Back to the text as it was when this round of editing began, with the x and y of the
        // earlier rounds kept.
        Assert.Equal("xy", field.Text);
        Input.KeyUp(Key.Escape);
        Step();
        // The release comes a frame later and must be kept from the game too. Once no field is
        // being edited, the next Escape does reach it.
        Assert.False(Input.WentBack);

        Press("Escape");
        Step();
        Assert.True(Input.WentBack);
    }

    [Theory]
    [InlineData("first", "Tab", "second")]
    [InlineData("second", "Tab", "last")]
    [InlineData("last", "Tab", "first")]
    [InlineData("first", "+Tab", "last")]
    [InlineData("last", "+Tab", "second")]
    [InlineData("first", "^Tab", "first")]
    [InlineData("", "Tab", "first")]
    [InlineData("", "+Tab", "last")]
    public void Tab_leads_through_the_fields_that_a_click_could_reach(string from, string key, string to)
    {
        // Out of the way, so the six named fields alone are in the round.
        field.Active = false;
        string[] names = ["first", "disabled", "covered", "clipped", "second", "last"];
        var fields = names.Select(static (name, i) =>
            new TextField(font) { Name = name, Text = name, Anchor = Anchor.Top, Y = -50 * (i + 1), Size = new(200, 40) }).ToList();
        fields.ForEach(canvas.Add);
        fields[1].Interactable = false;
        // Covers the middle 100 of the field's 200 units, which is enough to have it passed over.
        canvas.Add(new Button { Anchor = Anchor.Top, Y = fields[2].Y, Size = new(100, 40) });
        // The field hangs about 200 below a parent that clips at 10 by 10, so nothing of it can be
        // seen.
        canvas.Add(new Element { Clips = true, Size = new(10), With = { fields[3] } });
        fields.Find(other => other.Name == from)?.Edit();

        Press(key);
        Step();
        Assert.Equal(to, TextField.Current?.Name);
        Input.Type("x");
        Step();
        // With control held the field stays as it was and x is added at the end: "firstx". A field
        // reached by Tab has its text selected, so x replaces it.
        Assert.Equal(from == to ? to + "x" : "x", TextField.Current!.Text); // it was selected
    }

    [Fact]
    public void Tab_ends_a_field_as_a_click_does_but_leaves_an_input_method_and_the_only_field_alone()
    {
        field.Edit();
        Input.Type("a");
        Press("Tab");
        Input.Type("b");
        // With no other field to go to, Tab leaves the editing as it is, and the b still arrives.
        Step();
        canvas.Add(new TextField(font) { Y = -100, Size = new(200, 40) });
        Input.Compose("に");
        Press("Tab");
        Step();
        Assert.True(field.IsEditing);
        Input.Type("日");
        Press("Tab");
        Step();
        // One "ended", from the last Tab: the one during composing was left to the input method.
        // Leaving this way submits nothing.
        Assert.Equal(["a", "ab", "ab日", "ended"], log);
        Assert.False(Input.WentDown(Key.Tab));
    }

    [Fact]
    public void The_pointer_places_the_caret_and_selects()
    {
        field.Text = "one two";
        Finger.Down(field.ToScreen(new(-99, 0)));
        // Beyond the end of the short text, so the drag selects it whole and typing replaces it.
        Finger.To(field.ToScreen(new(90, 0)));
        Finger.Up();
        Input.Type("far too long for this field");
        Step();
        Assert.Equal("far too long for this field", field.Text);
        // The text is wider than the field and must have shifted to keep the caret inside.
        Assert.InRange(Input.TextArea!.Value.Right, 0, field.ToScreen(new(100, 0)).X + 1);

        Finger.Click(field); // twice: a word
        Finger.Click(field);
        Press("Backspace");
        Step();
        // Six words have five spaces. They are still there, so the double click took a word
        // without the space beside it.
        Assert.Equal(4, field.Text.Count(letter => letter == ' ') - 1);

        Finger.Down(Screen.Size - new System.Numerics.Vector2(1));
        // Pressing elsewhere ends the editing; it does not wait for the release.
        Assert.False(field.IsEditing);
    }

    [Fact]
    public void Three_clicks_select_the_line_and_a_fourth_only_places_the_caret()
    {
        (field.MultiLine, field.Height, field.Text) = (true, 3 * font.LineHeight, "one two\nthree four\nfive");
        Click(3);
        Input.Type("x");
        // Enough time for the next clicks to be counted from one again.
        Step(60);
        Assert.Equal("one two\nx\nfive", field.Text);

        Click(4);
        Input.Type("y");
        Step();
        // The click falls behind the x, so y is added. Had the line still been selected, y would
        // have replaced x.
        Assert.Equal("one two\nxy\nfive", field.Text);

        void Click(int times)
        {
            for (var i = 0; i < times; i++)
                Finger.Click(field);
        }
    }

    [Fact]
    public void Spaces_behind_a_full_line_leave_the_caret_in_sight()
    {
        (field.MultiLine, field.Height) = (true, 3 * font.LineHeight);
        field.Edit();
        // Spaces at the end of a line do not move to the next one, so 79 of them would carry the
        // caret far out of the field.
        for (var i = 0; i < 99; i++)
            Press(i < 20 ? "i" : " ");
        Step();
        Assert.InRange(Input.TextArea!.Value.Right, 0, field.ToScreen(field.Rect.Max).X + 0.01f);
    }

    [Fact]
    public void Clicks_into_a_long_text_set_the_caret_where_they_fall_and_only_two_at_one_place_are_a_double_click()
    {
        const string text = "one two three four five six seven eight nine";
        field.Text = text;
        ClickAt(-99);
        ClickAt(-60); // at once, but elsewhere
        Input.Type("|");
        ClickAt(-99);
        Input.Type("|");
        Step();
        // Nothing is missing, so neither bar replaced a selected word: the first two clicks were
        // not taken for a double click.
        Assert.Equal(text, field.Text.Replace("|", ""));
        Assert.Equal(0, field.Text.IndexOf('|'));
        Assert.InRange(field.Text.LastIndexOf('|'), 3, 7);

        // Two units from the last click still counts as the same place, in spite of the typing
        // between. The pair selects the first word, and the space behind it is left at the start.
        ClickAt(-97);
        Press("Backspace");
        Step();
        Assert.StartsWith(" ", field.Text);

        void ClickAt(float x)
        {
            Finger.Down(field.ToScreen(new(x, 0)));
            Finger.Up();
        }
    }

    /// <summary>
    /// An alert or a canvas that catches the pointer ends the editing, a canvas that lets it
    /// through does not.
    /// </summary>
    [Theory]
    [InlineData("alert", false)]
    [InlineData("window", false)]
    [InlineData("toast", true)]
    public void A_field_that_is_covered_keeps_its_text_and_gives_up_the_keys(string cover, bool goesOn)
    {
        field.Edit();
        Input.Type("half ");
        Input.Compose("글");
        Step();
        if (cover == "alert")
            Alerts.Show("News", "", "OK").Forget();
        else
            Scenes.Add(new Canvas { CatchesPointer = cover == "window", With = { new Label("News", font) } });
        Step(2);
        Assert.Equal(goesOn, field.IsEditing);

        Input.Type("글");
        Press("Enter");
        Step();
        // The same text on both ways. A covered field takes over the sign being composed when it
        // ends and ignores what is typed later; the other receives that sign as typed.
        Assert.Equal("half 글", field.Text);
        Assert.Equal(goesOn, log.Contains("submitted"));
    }

    [Fact]
    public void Long_texts_may_have_lines()
    {
        (field.MultiLine, field.Height) = (true, 3 * font.LineHeight);
        field.Edit();
        Input.Type("WWWW WWWW WWWW");
        Press("Enter");
        Input.Type("W");
        Press("Up"); // the first line is wrapped
        Press("Up");
        Input.Type("|");
        Step();
        // Two steps up from the W on the third line lead to the first, still one letter in.
        Assert.Equal("W|WWW WWWW WWWW\nW", field.Text);
    }

    /// <summary>
    /// After much is deleted, the text must slide back into view instead of staying shifted as far
    /// as its former length needed.
    /// </summary>
    [Theory]
    [InlineData(false, 83, 43)] // letters that still fill the field
    [InlineData(false, 83, 80)]
    [InlineData(true, 9, 5)] // lines
    [InlineData(true, 9, 8)]
    public void What_is_left_of_a_long_text_stays_in_sight(bool multiLine, int typed, int deleted)
    {
        (field.MultiLine, field.Height) = (multiLine, 3 * font.LineHeight);
        field.Edit();
        for (var i = 0; i < typed; i++)
            Press(multiLine ? "Enter" : "n");
        Step();
        for (var i = 0; i < deleted; i++)
            Press("Backspace");
        Step();
        var (caret, left) = (Input.TextArea!.Value, typed - deleted);
        // Has the same place and size as the field, so the two caret places can be compared
        // directly.
        var longText = new TextField(font) { MultiLine = multiLine, Size = field.Size };
        canvas.Add(longText);
        longText.Text = field.Text;
        longText.Edit(); // where a text stands that was never longer
        Assert.Equal(left, field.Text.Length);
        Assert.Equal(Input.TextArea!.Value, caret);
    }

    [Fact]
    public void What_is_being_composed_is_there_for_the_button_that_is_clicked_next()
    {
        var ok = new Button { Y = -200, Size = new(100), Clicked = () => log.Add($"sent {field.Text}") };
        canvas.Add(ok);
        field.Edit();
        Input.Type("한");
        Input.Compose("글");
        Finger.Click(ok);
        // The press ends the editing and makes the composed sign part of the text; the click comes
        // with the release and so reads the full text.
        Assert.Equal(["한", "한글", "ended", "sent 한글"], log);
    }

    [Fact]
    public void The_limit_cuts_no_emoji_in_two()
    {
        field.MaxLength = 6;
        field.Edit();
        Input.Type("a👩‍👩‍👧");
        Step();
        // As one sign the family would fit, and "a" with its five code points makes just 6. The
        // limit counts chars: two for each of three faces and two joiners make 8, and 5 are free.
        // The emoji is left out whole rather than cut.
        Assert.Equal("a", field.Text);
    }

    [Fact]
    public void A_copy_has_a_text_of_its_own()
    {
        field.Text = "one";
        var copy = (TextField)field.Copy();
        copy.Text += " more";
        Assert.Equal(("one", "one more"), (field.Text, copy.Text));
    }

    [Fact]
    public void In_Arabic_the_caret_moves_to_the_left()
    {
        field.Text = "مرحبا";
        field.Edit();
        var end = Input.TextArea!.Value;
        Press("Right");
        Step();
        var beforeLast = Input.TextArea!.Value;
        Press("Home");
        Step();
        // The end of the text is at the far left. Right goes one letter towards the start, and
        // Home to the start itself, at the far right.
        Assert.True(end.Left < beforeLast.Left && beforeLast.Left < Input.TextArea!.Value.Left);

        Finger.Down(beforeLast.Center);
        Input.Type("|");
        Finger.Up();
        // The press alone sets the caret, before the finger lifts: four of the five letters lie
        // before it.
        Assert.Equal(4, field.Text.IndexOf('|'));
    }

    /// <summary>"^" holds control, "+" holds shift.</summary>
    static void Press(string key)
    {
        // What is left after the signs is a key if Key has a member of exactly that name, and
        // typed text if not. Capitals matter: "A" is the key, "a" is typed. A number would be
        // taken for a key's value, so text made of digits goes through Input.Type.
        var name = key.TrimStart('^', '+');
        var held = key[..^name.Length].Select(sign => sign == '^' ? Key.LeftControl : Key.LeftShift).ToList();
        held.ForEach(Input.KeyDown);
        if (Enum.TryParse<Key>(name, out var named))
        {
            Input.KeyDown(named);
            Input.KeyUp(named);
        }
        else
        {
            Input.Type(name);
        }
        // Let go after the key itself, or the field would see the key without control or shift.
        held.ForEach(Input.KeyUp);
    }
}
