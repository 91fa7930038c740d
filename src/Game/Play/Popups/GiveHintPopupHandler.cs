/*
 * Adds hints to the wallet and then plays the gift's opening. OnWillEnter picks texts and amount
 * by kind, saves the gain and starts the coroutine, which only shows what has already happened.
 * Closing early therefore costs the player nothing.
 */
using System.Collections;
using System.Globalization;
using Cellora.Store;

namespace Cellora.Play;

/// <summary>Gives hints the moment it opens. Its parameter, a <see cref="KIND"/>, says what for.</summary>
[Guarded]
sealed partial class GiveHintPopupHandler : PopupHandler
{
    const string DefaultTitle = "SURPRISE GIFT";
    const string ForAdvertisement = "Thank you for watching\nour advertisement!";
    const string ForPlaying = "Thank you for enjoying\nCellora!";
    /// <summary>
    /// Added to the ribbon's Y once the gift is open, in one step or as a tween, so both ways end
    /// at the same place.
    /// </summary>
    const float RibbonRise = 156;

    public enum KIND { AD, VIDEOAD_HINT1, VIDEOAD_HINT2, FACEBOOKLIKE, PLAYSCENE_REWARD, QUEST_REWARD }

    static int Hints => Wallet.GetItemCount(ItemIds.Hint);

    public override void OnWillEnter(object? param)
    {
        (frame.Title, messageText.Text, ribbon.Text, var count) = (KIND)param! switch
        {
            // AD and QUEST_REWARD have no arm of their own and take the last one, with the default
            // title and one hint.
            KIND.VIDEOAD_HINT1 => ("You got 1 hint!", ForPlaying, "1", 1),
            KIND.VIDEOAD_HINT2 => ("You got 2 hints!", ForPlaying, "2", 2),
            KIND.FACEBOOKLIKE => ("You got 1 hints!", "Thank you for watch video ads.", "1", 5),
            KIND.PLAYSCENE_REWARD => ("You got 1 hints!", ForAdvertisement, "1", 1),
            _ => (DefaultTitle, ForAdvertisement, "1", 1),
        };
        // Read before the gain, so that the number can run up: with 3 hints and VIDEOAD_HINT2 it
        // goes from x3 to x5.
        var before = Hints;
        ShowCount(before);
        Wallet.Gain(ItemIds.Hint, count, "ads");
        Wallet.Save();
        Run(CoClearPopupAnimation(before));
    }

    public override void OnWillLeave() => gift.Leave();

    public override void OnEscape() => OnClickGet();

    void OnClickGet()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        Close();
    }

    IEnumerator CoClearPopupAnimation(int before)
    {
        CustomJxSoundHelper.Play("se_questreward");
        // Without the extra motion the gift still opens, but ribbon and count jump to their final
        // state.
        if (Device.PrefersLessMotion)
        {
            yield return Run(gift.Open());
            ribbon.Y += RibbonRise;
            ShowCount(Hints);
            yield break;
        }

        // Both start at nothing; the ribbon grows while the gift opens, the message only after it.
        ribbon.Scale = messageText.Scale = 0;
        ribbon.ScaleTo(1, 0.3f, Ease.OutBack);
        yield return Run(gift.Open());
        yield return Wait.Seconds(0.2f);
        ribbon.MoveYTo(ribbon.Y + RibbonRise, 0.3f, Ease.OutBack);
        messageText.ScaleTo(1, 0.3f, Ease.OutBack);
        yield return Wait.Seconds(0.5f);
        new Sequence(this).Append(Tween.Number(before, Hints, 0.3f, ShowCount));
    }

    /// <summary>
    /// Takes a float because the tween passes values between whole numbers; the format rounds them.
    /// </summary>
    void ShowCount(float count) => hintAnimationText.Text = string.Create(CultureInfo.InvariantCulture, $"x{count:0}");
}
