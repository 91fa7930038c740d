/*
 * Presses keys frame by frame and checks which bound methods HotKeyHelper runs. The constructor
 * initializes the helper and binds a Keys object, whose methods append to one string, so that
 * string shows both which bindings ran and in what order. The other tests use the global keys: the
 * speed steps, seen through Clock.Scale, and the listing of keys.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class HotKeyTests : GameTest
{
    readonly Keys keys = new();

    public HotKeyTests()
    {
        StartSetups();
        HotKeyHelper.Initialize();
        HotKeyHelper.AddKeyBindings(keys);
    }

    /// <summary>A frame for each word: "+Key" goes down, "-Key" up, and "." changes nothing.</summary>
    [Theory]
    [InlineData("+A . -A", "a")]
    [InlineData("+LeftShift +A -A -LeftShift", "A")]
    [InlineData("+LeftShift .", "")]
    [InlineData("+LeftShift . -LeftShift", "shift")]
    [InlineData("+W . . -W .", "wwonce")]
    public void The_longest_combination_wins_and_its_first_key_waits(string frames, string ran)
    {
        // Every word costs one frame, also ".", so a key can be held over several frames.
        // "+LeftShift ." runs nothing, because Shift alone is decided when the key is let go;
        // after "+LeftShift +A" its release adds nothing more.
        foreach (var word in frames.Split(' '))
        {
            if (word[0] == '+')
                Input.KeyDown(Enum.Parse<Key>(word[1..]));
            if (word[0] == '-')
                Input.KeyUp(Enum.Parse<Key>(word[1..]));
            Step();
        }
        Assert.Equal(ran, keys.Ran);
    }

    [Fact]
    public void The_speed_keys_go_one_step_at_a_time_also_after_a_second_start()
    {
        // The constructor has initialized once already. If both starts were listening, one press
        // of LeftBracket would lead from 10 to 0.1 and not to 1.
        HotKeyHelper.Initialize();
        float Press(Key key)
        {
            PressKey(Key.LeftAlt, key);
            return Clock.Scale;
        }
        Assert.Equal(
            [10, 10, 1, 0.1f, 1],
            new[] { Key.RightBracket, Key.RightBracket, Key.LeftBracket, Key.LeftBracket, Key.RightBracket }.Select(Press));
        HotKeyHelper.DisableHotKey();
        // The sequence above ended at 1, where a working key would give 10.
        Assert.Equal(1, Press(Key.RightBracket));
    }

    [Fact]
    public void The_listing_goes_even_while_it_is_still_coming()
    {
        // Not awaited, so that Escape comes while the listing is still appearing.
        HotKeyHelper.HotKeyView!.ShowAsync();
        Step();
        Assert.Contains(Scenes.FindAll<Label>(), static label =>
            label.Text.Contains("<b>### Global Hotkeys</b>\n<color=#FAD656>LeftAlt + RightBracket</color>: Game speed up\n"));
        PressEscape();
        Pass(0.5f);
        Assert.Empty(Sight.Texts);
    }

    sealed class Keys
    {
        public string Ran { get; private set; } = "";

        [HotKey("", Key.A)]
        public void Small() => Ran += "a";

        [HotKey("", Key.A, Key.LeftShift)]
        public void Large() => Ran += "A";

        [HotKey("", Key.LeftShift)]
        public void Shift() => Ran += "shift";

        /// <summary>
        /// Shares W with Once: the held key gives "w" twice, and its release lets Once run a single
        /// time.
        /// </summary>
        [ContinuousHotKey("", Key.W)]
        public void Walk() => Ran += "w";

        [HotKey("", Key.W)]
        public void Once() => Ran += "once";
    }
}
