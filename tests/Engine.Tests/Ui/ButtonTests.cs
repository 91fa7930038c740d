/*
 * Checks who is called by a click, which button gets it, when a serious button refuses it, and
 * which states a button shows. A simulated finger presses at places on the canvas and Step lets
 * frames pass, so time moves only as a test wants. Handlers write into a shared log, whose content
 * and order are then compared.
 */
namespace Cellora.Engine.Tests;

public class ButtonTests : EngineTest
{
    readonly Canvas canvas = Scenes.Add(new Canvas());
    readonly List<string> log = [];

    [Fact]
    public void Each_click_calls_everybody_even_those_who_leave_or_fail_on_the_way()
    {
        Log.ToConsole = false;
        Log.Written += (kind, text) => log.Add(kind.ToString());
        var button = new Button { Size = new(100, 100), ClickedAsync = Later };
        canvas.Add(button);
        button.Click += Once;
        button.Click += () => throw new InvalidOperationException();
        button.Click += () => log.Add("last");

        Finger.Click(button);
        // The assigned method comes first, up to its first await, then the listeners in the order
        // they were added. Once removes itself during the call and the next one throws, which is
        // logged as an Error, yet the last is still reached.
        Assert.Equal(["method", "once", "Error", "last"], log);
        Step();
        Assert.Equal("after a frame", log[^1]);

        // Takes away the listeners of Click but not the method in ClickedAsync, which answers the
        // next click alone.
        button.RemoveListeners();
        log.Clear();
        Finger.Click(button);
        Assert.Equal(["method"], log);

        void Once()
        {
            log.Add("once");
            button.Click -= Once;
        }

        async Task Later()
        {
            log.Add("method");
            await Frames.Next();
            log.Add("after a frame");
        }
    }

    /// <summary>
    /// The button is a child of the row and lies over its middle. While it is off it swallows the
    /// click; once it is destroyed, the same place belongs to the row.
    /// </summary>
    [Fact]
    public void A_button_that_is_off_still_keeps_the_click_from_its_row()
    {
        var row = new Button { Size = new(400, 100), Clicked = () => log.Add("row") };
        var button = new Button { Size = new(50, 50), Interactable = false, Clicked = () => log.Add("button") };
        row.Add(button);
        canvas.Add(row);
        Finger.Click(button);
        Assert.Empty(log);
        button.Destroy();
        Finger.Click(row);
        Assert.Equal(["row"], log);
    }

    [Fact]
    public void A_serious_button_takes_no_press_right_after_it_has_appeared_or_been_uncovered_or_clicked()
    {
        // The frame reaches 100 units up from its middle, the button's middle sits at 120. Its
        // lower part, from -30 to 100, stays visible and covers the frame's middle, where the
        // clicks go.
        var frame = new Element { Size = new(200, 200), Clips = true };
        var button = new Button { Size = new(100, 300), Y = 120, IsSerious = true, Clicked = () => log.Add("paid") };
        var cover = new Button { Size = new(400, 400), Active = false, Clicked = () => log.Add("cover") };
        canvas.Add(frame);
        frame.Add(button); // its middle lies beyond the clip
        canvas.Add(cover);

        // A refused click doesn't restart the wait: 0.3 s after appearing is too early, 0.6 s is
        // enough. The accepted click starts a new wait, so 0.3 s is too early again and 0.5 s
        // works.
        ClickAfter(0.3f, "");
        ClickAfter(0.3f, "paid");
        ClickAfter(0.3f, "");
        ClickAfter(0.2f, "paid");
        // Being covered starts the wait afresh, however long it lasts: 0.4 s after the cover has
        // gone is still too early, 0.8 s is not.
        cover.Active = true;
        ClickAfter(2, "cover");
        cover.Active = false;
        ClickAfter(0.4f, "");
        ClickAfter(0.4f, "paid");
        button.Active = false;
        Step();
        button.Active = true;
        Input.Press(Finger.MiddleOf(frame));
        Step(seconds: 2); // the press came in during a slow frame, and the button appears only at its end
        Finger.Up();
        Assert.Empty(log);

        void ClickAfter(float seconds, string expected)
        {
            // Sixty frames make a second, so 0.3 s are 18 steps.
            Step((int)(seconds * 60));
            Finger.Click(frame);
            Assert.Equal(expected, string.Join(' ', log));
            log.Clear();
        }
    }

    [Fact]
    public void The_looks_follow_the_state_whatever_changes_it()
    {
        var button = new StateRecorder { Size = new(100, 100) };
        canvas.Add(button);
        Finger.Down(button);
        Finger.Move(200, 0);
        Finger.Move(-200, 0);
        button.Interactable = false;
        Finger.Up();
        button.Interactable = true;
        button.Active = false;
        Step();
        // Pressing gives Hovered and Pressed, sliding off and back Normal and Pressed, switching
        // off Disabled. Switched on again, the button still lies under the lifted finger and is
        // Hovered, until hiding it makes it Normal.
        Assert.Equal("Hovered Pressed Normal Pressed Disabled Hovered Normal", string.Join(' ', button.Shown));
    }

    sealed class StateRecorder : Button
    {
        public List<ControlState> Shown { get; } = [];

        /// <summary>
        /// Keeps only changes, so a repeated call in the same state adds nothing to the expected
        /// sequence.
        /// </summary>
        protected override void ShowState()
        {
            if (Shown.Count == 0 || Shown[^1] != State)
                Shown.Add(State);
        }
    }
}
