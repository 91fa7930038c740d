namespace Cellora.Playing;

/// <summary>Presses the keys of the system. Each call ends when the game has seen it.</summary>
static class Keyboard
{
    public static async Task Type(string text)
    {
        await Tool.Do("type", "--", text.Replace('\n', '\r'));
        await CatchUp();
    }

    /// <param name="keys">As the system names them: "Escape", "ctrl+a".</param>
    public static async Task Press(string keys)
    {
        await Tool.Do("key", keys);
        await CatchUp();
    }

    /// <summary>Keys arrive in order: when one that does nothing has come, so have all before it.</summary>
    static async Task CatchUp()
    {
        await Task.WhenAll(Patience.Until(static () => Input.WentUp(Key.RightShift), "the game to see the keys"),
            Tool.Do("key", "Shift_R"));
        await Frames.Next();
    }
}
