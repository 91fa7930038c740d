using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

/// <summary>A game with a scripted ad network, on a system of the test's own.</summary>
public abstract class AdTest : GameTest
{
    protected const string Zone = "PlayScene";

    protected AdTest() => Connect();

    private protected ScriptedAds Network { get; private set; } = null!;

    private protected FakeSystem Fake { get; } = new() { Memory = 4096, APILevel = 33, HasAstc = true };

    private protected static AdManager Ads => AdManager.Instance!;

    protected static bool IsDue => Ads.IsPossibleToShowInterstitial(Zone, false);

    /// <summary>Ads run, everything is loaded, and the zone "PlayScene" has an interval of a minute.</summary>
    protected void RunAds()
    {
        StartManager();
        Ads.GetRemotePromotion("""{ "interstitialZones": [{ "Name": "PlayScene", "When": "out", "Interval": 60 }] }""");
        Ads.Run(AdManagerMode.All);
        Pass(0.5f);
    }

    /// <summary>The setups, for a player who is known to be an adult.</summary>
    protected void StartForAdult()
    {
        StartSetups();
        NativeInterface.Use(Fake);
        if (Controllers.LastResult == null)
            Controllers.Publish(AgeCheckResult.Adult());
    }

    protected void StartManager()
    {
        StartForAdult();
        new AdManager().Initialize();
        Pass(0.5f);
    }

    /// <summary>Only what is on the disk comes along: see <c>Preferences.UseFolder</c>.</summary>
    protected void Restart(string disk)
    {
        Kill(disk);
        Connect();
    }

    private protected Video.Result Watch()
    {
        var results = new List<Video.Result>();
        Network.OnShow = ad =>
        {
            ad.Open();
            ad.Reward();
            ad.Close();
        };
        Ads.ShowVideo("StoreButton", results.Add, _ => { });
        Pass(1);
        return Assert.Single(results);
    }

    /// <summary>One event a frame; a number is so many seconds.</summary>
    protected void Play(string script)
    {
        foreach (var step in script.Split(' '))
        {
            var ad = Network.Shown;
            switch (step)
            {
                case "open": ad!.Open(); break;
                case "close": ad!.Close(); break;
                case "vanish": ad!.Hide(); break;
                case "reward": ad!.Reward(); break;
                case "click": ad!.Listener?.OnAdClicked(); break;
                case "pay": ad!.Listener?.OnAdPaid(new(1_500_000, "USD", AdValue.PrecisionType.Precise)); break;
                case "fail": ad!.Listener?.OnAdFullScreenContentFailed(new("no luck")); break;
                case "away" or "back": App.SetPaused(step == "away"); break;
                case var _ when int.TryParse(step, out var seconds): Pass(seconds); break;
            }
            Step();
        }
        Pass(1);
    }

    protected static void PretendGooglePhone()
    {
        ApplicationUtil.PretendedSystem = "Android";
        PlatformContext.ConfigurationTable.storeType = StoreType.GoogleStore;
    }

    protected static void AssertGameIsBack()
    {
        Assert.False(Sounds.Paused);
        Assert.False(ScreenLock.IsAnyHeld);
    }

    void Connect()
    {
        IAdSdk.Current = Network = new();
        NativeInterface.Use(Fake);
    }
}
