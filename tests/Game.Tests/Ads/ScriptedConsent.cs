using Cellora.Ads;

namespace Cellora.Game.Tests;

/// <summary>A consent library whose steps end as the test says.</summary>
sealed class ScriptedConsent : IConsentSdk
{
    public ConsentStatus ConsentStatus { get; set; } = ConsentStatus.Required;
    public bool ArePrivacyOptionsRequired { get; set; }
    public bool CanRequestAds { get; set; } = true;

    /// <summary>"update", "load" or "show" ends with an error; with a "!" behind it, it throws.</summary>
    public string Fails { get; set; } = "";

    public bool? WasToldUnderAge { get; private set; }

    /// <summary>What a form writes down when the player leaves it.</summary>
    public string Answers { get; set; } = "{}";

    public Task<string?> Update(bool isUnderAgeOfConsent)
    {
        WasToldUnderAge = isUnderAgeOfConsent;
        return End("update");
    }

    public Task<string?> LoadForm() => End("load");

    public Task<string?> ShowPrivacyOptionsForm() => ShowForm();

    public Task<string?> ShowForm()
    {
        Directory.CreateDirectory(Device.DataFolder);
        File.WriteAllText(Path.Combine(Device.DataFolder, "consents.json"), Answers);
        return End("show");
    }

    Task<string?> End(string step) =>
        Fails == $"{step}!"
            ? throw new InvalidOperationException("broken library")
            : Task.FromResult(Fails == step ? "no luck" : null);
}
