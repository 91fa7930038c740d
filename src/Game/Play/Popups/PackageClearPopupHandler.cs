namespace Cellora.Play;

/// <summary>
/// Crowns the first clear of a package's last level. Its parameter names the packages that this has opened; it closes with true.
/// </summary>
[Guarded]
sealed partial class PackageClearPopupHandler : PraisePopupHandler
{
    public const string Ok = "Ok";
    public const string Replay = "Replay";

    static PackageClearPopupHandler() => App.Resetting += () => CloseMessage = Ok;

    public static string CloseMessage { get; private set; } = Ok;

    public override void OnWillEnter(object? param)
    {
        CloseMessage = Ok;
        message2.Text = $"\"{DataContainer.Data.currentPackage!.display}\" Package!";
        unlockMessage.Text = (string?)param ?? "";
        unlockParent.Active = unlockMessage.Text.Length > 0;
        praise.Enter("se_packageclear", title, messageRoot, btnRoot)
            .CallAt(Praise.MessageAt, () => coloredPaper.Active = !Device.PrefersLessMotion);
        ReportProgress();
    }

    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        OnClickOk();
    }

    void OnClickOk() => Close(true);

    void OnClickReplay()
    {
        CloseMessage = Replay;
        Close(true);
    }
}
