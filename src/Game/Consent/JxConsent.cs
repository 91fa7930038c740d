namespace Cellora.Consent;

/// <summary>The former door to the consent steps. It asks nothing and never calls back.</summary>
[Obsolete("Call JxConsentHelper.")]
static class JxConsent
{
    public static void Begin(Action? callback) { }

    public static void ShowOptOutAdsSetting(Action? callback) { }

    public static void BeginATT(Action? callback) { }
}
