/*
 * Gives screen tests a small game whose pages and popups report each hook as a line of text. A
 * hook goes through the screen's own Tell, which puts the screen's name in front, to the test's
 * Tell, which adds the line to Story and then runs OnHook. Open and GoTo start a change and wait
 * in Settle until no change runs and no lock is held, so the next call meets a game at rest.
 */
namespace Cellora.Game.Tests;

/// <summary>
/// A game with the pages "One" and "Two" and the popups "A", "B" and "C", which write down what happens to them.
/// </summary>
public abstract class ScreensTest : GameTest
{
    protected static readonly string[] Pages = ["One", "Two"];
    protected static readonly string[] Popups = ["A", "B", "C"];

    protected ScreensTest()
    {
        // The factories hand over this test, so a screen writes into the Story of the test that
        // registered it.
        Array.ForEach(Pages, name => ScreenTemplates.Add(name, () => new Page(this)));
        Array.ForEach(Popups, name => ScreenTemplates.Add(name, () => new Popup(this)));
    }

    /// <summary>Lines such as "A will enter".</summary>
    protected List<string> Story { get; } = [];

    /// <summary>Runs inside each hook, with the line that it has just written.</summary>
    protected Action<string>? OnHook { get; set; }

    protected static string Stack => string.Concat(PopupManager.GetOpenedPopups.Select(popup => popup.GetName()));

    protected static bool IsFree => !PopupManager.IsChanging && !SceneBridge.IsChanging
        && !ScreenLock.IsAnyHeld && EscapeButtonHandler.Instance.LockCount == 0;

    protected void Settle()
    {
        StepUntil(() => IsFree);
        Step();
    }

    /// <summary>Each on top of the one before.</summary>
    protected void Open(params string[] popups)
    {
        foreach (var name in popups)
        {
            // The popup's callback adds its own line, so a result of 5 from A reads "A gave 5".
            PopupManager.Show(name, value => Story.Add($"{name} gave {value}"));
            Settle();
        }
    }

    protected void GoTo(string page)
    {
        SceneBridge.ChangeTo(page);
        Settle();
    }

    protected void Tell(string line)
    {
        // The line is stored before OnHook runs, so it stays in Story even if OnHook throws.
        Story.Add(line);
        OnHook?.Invoke(line);
    }

    internal sealed class Page(ScreensTest test) : PageHandler
    {
        /// <summary>
        /// The parameter follows without a space: null gives "One will enter", 5 gives "One will
        /// enter5".
        /// </summary>
        public override void OnWillEnter(object? param) => Tell($"will enter{param}");

        public override void OnDidEnter(object? param) => Tell($"did enter{param}");

        public override void OnWillLeave() => Tell("will leave");

        public override void OnDidLeave() => Tell("did leave");

        public override void OnEscape() => Tell("escape");

        protected override SceneObject Layout() =>
            new Button($"{GetName()} button") { Size = new(200), Clicked = () => Tell("click") };

        void Tell(string what) => test.Tell($"{GetName()} {what}");
    }

    internal sealed class Popup(ScreensTest test) : PopupHandler
    {
        public override void OnWillEnter(object? param) => Tell($"will enter{param}");

        public override void OnDidEnter(object? param) => Tell($"did enter{param}");

        public override void OnWillLeave() => Tell("will leave");

        public override void OnDidLeave() => Tell("did leave");

        public override void OnEscape()
        {
            // Close comes before Tell, so an OnHook that throws cannot keep the popup from being
            // asked to close.
            Close();
            Tell("escape");
        }

        protected override SceneObject Layout() => new PopupFrame
        {
            Body = { new Button($"{GetName()} button") { Size = new(200), Order = 5, Clicked = () => Tell("click") } },
        };

        void Tell(string what) => test.Tell($"{GetName()} {what}");
    }
}
