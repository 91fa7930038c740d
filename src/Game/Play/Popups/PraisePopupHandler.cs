using Cellora.Flow;
using Cellora.Leaderboard;

namespace Cellora.Play;

/// <summary>A popup that praises a full board. Its parts come one after the other; any click brings them all at once.</summary>
abstract class PraisePopupHandler : PopupHandler
{
    protected Praise praise = null!;

    protected override void OnFrame()
    {
        // On the release, or the same click would go on to a button that has only just come.
        if (Input.WentUp(MouseButton.Left) && PopupManager.CurrentPopup == this)
            praise.Skip();
    }

    public override void OnWillLeave() => praise.Leave();

    protected static HexButton ReplayButton(Action clicked) =>
        new(ButtonLook.Petrol, "Replay", "icon_reset") { Width = 208, Font = Fonts.Name, Clicked = clicked };

    /// <summary>Marks the level if it is a milestone, and tells the ranking of the stars.</summary>
    public static void ReportProgress()
    {
        var root = DataContainer.Data;
        Director.CheckSendLog(root.currentPackage!.name, root.currentLevel!.num);
        if (!QualitySettingHandler.IsLowEffect)
            LeaderboardDataHelper.UploadPlayerData(root.StarCount(), 0);
    }
}
