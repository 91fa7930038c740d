/*
 * Shows one privacy notice at a time and reports how it ended. Show makes the popup from its
 * template, records it in Current and calls Open, which applies the config and hands the canvas to
 * the scenes. The accept and close buttons, the backdrop, the back key, Hide and a destruction
 * from outside all end in Resolve, which lets only the first result through. The policy button
 * counts its click and leaves the popup open.
 */
namespace Cellora.Ads;

/// <summary>
/// Tells the player that the privacy policy has changed. It comes before the game's screens exist, so it stands on its own and
/// reads the back key itself.
/// </summary>
sealed partial class PrivacyPolicyPopup : Component
{
    public const string ResourcePath = "PrivacyPolicyPopup/PrivacyPolicyPopup";
    const string Tag = "[PrivacyPolicyPopup]";

    PrivacyPolicyPopupConfig config = PrivacyPolicyPopupConfig.Default;
    Action<PrivacyPolicyPopupResult>? callback;
    EscapeLock? escapeLock;
    bool resolved;

    static PrivacyPolicyPopup() => App.Resetting += () => Current = null;

    public static PrivacyPolicyPopup? Current { get; private set; }

    public static bool IsShowing => Current != null;

    public int ViewPolicyClickCount { get; private set; }

    public static PrivacyPolicyPopup? Show(Action<PrivacyPolicyPopupResult>? onResult) => Show(null, onResult);

    /// <param name="onResult">Called exactly once, unless such a popup is open already.</param>
    public static PrivacyPolicyPopup? Show(PrivacyPolicyPopupConfig? cfg, Action<PrivacyPolicyPopupResult>? onResult)
    {
        if (Current != null)
        {
            // The second caller gets the popup that is open, but its config and onResult are
            // dropped.
            Log.Warning($"{Tag} Already showing. The duplicate call is ignored.");
            return Current;
        }
        if (!Templates.Has(ResourcePath) || Templates.Make(ResourcePath)?.FindBelow<PrivacyPolicyPopup>() is not { } popup)
        {
            Log.Error($"{Tag} There is no template '{ResourcePath}' with this component.");
            onResult?.Invoke(PrivacyPolicyPopupResult.None);
            return null;
        }
        Current = popup;
        popup.Open(cfg ?? PrivacyPolicyPopupConfig.Default, onResult);
        return popup;
    }

    public static void Hide(PrivacyPolicyPopupResult result) => Current?.Resolve(result);

    /// <summary>What is left out takes the gap below it along.</summary>
    public void Relayout()
    {
        foreach (var (item, gap) in gaps)
            gap.Active = item.Active;
        panel.FitsHeight = true;
    }

    protected override void OnFrame()
    {
        if (config.CloseOnEscapeKey && Input.WentBack)
            OnClickClose();
    }

    /// <summary>The back key is given back only now, so that the press that closed the popup reaches no screen below.</summary>
    protected override void OnDestroyed()
    {
        escapeLock?.Dispose();
        // Does nothing after a normal close. If something else destroyed the popup, the caller
        // still gets None.
        Resolve(PrivacyPolicyPopupResult.None);
    }

    void Open(PrivacyPolicyPopupConfig cfg, Action<PrivacyPolicyPopupResult>? onResult)
    {
        (config, callback, escapeLock) = (cfg, onResult, new());
        canvas.Order = cfg.SortingOrder;
        // Sets which items are active. Relayout reads that to drop their gaps, so this has to come
        // first.
        ShowConfig();
        if (cfg.AutoFitHeight)
            Relayout();
        if (cfg.DontDestroyOnLoad)
            Scenes.Keep(Owner);
        else
            Scenes.Add(Owner);
    }

    void ShowConfig()
    {
        ShowText(eyebrowText, config.Eyebrow, config.ShowEyebrow);
        ShowText(titleText, config.Title, config.ShowTitle);
        ShowText(bodyText1, config.Body1, config.ShowBody1);
        ShowText(bodyText2, config.Body2, config.ShowBody2);
        (divider.Active, closeButton.Active) = (config.ShowDivider, config.ShowCloseButton);
        (acceptButton.Active, acceptButton.Text) = (config.ShowAcceptButton, config.AcceptLabel ?? acceptButton.Text);
        (policyButton.Active, policyButton.Text) = (config.ShowPolicyButton, config.PolicyLabel ?? policyButton.Text);
        backdropButton.Clicked = config.CloseOnBackdropClick ? OnClickClose : null;
    }

    /// <summary>
    /// A wanted text that is null or empty is hidden as well, so that no blank line stays on the
    /// card.
    /// </summary>
    static void ShowText(Label label, string? text, bool isWanted) =>
        (label.Text, label.Active) = (text ?? "", isWanted && !string.IsNullOrEmpty(text));

    void OnClickAccept() => Resolve(PrivacyPolicyPopupResult.Accept);

    void OnClickClose() => Resolve(PrivacyPolicyPopupResult.Close);

    void OnClickPolicy()
    {
        if (resolved)
            return;
        ViewPolicyClickCount++;
        // A failure to open is logged and does not keep OnViewPolicy from being told: the third
        // click passes 3 either way.
        if (config.OpenPolicyUrlAutomatically && config.PolicyUrl != "")
            Try(OpenPolicy, "Opening the URL failed");
        Try(() => config.OnViewPolicy?.Invoke(ViewPolicyClickCount), "Exception in OnViewPolicy");
    }

    void OpenPolicy()
    {
        // Uri gives the scheme in lower case, so the case in which it was written does not matter.
        // An http address throws, and Try in OnClickPolicy logs it.
        if (!Uri.TryCreate(config.PolicyUrl, UriKind.Absolute, out var address) || address.Scheme is not ("https" or "cellora"))
            throw new UriFormatException($"'{config.PolicyUrl}' is neither an https address nor a page of the game.");
        NativeInterface.OpenURL(config.PolicyUrl);
    }

    void Resolve(PrivacyPolicyPopupResult result)
    {
        if (resolved)
            return;
        // Set before Destroy and the callback, so that a Resolve that either of them leads to,
        // such as the one in OnDestroyed, returns at the top.
        resolved = true;
        // After a reset Current may be null or a newer popup, which an older one must not clear.
        // It is emptied before the callback runs, so that the callback can show another popup.
        if (Current == this)
            Current = null;
        Owner.Destroy();
        Try(() => callback?.Invoke(result), "Exception while handling the callback");
    }

    static void Try(Action action, string otherwise)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            Log.Error($"{Tag} {otherwise}: {failure}");
        }
    }
}
