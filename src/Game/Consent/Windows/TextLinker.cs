/*
 * Collects the labels once, when created, and asks each for a link at the place of a click. The
 * link's id then selects an address from the consent controller's setting.
 */
namespace Cellora.Consent;

/// <summary>Opens the document behind a link in one of the texts below its object.</summary>
sealed class TextLinker : Component, IPointerClick
{
    List<Label> texts = [];

    protected override void OnCreated()
    {
        // Labels that are inactive now, or added later, are not searched for links.
        texts = Owner.FindAllBelow<Label>(inactive: false);
        Assertion.Check(texts.Count > 0, "TextLinker has no text below it");
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        // The first label with a link there wins; a click beside the links does nothing.
        if (texts.Select(text => text.LinkAt(pointer.Position)).FirstOrDefault(id => id is not null) is { } link)
            Device.OpenAddress(AddressOf(link, JxConsentBehaviour.Instance!.Setting));
    }

    static string AddressOf(string link, JxConsentSetting setting) => link switch
    {
        "TOS" => setting.termsOfServiceURL,
        "PrivacyPolicy" => setting.privacyPolicyURL,
        "Ads" => setting.advertisingPartnersURL,
        "TOS_KR" => setting.termsOfServiceKRURL,
        "PrivacyPolicy_KR" => setting.privacyPolicyKRURL,
        _ => throw new ArgumentOutOfRangeException(nameof(link), link, "No document belongs to this link."),
    };
}
