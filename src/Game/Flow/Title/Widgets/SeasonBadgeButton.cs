using Cellora.Quests;

namespace Cellora.Flow;

/// <summary>Lets the button that it is added to open the popup in which the running season sells its next offer.</summary>
sealed class SeasonBadgeButton : Component
{
    protected override void OnStarted() => (Owner as Button)?.Click += OnClickBadge;

    public static void OnClickBadge()
    {
        if (Director.AnySocialCanvasActive())
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        if (SeasonEventManager.Instance.GetSeasonStorePopupName() is { Length: > 0 } popup)
            PopupManager.Queue(popup);
        else
            Log.Warning("[SeasonBadgeButton] The name of the season shop popup to open is empty.");
    }
}
