/*
 * Builds the popup that announces the running season and sees to it that the news count as told.
 * NoteNewsTold runs two seconds after the popup has entered or at the player's answer, and
 * InitPopup compares the year it saves before it queues the news again. The OK button and the
 * escape key share OnClickOK, which saves the year, plays the click, starts NewsSequence and
 * closes.
 */
using Cellora.Shop;

namespace Cellora.Quests;

/// <summary>Announces the season. Its offers follow when the player has closed it.</summary>
[Guarded]
sealed class NewsPopupHandler : PopupHandler
{
    /// <summary>Whoever has had them in view for so long has read them, however they close.</summary>
    const float ReadingSeconds = 2;

    /// <summary>
    /// Lets only the first answer through, since a second press of OK or escape would start the
    /// sequence twice. OnWillEnter clears it, so that a popup that is entered again can be answered
    /// again.
    /// </summary>
    bool isAnswered;

    /// <summary>Empty for none.</summary>
    public string popupShowBGM { get; init; } = "se_clearpopup";

    public string popupCloseBGM { get; init; } = "";

    protected override SceneObject Layout() => new PopupFrame(Headline(), OfferCard.Wide)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                new OfferWindow(ISeason.Running.Motif ?? "gift_closed") { Ground = ISeason.Running.Top },
                new Label("Cellora wears new colours for a while.\nYou can switch them off in the settings.", Fonts.Body)
                {
                    Wraps = true, Color = Palette.Slate,
                },
                new HexButton(ButtonLook.Amber, "OK") { Size = OfferCard.ButtonSize, Sound = null, Clicked = OnClickOK },
            },
        },
    };

    public override void OnWillEnter(object? param)
    {
        isAnswered = false;
        Play(popupShowBGM);
    }

    public override void OnDidEnter(object? param) => Later(ReadingSeconds, SeasonEventManager.Instance.NoteNewsTold);

    public override void OnWillLeave() => Play(popupCloseBGM);

    public override void OnEscape() => OnClickOK();

    void OnClickOK()
    {
        if (isAnswered)
            return;
        isAnswered = true;
        SeasonEventManager.Instance.NoteNewsTold();
        Play(SeasonEventManager.Instance.CommonBtnClickName);
        NewsSequence.Start();
        Close();
    }

    static string Headline() => SeasonEventManager.Instance.CurrentEvent is { } season ? $"{season.DisplayName} is here" : "News";

    /// <summary>The very clip, never the season's substitute.</summary>
    static void Play(string clip)
    {
        if (clip.Length > 0)
            JxSoundHelper.Play(clip, false, 1);
    }
}
