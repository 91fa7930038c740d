namespace Cellora.Ads;

/// <summary>What ads need of the social network's library.</summary>
interface IFacebookSdk
{
    static IFacebookSdk() => App.Resetting += () => Current = null;

    /// <summary>None on a desktop.</summary>
    static IFacebookSdk? Current { get; set; }

    bool IsInitialized { get; }

    void Init(Action onDone);

    /// <summary>Reports that the game was started.</summary>
    void ActivateApp();

    void SetDataProcessingOptions(string[] options, int country, int state);
}
