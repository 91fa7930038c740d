/*
 * Offers two answers besides closing: rating in the store or writing to support. Each handler
 * marks its own flag in the tutorial data before it opens anything else, and closes the popup
 * last. Rating also reports to the quests.
 */
using Cellora.Quests;
using Cellora.Services;
using Cellora.Store;

namespace Cellora.Settings;

/// <summary>Asks for a review, or for a word to support. After either it is never offered again.</summary>
[Guarded]
sealed class ReviewPopupHandler : PopupHandler
{
    /// <summary>
    /// Looked up at each use, so it follows DataContainer.Data if that is replaced.
    /// </summary>
    static Data.TutorialData Seen => DataContainer.Data.tutorialdata;

    public override void OnEscape() => Close();

    protected override SceneObject Layout() => QuestionCard.Of("Do you like Cellora?", Close,
        QuestionCard.Text("A review helps other players find it. And if something bothers you, we would like to hear of it."),
        new HexButton(ButtonLook.Quiet, "Write to us", "icon_mail") { Font = Fonts.Name, Clicked = OnClickMail },
        new HexButton(ButtonLook.Amber, "Rate it", "icon_star") { Font = Fonts.Name, Clicked = OnClickOk });

    void OnClickOk()
    {
        QuestReporter.FiveStar();
        Seen.SaveMarked("ReviewPopupHandler.OnClickOk", static record => record.isOpendReview = true);
        // Queued before the store opens, so that the thanks are ready when the player comes back.
        PopupManager.Queue("ReviewCompletePopup");
        Ledgerwick.OpenStore(null, true);
        Close();
    }

    void OnClickMail()
    {
        Seen.SaveMarked("ReviewPopupHandler.OnClickMail", static record => record.isOpendReviewMail = true);
        Help.ShowHelpWithDeviceFacts();
        Close();
    }
}
