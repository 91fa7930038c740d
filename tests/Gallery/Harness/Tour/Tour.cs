using System.Numerics;
using Cellora.Account;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Store;
using Cellora.Teams;
using static Cellora.Gallery.TourHand;

namespace Cellora.Gallery;

/// <summary>
/// A walk through every screen of the whole game, from the title page back to it, that can be taken again and again. It needs a
/// server. What a button leads to is clicked; what comes only at rare moments is opened by name.
/// </summary>
/// <param name="time">The game's clock. Each round is on a new day, which has new daily puzzles.</param>
sealed partial class Tour(TestTime time)
{
    /// <summary>Enough for every daily mode.</summary>
    const int Stars = 200;

    /// <summary>For the team and the helps of one round.</summary>
    const int Coins = 500;

    /// <summary>The game takes a back key that comes sooner after the last for a slip of the finger.</summary>
    const float BetweenEscapes = 0.7f;

    /// <summary>Buttons for whatever does not go away with the back key.</summary>
    static readonly string[] waysOut = ["Leave", "Collect"];

    /// <summary>A Tuesday in May: no season and no weekend.</summary>
    public static DateTimeOffset Departure { get; } = new(2026, 5, 12, 10, 0, 0, TimeSpan.Zero);

    /// <summary>A screen has come to rest before the player's eyes.</summary>
    public event Action<string>? Arrived;

    static bool IsAtRest => !(SceneBridge.IsChanging || PopupManager.IsChanging || ScreenLock.IsAnyHeld);

    /// <summary>Once, in the started game: makes a new player one who has stars and knows the rules.</summary>
    public static async Task SetOut()
    {
        var root = DataContainer.Data;
        Platform.IsTOSAgreed = true;
        root.options.SaveMarked(nameof(Tour), static options => options.currentVersion = Device.Version);
        root.tutorialdata.SaveMarked(nameof(Tour),
            static shown => shown.isFirst = shown.isFirstRotate = shown.isFirstTimeAttack = false);
        foreach (var level in root.packages.SelectMany(static package => package.levels).Take(Stars))
            level.SaveMarked(nameof(Tour), static record => record.isClear = true);
        await Until(static () => TaloranHelper.IsReady && SceneBridge.CurrentSceneName() == Director.TitlePage);
        await BackToTitle();
    }

    public async Task Round()
    {
        time.Advance(TimeSpan.FromDays(7).TotalSeconds); // the same day of the week has the same offers
        Wallet.Gain(ItemIds.Coin, Coins, nameof(Tour));
        Func<Task>[] stages =
        [
            PlayDailyModes, PlayTutorial, PlayLevels, VisitQuests, VisitShop, FoundTeam, VisitRanking, LeaveTeam, OpenRarePopups,
        ];
        foreach (var stage in stages)
        {
            await stage();
            await BackToTitle();
        }
        Input.Move(Vector2.One); // what lay under the pointer is known until it moves
        await Frames.Next(2);
    }

    /// <summary>From the title page to a board on which nothing moves: the menus are never quite still.</summary>
    public static async Task SitDown()
    {
        var package = PackageShelves.Basic[0];
        package.levels[0].record.isClear = false;
        PlayHarness.SetLast(package);
        await Click("Continue");
        await AtBoard();
    }

    public static Task BackToTitle() =>
        BackUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage && PopupManager.CurrentPopup is null);

    /// <summary>Clicks, and looks at where that leads.</summary>
    async Task Visit(params string[] targets)
    {
        foreach (var target in targets)
        {
            await Click(target);
            await Look();
        }
    }

    async Task Look()
    {
        await Until(static () => IsAtRest);
        await Frames.Delay(0.3f);
        Arrived?.Invoke(PopupManager.CurrentPopup?.GetName() ?? SceneBridge.CurrentSceneName() ?? "");
        await Frames.Next();
    }

    /// <summary>Offers and ads that come by themselves are turned down on the way.</summary>
    static async Task BackUntil(Func<bool> isThere)
    {
        const int mostSteps = 40;
        for (var step = 0; step < mostSteps; step++)
        {
            await Frames.DelayUnscaled(BetweenEscapes);
            if (IsAtRest && isThere() && OverlayQue.OverlayInfos.Count == 0)
                return;
            if (PopupManager.CurrentPopup is not TeamInfoPopup // its "Leave" means the team
                && Array.Find(waysOut, static way => Sight.Reach(way) is not null) is { } button)
                await Click(button);
            else if (!isThere() || ScreenMultiLock.IsLock)
                await Press(Key.Escape);
        }
        throw new InvalidOperationException($"The back key does not lead there. {Sight.Describe()}");
    }
}
