/*
 * Plays the game from its start to the title page and through a pause, with the services pointed
 * at one scripted outside host, and looks at what was sent there. StartWithAllAddresses has to
 * come first: it fills in the addresses, starts the game and stops at the open notice. The test
 * then leaves or confirms the notice, and ReachTitleAndComeBack gives the services their occasions
 * to send. Personal reduces the requests to the first segment of their paths, which names the
 * service.
 */
using System.Globalization;
using Cellora.Account;
using Cellora.Analytics;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Leaderboard;
using Cellora.Net;
using Cellora.Services;
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>The whole game with an address for every service, and a player who has not confirmed the terms.</summary>
public sealed class ConsentInGameTests : GameTest
{
    const string Outside = "https://outside.test";

    /// <summary>All but the questions that are the same for every player.</summary>
    IEnumerable<string> Personal => Web.SentTo(Outside)
        .Where(static request => request.Headers.Count > 0 || request.Body != null || request.Address!.Query != "")
        .Select(static request => request.Address!.Segments[1].TrimEnd('/'))
        .Distinct();

    /// <summary>
    /// The rows cover a country with and one without the stricter rules on consent, and an account
    /// server that is either started by the test or lies outside.
    /// </summary>
    [Theory]
    [InlineData("en-US", false)]
    [InlineData("en-US", true)]
    [InlineData("de-DE", false)]
    public void Whoever_leaves_the_notice_plays_without_being_named_to_anybody(string culture, bool hasBuiltInAccount)
    {
        StartWithAllAddresses(culture, hasBuiltInAccount);
        PressEscape();
        ReachTitleAndComeBack();

        Assert.False(Platform.IsTOSAgreed);
        Assert.Empty(Personal);
        // The account helper must finish its start in either case, or the game would wait for it,
        // but it is ready just with the built-in server.
        Assert.Equal((true, hasBuiltInAccount), (TaloranHelper.IsInitFinished, TaloranHelper.IsReady));
        // These addresses were all filled in before the start, so empty ones show that they are
        // withheld while the terms are not confirmed.
        Assert.All([ImprintaConfig.Url, BillboardConfig.Url, BandConfig.BandUrl, BandConfig.ChatUrl, PembaConfig.Url],
            static address => Assert.Equal("", address));
    }

    [Fact]
    public void After_the_confirmation_the_services_hear_of_the_player_in_the_same_run()
    {
        StartWithAllAddresses("en-US", hasBuiltInAccount: false);
        // The outside host answers 404 to everything but HEAD, so the services now allowed to ask
        // will log errors.
        AllowErrors("HTTP 404");
        AllowErrors("Fetch Failed");
        Click("OK");
        ReachTitleAndComeBack();

        // The first set is the minimum, and further services may appear. The names are path
        // segments given out in StartWithAllAddresses.
        Assert.Superset(
            new HashSet<string> { "account", "remote", "control_address", "fastlog_address", "promotion_impression_address" },
            Personal.ToHashSet());
    }

    void StartWithAllAddresses(string culture, bool hasBuiltInAccount)
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(culture);
        // Reflection also catches address fields added later. The field name becomes the path, so
        // a request to control_address shows up in Personal under that name.
        foreach (var setting in typeof(ConfigurationTable).GetFields())
            if (setting.Name.EndsWith("_address", StringComparison.Ordinal))
                setting.SetValue(PlatformContext.ConfigurationTable, $"{Outside}/{setting.Name}");
        if (hasBuiltInAccount)
            StartServer();
        else
            TaloranConfig.Section.Config = new() { loginUrl = $"{Outside}/account", socialUrl = $"{Outside}/social" };
        ImprintaConfig.Section.Config!.url = $"{Outside}/save";
        BillboardConfig.Section.Config!.url = $"{Outside}/board";
        BandConfig.Section.Config!.bandUrl = BandConfig.Section.Config.chatUrl = $"{Outside}/band";
        PembaConfig.Section.Config!.url = $"{Outside}/pemba";
        CommonDBConfig.Section.Config!.url = $"{Outside}/values";
        FrostkinConfig.Section.Config!.url = $"{Outside}/gifts";
        RemoteConfigSettings.Section.Config!.url = $"{Outside}/remote";
        // HEAD succeeds so that a check of the connection finds the host reachable, while real
        // questions get no usable answer.
        Web.Answer(Outside, static request => ScriptedWeb.Reply("", request.Method == HttpMethod.Head ? 200 : 404));
        Web.Answer("/api/time.php", "20260101120000");

        StartWholeGame();
        Pass(2);
        // The notice must be open and nothing personal sent before the player has decided. The
        // country is cut from the culture, so de-DE gives DE.
        Assert.Equal((true, culture[3..]), (Alerts.IsOpen, NativeInterface.GetCurrentLocaleID()));
        Assert.Empty(Personal);
    }

    void ReachTitleAndComeBack()
    {
        StepUntil(static () => Platform.IsInitialized && SceneBridge.CurrentSceneName() == Director.TitlePage, seconds: 20);
        // The event is raised by hand in both tests, so its sending depends on the player's
        // decision alone.
        AppsFlyerCustomSender.SendCPImpressionEvent(
            new() { ["appid"] = "1", ["af_siteid"] = "", ["af_ad"] = "", ["af_cost_value"] = "", ["c"] = "" });
        // Going away and coming back sets off what the services do on a return to the game.
        App.SetPaused(true);
        App.SetPaused(false);
        Pass(3);
        Assert.Equal(ServerTimeState.Valid, ServerTime.Instance.State); // or the log would be held back for that reason
    }
}
