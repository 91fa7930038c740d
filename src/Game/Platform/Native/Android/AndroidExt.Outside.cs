/*
 * Sorts addresses by who shows them: those that OwnPages knows go to Device, the others through
 * the plugin to the phone. The store page depends on both the system and the store the build is
 * for.
 */
namespace Cellora;

// Pages outside the game. Its own are shown in it.
partial class AndroidExt
{
    public override bool CanOpenURL(string url)
    {
        Assertion.Check(!string.IsNullOrEmpty(url), "AndroidExt.CanOpenUrl url instance is null or emtpy");
        return OwnPages.Has(url) || Plugin.CanOpenURL(url);
    }

    /// <summary>Also the addresses by which phones open other programs, such as the store.</summary>
    public override bool OpenURL(string url)
    {
        // Only reports an empty address; the steps below still run with it.
        Missing.Check(url, nameof(AndroidExt));
        if (OwnPages.Has(url))
            return Device.OpenAddress(url);
        Plugin.OpenURL(url);
        // Means that the address was handed over, not that a page has opened.
        return true;
    }

    public override bool OpenStore(string appid)
    {
        Missing.Check(appid, nameof(AndroidExt));
        // Amazon's store is reached by an address, so the id is escaped for it; Google's goes
        // through the plugin. With any other store nothing opens and the answer is false.
        if (ApplicationUtil.IsRuntimeAmazonStore)
            return Device.OpenOwnAddress(new($"amzn://apps/android?p={Uri.EscapeDataString(appid)}"));
        if (ApplicationUtil.IsRuntimeGoogleStore)
            Plugin.OpenStore(appid);
        return ApplicationUtil.IsRuntimeGoogleStore;
    }

    public override bool OpenReviewPage(string appid)
    {
        Missing.Check(appid, nameof(AndroidExt));
        return OpenStore(appid);
    }

    public override bool ShowWebPage(string url)
    {
        Missing.Check(url, nameof(AndroidExt));
        Log.Error("ShowWebPage need Etcetera Module Installed");
        return false;
    }

    public override void MakePlusOneButton(string url, int annotation, int size, int x, int y)
    {
        Missing.Check(url, nameof(AndroidExt));
        Plugin.makePlusOneButton(url, annotation, size, x, y);
    }

    public override void RemovePlusOneButton() => Plugin.removePlusOneButton();
}
