namespace Cellora.Gallery;

/// <summary>Waits for a real socket, without any frame.</summary>
static class RealWait
{
    /// <summary>Only a test that fails waits so long. No busy machine may come near it.</summary>
    public static readonly TimeSpan Longest = TimeSpan.FromSeconds(45);

    public static void Until(string what, Func<bool> isSo)
    {
        if (!SpinWait.SpinUntil(isSo, Longest))
            throw new TimeoutException($"Waited in vain for {what}.");
    }
}
