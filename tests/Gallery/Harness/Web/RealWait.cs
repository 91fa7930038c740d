namespace Cellora.Gallery;

/// <summary>Waits for a real socket, without any frame.</summary>
static class RealWait
{
    public static readonly TimeSpan Longest = TimeSpan.FromSeconds(10);

    public static void Until(string what, Func<bool> isSo)
    {
        if (!SpinWait.SpinUntil(isSo, Longest))
            throw new TimeoutException($"Waited in vain for {what}.");
    }
}
