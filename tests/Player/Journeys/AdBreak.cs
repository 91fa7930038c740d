using Cellora.Ads;

namespace Cellora.Playing;

/// <summary>A player with a hundred levels behind him has a hint for a video, and meets one short break on leaving.</summary>
sealed class AdBreak : Journey
{
    static AdManager Ads => AdManager.Instance!;

    protected override void Prepare()
    {
        SkipWelcome();
        foreach (var level in DataContainer.Data.packages.SelectMany(static package => package.levels).Take(100))
            level.SaveMarked(nameof(AdBreak), static record => record.isClear = true);
        PlayHarness.SetLast(PlayHarness.Package("ExpertB"));
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await Click("Continue");
        var board = await WaitForBoard();
        await WaitFor(PracticeAds.Mark);
        await Photograph("strip");

        await Click("video");
        await WaitFor("Your reward in");
        await Photograph("video");
        await Click("Collect");
        await WaitUntil(() => board.boxHintRootWidgets.Exists(static outline => outline.Owner is { Active: true, Scale: 1 }));
        Check(!Sounds.Paused && !Ads.IsPossibleToShowInterstitial("PlayScene", false));

        Ads.LastDisplayTime -= 3600; // intervals count real time
        await Click("back");
        await WaitFor("A short break");
        await Photograph("break");
        await Keyboard.Press("Escape");
        await WaitUntil(static () => SceneBridge.CurrentSceneName() == "LevelScene" && !SceneBridge.IsChanging);
        await Photograph("levels");
        Check(!Sounds.Paused && !ScreenMultiLock.IsLock && Ads.ImpressionCount == 2);
    }
}
