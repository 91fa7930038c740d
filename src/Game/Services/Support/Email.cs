/*
 * Builds mailto links and has the device open them. Help uses an instance for its help and contact
 * screens, which both lead to the same mail, while ad reports go through the static SendAdReport
 * and need no instance. Both kinds of mail share the title from CreateMailTitle and end in Open,
 * which tells the player when there is no address or no mail program.
 */
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Begins a mail to support in the player's own mail program. Whether it is sent is up to him.</summary>
[Guarded(GuardFamily.Platform)]
sealed class Email : IHelpable
{
    const string TALORAN_USER_ID_KEY = "taloran_user_id";
    const string None = "none";
    const string Rule = "________";

    /// <summary>
    /// Static, since the static CreateMailTitle reads it; a reset of the app empties it.
    /// </summary>
    static readonly Dictionary<string, string> customMetaData = [];

    static Email() => App.Resetting += customMetaData.Clear;

    static string SupportEmail => PlatformContext.ConfigurationTable.support_email;

    /// <summary>
    /// Whatever is none of the first four counts as Linux.
    /// </summary>
    static string RunningPlatform => ApplicationUtil.IsRuntimeAndroid ? "Android"
        : ApplicationUtil.IsRuntimeIOS ? "iOS"
        : ApplicationUtil.IsRuntimeOSX ? "macOS"
        : ApplicationUtil.IsRuntimeWindows ? "Windows" : "Linux";

    public void Initialize() => R7NLogger.Log("HelpBase Email Initialize");

    public void ShowHelp() => Open(GetHelpShiftMailUrl());

    public void ShowContact() => Open(GetHelpShiftMailUrl());

    public void SetCustomMetaData(string metaKey, string metaValue) => customMetaData[metaKey] = metaValue;

    public static void SendAdReport(AdReportReason reason) => Open(GetAdReportMailtoUrl(reason));

    [Guarded(Failure = "")]
    public static string GetHelpShiftMailUrl() => MailTo(CreateMailTitle(), $"From my {Device.Model}\r\n");

    /// <summary>
    /// GetAdMetaData is written out by AdMetaData.ToString, which brings its own line breaks.
    /// </summary>
    public static string? GetAdReportMailtoUrl(AdReportReason reason) => MailTo(
        $"[AD Report-{reason.Description()}] | {CreateMailTitle()}",
        $"Please write your information here.\n\n\n\n{Rule}\n" +
        $"Please send the information below without editing it.{GetAdMetaData()}{Rule}");

    /// <summary>
    /// Five parts in a fixed order: store, app with version, platform with system, VID and user id.
    /// Blanks are taken out of the app's id, so "My Game" in version 1.2 gives "MyGame-1.2". A user
    /// id that was not set reads "none".
    /// </summary>
    [Guarded(Failure = "")]
    public static string CreateMailTitle() => string.Join(" | ",
        PlatformContext.StoreType,
        $"{PlatformContext.AppID.Replace(" ", "")}-{NativeInterface.GetBundleVersion()}",
        $"{RunningPlatform}, {Device.SystemName}",
        Profile.VID,
        customMetaData.GetValueOrDefault(TALORAN_USER_ID_KEY, None));

    /// <summary>Mail programs would show the plus sign that a form has for a blank.</summary>
    public static string? EscapeURL(string url) => UrlEscape.Escape(url).Replace("+", "%20");

    public static AdMetaData? GetAdMetaData() => new(
        LastViewed("adType"), LastViewed("responseId"), LastViewed("networkAdapterName"),
        LastViewed("adSourceId"), LastViewed("adSourceName"), LastViewed("adAdapterClassName"),
        LastViewed("adSourceInstanceId"), LastViewed("adSourceInstanceName"), LastViewed("adLatency"));

    /// <summary>
    /// A fact that was never stored reads "none", so the report keeps all its lines.
    /// </summary>
    static string LastViewed(string name) => Preferences.GetText($"promotion.lastViewed.{name}", None)!;

    /// <summary>
    /// Both texts are escaped, or an "&amp;" in a device name would end the body early and a line
    /// break would spoil the link.
    /// </summary>
    static string MailTo(string subject, string body) =>
        $"mailto:{SupportEmail}?subject={EscapeURL(subject)}&body={EscapeURL(body)}";

    static void Open(string? link)
    {
        // Checked before the link, because MailTo builds one even without an address. An empty
        // link is passed over silently.
        if (SupportEmail == "")
            Tell("This copy of the game has no support address. Please ask whoever you got it from.");
        else if (!string.IsNullOrEmpty(link) && !Device.OpenAddress(link))
            Tell($"No mail program could be opened. Please write to {SupportEmail}.");
    }

    static void Tell(string message) => Platform.SystemAlert("Support", message, "OK", null, null);
}
