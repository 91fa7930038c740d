/*
 * Takes a message from its arrival to the granted gift. OnWillEnter has it read into a PushGift
 * and spread over the labels; OnClickOK then floats the count, takes the gift, closes the popup
 * and opens the message's link, if it has one. The confirm button's Interactable doubles as the
 * mark that a gift is being handed over.
 */
using Cellora.Net;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Hands over a gift of the control centre, or shows its notice. Its parameter is the message.</summary>
[Guarded]
sealed partial class PushGiftPopupHandler : PopupHandler
{
    const float FloatSeconds = 1;
    const float RestSeconds = 0.5f;

    /// <summary>None while the message can't be read: then the popup only closes, and the message stays unused.</summary>
    PushGift? gift;

    public override void OnWillEnter(object? param)
    {
        (gift, confirm.Interactable) = (null, true);
        Debugger.Assert(param is ControlCenter.Msg, "PushMessagePopupHandler.OnEnterPopup : message is null");
        if (param is not ControlCenter.Msg { IsEmpty: false } msg)
            return;
        if (ControlCenter.IsUsed(msg)) // it was queued twice
            Close();
        SetPushMessage(msg);
    }

    /// <summary>
    /// Closes without taking the gift. Once OK has been pressed it does nothing, so the popup can't
    /// be closed halfway through the handover.
    /// </summary>
    public override void OnEscape()
    {
        if (!confirm.Interactable)
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        Close();
    }

    async Task OnClickOK()
    {
        if (gift is null)
        {
            Close();
            return;
        }
        // Switched off before the first await, or a second tap could start another handover.
        confirm.Interactable = false;
        var url = gift.Msg.url;
        // Held until the method ends, so it still covers the opening of the link. Without a link
        // it is null, which using accepts.
        using var curtain = string.IsNullOrEmpty(url) ? null : new SceneLockScope("Loading");
        await FloatPlusCount(gift);
        gift.Take();
        await Frames.Delay(RestSeconds);
        Close();
        if (!string.IsNullOrEmpty(url))
            OpenLink(url);
    }

    void SetPushMessage(ControlCenter.Msg msg)
    {
        Debugger.Log("ControlCenter.ShowMessage - " + msg.idx);
        // Shown before the gift is read, so a message with a malformed amount still has its text
        // on the popup.
        Show(description, UrlEscape.Unescape(msg.desc ?? ""));
        gift = PushGift.Read(msg);
        if (gift is null)
            return;

        frame.Title = msg.IsGift ? "A gift for you" : "Notice";
        // An amount of 1 or more hides the close button; a notice, whose amount is 0, keeps it.
        frame.CloseButton.Active = gift.ItemAmount < 1;
        confirm.Text = string.IsNullOrEmpty(msg.url) ? "OK" : "JOIN NOW";
        (window.Picture, window.Active) = PictureOf(gift) is { } picture ? (picture, true) : ("", false);
        Show(rewardInfo, gift.RewardLine);
        Show(details, gift.Details);
        (itemAniCount.Text, itemAniCount.Active) = (gift.PlusCount, false);
    }

    /// <summary>
    /// The count rises for one second and fades during the second half of it. For an amount of 0
    /// the label stays hidden, but the sequence is awaited all the same.
    /// </summary>
    async Task FloatPlusCount(PushGift taken)
    {
        (itemAniCount.Active, itemAniCount.Y, itemAniCount.Opacity) = (taken.ItemAmount > 0, 0, 1);
        await new Sequence(Owner)
            .Join(itemAniCount.MoveYTo(Screen.UnitsPerWorld, FloatSeconds))
            .Insert(FloatSeconds / 2, itemAniCount.OpacityTo(0, FloatSeconds / 2));
    }

    /// <summary>
    /// Null hides the picture window. A pack with a known worth in coins shows the coins; other
    /// goods show the closed gift.
    /// </summary>
    static string? PictureOf(PushGift gift) => gift.Item switch
    {
        "" => null,
        ItemIds.Hint => gift.ItemAmount > 0 ? "icon_hint" : null,
        ItemIds.AdFree => gift.ItemAmount > 0 ? "no_ads" : null,
        _ => gift.Coins is null ? "gift_closed" : "coins_3",
    };

    /// <summary>The link comes from outside: anything but a web address could start a program.</summary>
    static void OpenLink(string url)
    {
        // Relative links fail at UriKind.Absolute. Uri gives the scheme in lower case, so a link
        // that begins with HTTPS passes too.
        if (Uri.TryCreate(url, UriKind.Absolute, out var link) && link.Scheme is "https" or "http")
        {
            NativeInterface.OpenURL(url);
            Platform.SetRecoverPoint("PushPopup");
        }
        else
            R7NLogger.LogWarning($"The link of a message is no web address, and was not opened: {url}");
    }

    static void Show(Label label, string text) => (label.Text, label.Active) = (text, text.Length > 0);
}
