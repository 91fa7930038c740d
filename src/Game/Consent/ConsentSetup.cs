/*
 * Connects the consent code to the game at three points of its start. AddTemplates registers the
 * popups and the legal pages by name, AssembliesLoaded subscribes to the age result, and
 * AfterFirstScene prepares the age check and starts the opt-out logger.
 */
namespace Cellora.Consent;

sealed class ConsentSetup : FolderSetup
{
    public override void AddTemplates()
    {
        Templates.Add(JxConsentBehaviour.TemplateName, JxConsentBehaviour.Template);
        Templates.Add(ATTPromptManager.TemplateName, ATTPromptManager.Template);
        Templates.Add(nameof(ConsentWorld), BaseConsent.Template<ConsentWorld>);
        Templates.Add(nameof(ConsentTargetingAds), BaseConsent.Template<ConsentTargetingAds>);
        AccountDeletionRootPopup.AddTemplates();
        SessionExpiredRootPopup.AddTemplates();

        // One layout fits both shapes, so a window can be resized while it is open.
        foreach (var orientation in new[] { ScreenOrientation.Portrait, ScreenOrientation.LandscapeLeft })
        {
            // The orientation is part of the name, so each shape needs its own entry although the
            // template is the same.
            Templates.Add(JxConsentBehaviour.NameOf<ConsentKR>(orientation), BaseConsent.Template<ConsentKR>);
            Templates.Add(JxConsentBehaviour.NameOf<ConsentEU>(orientation), BaseConsent.Template<ConsentEU>);
        }

        OwnPages.Add("cellora:terms", () => new LegalPage("legal/terms"));
        OwnPages.Add("cellora:privacy", () => new LegalPage("legal/privacy"));
    }

    /// <summary>
    /// Subscribes before AutoStart because the result is raised once and not repeated for
    /// latecomers. A reset of the app drops this subscriber.
    /// </summary>
    public override void AssembliesLoaded() =>
        Controllers.OnAgeChecked += static result => Platform.IsTOSSpared = result.IsRestricted(Restrictions.ConsentPopup);

    public override void AfterFirstScene()
    {
        Controllers.AutoStart();
        UsOptOutLogger.AfterSceneLoad();
    }
}
