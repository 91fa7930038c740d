namespace Cellora;

// Pages outside the game. Only web and mail addresses are opened.
partial class NativeInterface
{
    public static bool CanOpenURL(string url)
    {
        Missing.Check(url, nameof(NativeInterface));
        return impl.CanOpenURL(url);
    }

    public static void OpenURL(string url)
    {
        Missing.Check(url, nameof(NativeInterface));
        Platform.SetRecoverPoint("openurl");
        ExpectReturnIf(impl.OpenURL(url) && !OwnPages.Has(url));
    }

    public static void ShowWebPage(string url)
    {
        Missing.Check(url, nameof(NativeInterface));
        Platform.SetRecoverPoint("webpage");
        ExpectReturnIf(impl.OpenURL(url) && !OwnPages.Has(url));
    }

    public static void OpenStore(string appid)
    {
        Missing.Check(appid, nameof(NativeInterface));
        ExpectReturnIf(impl.OpenStore(appid));
    }

    /// <summary>Players write reviews on the game's store page.</summary>
    public static void OpenReviewPage(string appid)
    {
        Assertion.Check(!string.IsNullOrEmpty(appid), "NativeInterface.OpenReviewPage appid instance is null or emtpy");
        Platform.SetRecoverPoint("openReviewPage");
        ExpectReturnIf(impl.OpenStore(appid));
    }

    /// <summary>Nobody comes back who never left the game: the recover point would hide the next real return.</summary>
    static void ExpectReturnIf(bool hasLeft)
    {
        if (!hasLeft)
            PlatformContext.Instance?.RecoverPoint = null;
    }
}
