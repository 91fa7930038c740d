namespace Cellora.Consent;

/// <summary>The choice about personalised ads, made again. Each turn of the switch is stored at once.</summary>
sealed class ConsentTargetingAds : BaseConsent
{
    readonly HexSwitch targetingAdsToggle = new("ads") { Switched = OnClickTargetingAdsToggle };

    public override void Show()
    {
        targetingAdsToggle.IsOn = Platform.IsTargetingAdsAgreed;
        base.Show();
    }

    static void OnClickTargetingAdsToggle(bool isOn) => Platform.IsTargetingAdsAgreed = isOn;

    protected override PopupFrame Layout() => new("YourAds")
    {
        Body =
        {
            Words("ReadPrivacy"),
            Question("AgreeAds", targetingAdsToggle),
            new HexButton(ButtonLook.Amber, "Save") { Name = "save", Clicked = Confirm },
        },
    };
}
