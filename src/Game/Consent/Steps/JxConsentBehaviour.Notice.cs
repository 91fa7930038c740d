using System.Collections.Concurrent;

namespace Cellora.Consent;

// The terms as a short notice: what a new player meets first.
partial class JxConsentBehaviour
{
    /// <summary>The system answers on a thread of its choice.</summary>
    readonly ConcurrentQueue<Action> mainThreadQueue = [];

    /// <summary>Whoever leaves the notice without its button plays on, and is asked again at the next start.</summary>
    public int BeginWithSystemAlert(Action? callback) => Ask(callback, ShowNotice);

    public TermsNotice GetLocalizationMessageAndLinkTextsAndURL() => TermsNotice.For(SystemLanguage.Current, Setting);

    protected override void OnFrame()
    {
        if (mainThreadQueue.TryDequeue(out var action))
            action();
    }

    int ShowNotice()
    {
        if (Platform.IsTOSAgreed)
            return FinishConsent();

        var (message, linkTexts, urls) = GetLocalizationMessageAndLinkTextsAndURL();
        NativeInterface.ShowAlertWithLinks(
            "Notice", message, "OK", linkTexts, urls, isAgreed => mainThreadQueue.Enqueue(() => TakeAnswer(isAgreed)));
        return R7NConstants.Success;
    }

    void TakeAnswer(bool isAgreed)
    {
        if (isAgreed)
            Platform.IsTOSAgreed = true;
        FinishConsent();
    }
}
