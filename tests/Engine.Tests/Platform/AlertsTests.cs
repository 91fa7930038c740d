/*
 * Drives alerts as a player does, with presses, keys and typed text, and checks the answers.
 * Showing an alert returns a task that stays open until input answers it, so a test shows, feeds
 * input, steps, and then reads the task. The tests also cover how alerts queue, who gets the back
 * key first, and what lies above or below an alert. The helpers at the end find a button by its
 * name and feed a whole click or key stroke within one frame.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public sealed class AlertsTests : EngineTest
{
    [Theory]
    [InlineData("Delete", 0)]
    [InlineData("Keep", 1)]
    public async Task Answers_with_the_position_of_the_clicked_button(string button, int answer)
    {
        var question = Alerts.Show("Delete all?", "This cannot\nbe undone.", "Delete", "Keep");
        Step(30);
        Assert.False(question.IsCompleted);

        Click(button);

        // Asked before the await, since awaiting an unanswered alert would never return.
        Assert.True(question.IsCompleted);
        Assert.Equal(answer, await question);
        Assert.False(Alerts.IsOpen);
    }

    [Fact]
    public void The_main_button_of_two_stands_on_the_right()
    {
        _ = Alerts.Show("News", "", "Update", "Later");
        Step(30);

        // "Update" comes first in the list and so has answer 0, but it stands on the right: a
        // button's answer does not follow from its place on the screen.
        Assert.True(ButtonNamed("Update").ToScreen(default).X > ButtonNamed("Later").ToScreen(default).X);
    }

    [Theory]
    [InlineData("Ada", "OK", "Ada")]
    [InlineData("", "Cancel", null)]
    public async Task A_line_of_text_may_be_left_empty_only_to_cancel(string text, string button, string? answer)
    {
        var question = Alerts.AskText("Name", "", new("Your name", 12, text), "OK", "Cancel");
        Step(30);

        Click(button);

        Assert.True(question.IsCompleted);
        Assert.Equal(answer, await question);
    }

    [Fact]
    public void Hints_in_fields_can_be_read()
    {
        _ = Alerts.AskText("Name", "", new("Your name", 12), "OK", "Cancel");
        Step(30);
        // This is the WCAG contrast ratio, with 4.5 as its minimum for normal text. The field
        // stands on top as the lighter colour; a hint lighter than the field would give less than
        // 1 and fail.
        var contrast = (Lightness(Alerts.Style.Field) + 0.05) / (Lightness(Scenes.Find<TextField>()!.PlaceholderColor) + 0.05);
        Assert.True(contrast >= 4.5, $"{contrast:0.0} : 1");

        static double Lightness(Color color) => 0.2126 * Linear(color.R) + 0.7152 * Linear(color.G) + 0.0722 * Linear(color.B);

        static double Linear(double part) => part <= 0.04045 ? part / 12.92 : Math.Pow((part + 0.055) / 1.055, 2.4);
    }

    [Theory]
    [InlineData("1990 05 12")]
    [InlineData("1990> 05> 12")] // the caret has gone on by itself
    [InlineData("1990 5> 12")]
    [InlineData("1989 05 12 > 1990 > > ")]
    public async Task Full_fields_hand_over_and_the_tab_key_goes_no_further(string typed)
    {
        var question = Alerts.AskNumbers("Birthday", "", "OK", "YYYY", "MM", "DD");
        // Digits are typed, '>' is Tab, spaces only help the reader, and the added '\r' is Enter.
        // In the last case Tab leads from the full day back to the year, where 1990 replaces 1989.
        foreach (var letter in typed.Replace(" ", "") + '\r')
        {
            if (char.IsDigit(letter))
                Input.Type(letter.ToString());
            else
                Press(letter == '>' ? Key.Tab : Key.Enter);
            // One frame for each letter, so a full field has handed the caret on before the next
            // letter comes.
            Step();
        }
        Assert.Equal("1990 5 12", string.Join(' ', await question ?? []));
    }

    [Fact]
    public async Task Alerts_queue_up_and_escape_answers_one_with_its_last_button()
    {
        var first = Alerts.Show("First", "", "Yes", "No");
        var second = Alerts.Show("Second", "", "OK");
        var heard = false;
        var listener = new SceneObject("game");
        listener.Add(new BackKey { Pressed = () => heard = true });
        Scenes.Add(listener);

        // Escape picks the last button: 1 for "No", then 0 for the lone "OK". The game's listener
        // hears nothing until both alerts are gone, though it too looks at WentBack in its frames.
        PressEscape();
        Assert.Equal(1, await first);
        Assert.False(second.IsCompleted);

        PressEscape();
        Assert.Equal(0, await second);
        Assert.False(heard);

        PressEscape();
        Assert.True(heard);
    }

    [Fact]
    public void Escape_answers_no_alert_that_came_while_it_was_pressed()
    {
        Input.KeyDown(Key.Escape);
        Step();
        var first = Alerts.Show("First", "", "OK");
        var second = Alerts.Show("Second", "", "OK");
        Step(60);
        // The key went down before the alerts were there, so its release belongs to no alert.
        Input.KeyUp(Key.Escape);
        Step();
        Assert.False(first.IsCompleted);

        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        Click("OK"); // in the same frame
        // Escape and the click could each answer an alert, but one frame may answer only one;
        // otherwise the second would vanish unread.
        Assert.Equal((true, false), (first.IsCompleted, second.IsCompleted));
    }

    [Fact]
    public async Task Links_open_while_the_alert_stays_and_leaving_it_is_no_consent()
    {
        var question = Alerts.Show("Notice", "You agree to our Terms.", [new("Terms", "https://example.com/terms")], "OK");
        Step(30);
        var text = Scenes.FindAll<Label>().Find(label => label.Text.Contains("our"))!;
        // The place of the link within the line is not known, so the clicks walk along it by 10
        // until one opens the address.
        for (var x = text.Rect.Left; x < text.Rect.Right && Device.OpenedAddress == ""; x += 10)
            Click(text, new(x, text.Rect.Center.Y));

        Assert.Equal("https://example.com/terms", Device.OpenedAddress);
        Assert.False(question.IsCompleted);
        PressEscape();
        // With a link in the text, Escape gives Dismissed rather than the place of "OK", so
        // leaving is not taken for agreeing.
        Assert.Equal(Alerts.Dismissed, await question);
    }

    [Fact]
    public void A_page_of_the_game_covers_the_alert_and_takes_the_back_key_first()
    {
        var page = new Canvas { CatchesPointer = true };
        OwnPages.Add("game:terms", () => page);
        Assert.False(Device.OpenAddress("game:other"));
        Assert.True(Device.OpenAddress("game:terms"));
        _ = Alerts.Show("Notice", "", "OK");
        Step(30);
        Assert.Same(page, HitTest.Top(Screen.Size / 2));

        PressEscape();
        // One Escape closes only the page on top; the alert below stays open.
        Assert.Equal((true, true), (page.IsDestroyed, Alerts.IsOpen));
    }

    [Fact]
    public void An_alert_covers_everything_and_survives_a_scene_change()
    {
        var clicks = 0;
        // The button fills the page and has a very high order, so the press at (10, 10) would
        // count as a click if the alert let it through.
        Templates.Add("page", () => new Canvas { new Button("below") { Anchor = Anchor.Fill, Order = 30000, Clicked = () => clicks++ } });
        var question = Alerts.Show("Wait", "", "OK");
        Scenes.Open("page");
        Step(30);

        Input.Press(new(10, 10));
        Input.Release(new(10, 10));
        Step();
        Click("OK");

        Assert.True(question.IsCompleted);
        Assert.Equal(0, clicks);
    }

    static Button ButtonNamed(string text) => Scenes.FindAll<Button>().Find(button => button.Name == text)!;

    static void Click(string text) => Click(ButtonNamed(text), default);

    /// <summary>
    /// Press and release are both fed before the step, so the whole click happens in one frame. The
    /// place is in the element's own coordinates, and default is its origin.
    /// </summary>
    static void Click(Element element, Vector2 place)
    {
        Input.Press(element.ToScreen(place));
        Input.Release(element.ToScreen(place));
        Step();
    }

    static void PressEscape() => Press(Key.Escape);

    static void Press(Key key)
    {
        Input.KeyDown(key);
        Input.KeyUp(key);
        Step();
    }

    sealed class BackKey : Component
    {
        public required Action Pressed;

        protected internal override void OnFrame()
        {
            if (Input.WentBack)
                Pressed();
        }
    }
}
