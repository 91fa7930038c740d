using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>Shows nothing: it makes way for the Black Friday offer that is due.</summary>
[Guarded]
sealed class BFConduitPopupHandler : PopupHandler
{
    static string? DuePopup => SeasonEventManager.Instance switch
    {
        var seasons when !seasons.IsEventSeason || Profile.IsEduUser => null,
        { IsStepIAPAvailable: true } => "BFSerialPopup",
        var seasons => seasons.GetPopupShowIAP() is null ? null : "BFBestDealPopup",
    };

    protected override SceneObject Layout() => new Element();

    public override void OnWillEnter(object? param)
    {
        if (DuePopup is { } popup)
            PopupManager.Queue(popup);
        Close();
    }
}
