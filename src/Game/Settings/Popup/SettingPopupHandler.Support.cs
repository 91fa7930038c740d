namespace Cellora.Settings;

// What the player sends to those who help him.
partial class SettingPopupHandler
{
    bool sendThisSession;

    /// <summary>Tells how an upload has ended, and whether the logs have arrived. Only then may they be deleted.</summary>
    /// <param name="error">Empty after a success.</param>
    public static bool TellUploadResult(string? error)
    {
        var hasArrived = string.IsNullOrEmpty(error);
        NativeInterface.ShowAlert(hasArrived ? "Notice" : "Fail", hasArrived ? "Upload Log Successfully" : error!, "OK", null);
        return hasArrived;
    }

    void OnClickSupport() => Platform.SetRecoverPoint("help");

    void OnClickLogUpload()
    {
        sendThisSession = true;
        SetBtn();
    }
}
