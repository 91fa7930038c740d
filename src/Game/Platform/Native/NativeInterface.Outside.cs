/*
 * Sends the player to pages through Impl and keeps the recover point in step with whether he
 * really left. Where a method sets a point, it does so before Impl opens anything, because
 * ExpectReturnIf must be able to clear it afterwards. CanOpenURL only asks and leaves the point
 * alone.
 */
namespace Cellora;

// Pages outside the game.
partial class NativeInterface
{
    public static bool CanOpenURL(string url)
    {
        Missing.Check(url, nameof(NativeInterface));
        return Impl.CanOpenURL(url);
    }

    public static void OpenURL(string url)
    {
        Missing.Check(url, nameof(NativeInterface));
        Platform.SetRecoverPoint("openurl");
        // An own page that opens gives true && !true, so it counts as not having left and the
        // point is cleared.
        ExpectReturnIf(Impl.OpenURL(url) && !OwnPages.Has(url));
    }

    /// <inheritdoc cref="NativeInterfaceBase.OpenOwnURL"/>
    public static void OpenOwnURL(string url)
    {
        Platform.SetRecoverPoint("openurl");
        ExpectReturnIf(Impl.OpenOwnURL(url));
    }

    public static void ShowWebPage(string url)
    {
        Missing.Check(url, nameof(NativeInterface));
        Platform.SetRecoverPoint("webpage");
        ExpectReturnIf(Impl.ShowWebPage(url) && !OwnPages.Has(url));
    }

    public static void OpenStore(string appid)
    {
        Missing.Check(appid, nameof(NativeInterface));
        ExpectReturnIf(Impl.OpenStore(appid));
    }

    public static void OpenReviewPage(string appid)
    {
        Assertion.Check(!string.IsNullOrEmpty(appid), "NativeInterface.OpenReviewPage appid instance is null or emtpy");
        Platform.SetRecoverPoint("openReviewPage");
        ExpectReturnIf(Impl.OpenReviewPage(appid));
    }

    /// <summary>Nobody comes back who never left the game: the recover point would hide the next real return.</summary>
    static void ExpectReturnIf(bool hasLeft)
    {
        // Without a platform context there is no point to clear, and the assignment is skipped.
        if (!hasLeft)
            PlatformContext.Instance?.RecoverPoint = null;
    }
}
