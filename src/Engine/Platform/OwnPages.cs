namespace Cellora.Engine;

/// <summary>
/// Addresses that the game shows itself, in place of the browser. Such a page lies above everything, also above the alert
/// whose link opened it, until it destroys itself or the player presses Escape.
/// </summary>
public static class OwnPages
{
    internal const int Order = int.MaxValue;

    static readonly Dictionary<string, Func<Canvas>> builders = [];
    static Canvas? shown;

    /// <summary>From now on <see cref="Device.OpenAddress"/> knows this address.</summary>
    public static void Add(string address, Func<Canvas> build) => builders.Add(address, build);

    public static bool Has(string? address) => address is not null && builders.ContainsKey(address);

    internal static void Open(string address)
    {
        var page = builders[address]();
        page.Order = Order;
        Close();
        shown = Scenes.Keep(page);
    }

    internal static void TakeBackKey()
    {
        if (!Life.IsAlive(shown) || !Input.WentBack)
            return;
        Input.Consume(Key.Escape);
        Close();
    }

    internal static void Reset()
    {
        builders.Clear();
        shown = null;
    }

    static void Close()
    {
        if (Life.IsAlive(shown))
            shown.Destroy();
    }
}
