/*
 * Plays a team's life in two games at once: Play is Ann's side, and Join is Bob's in a second game
 * connected to her server. Tell and Hear keep the two in step, so that neither acts before the
 * other has seen the last change. Both first earn a star, without which the ranking would not list
 * them. TeamJourney supplies the founding, naming and chatting.
 */
using Cellora.Account;
using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Playing;

/// <summary>Ann founds a team on her game's server. Bob finds it from his, joins, is promoted, and is kicked out.</summary>
sealed class Team : TeamJourney
{
    protected override void Prepare()
    {
        SkipWelcome();
        // EarnStar begins with Continue on the title, which needs a last package to go on with.
        PlayHarness.SetLast(DataContainer.Data.packages[1]);
    }

    protected override async Task Play()
    {
        // Bob's game is given this server's address, so the server must be up before he starts.
        await WaitUntil(() => TaloranHelper.IsReady);
        var bob = StartSecondGame(Join, ("CELLORA_SERVER", Addresses.Server));
        await EarnStar();
        await Found();
        Tell("founded");

        await WaitFor("Hello from Bob");
        await WaitFor("2/50");
        await Say("Welcome, Bob");
        await Photograph("chat");

        // Only now is Bob known to be through with the chat, and the promotion can't overtake his
        // reading.
        await Hear("Bob has read");
        await Choose("Make co-leader", "Yes");
        await WaitFor("Co-leader");
        await Photograph("promoted");
        await Click("close");
        Tell("promoted");
        await SeeRanking(mate: "Bob");

        // Bob is back in the chat by now, so he sees the kick happen without a click of his own.
        await Hear("Bob has seen the ranking");
        await Click("Team");
        await Choose("Kick", "Kick!");
        await WaitFor("1/50");
        await Click("close");
        await WaitFor("Bob has been kicked out by Ann!");
        await bob; // his game needs our server to its end
    }

    async Task Join()
    {
        await EarnStar();
        await Hear("founded");
        await Click("Team");
        await Click("Search");
        await Click("Team name");
        // Part of the name in small letters has to find "Moss Marmots"; the line break sends the
        // search.
        await Type("marm\n");
        await WaitFor(Name);
        await Photograph("found");
        await Click("View");
        await WaitFor("Team info");
        await Click("Join");
        await GiveName("Bob");
        await Say("Hello from Bob");
        await WaitFor("Welcome, Bob");
        Tell("Bob has read");

        await Hear("promoted");
        await Click("icon_info");
        // The edit button shows that the promotion has reached Bob's game.
        await WaitFor("Edit");
        await Click("close");
        await SeeRanking(mate: "Ann");
        await Click("Team");
        await WaitFor("Welcome, Bob");
        Tell("Bob has seen the ranking");

        await WaitFor("Find a team");
        Check(!TeamDBController.Instance.HasTeam());
        await Photograph("kicked");
    }

    /// <summary>Only players with a star are ranked.</summary>
    async Task EarnStar()
    {
        await ReachTitle();
        await Click("Continue");
        await WaitForBoard();
        // The board can be there while the page still changes or input is locked, and moves made
        // then could be lost.
        await WaitUntil(() => !SceneBridge.IsChanging && !ScreenLock.IsLock);
        await SolveLevel();
        await Click("Next");
        // Numbers start at 0, so 1 is the second level, opened by Next.
        await WaitUntil(() => DataContainer.Data.currentLevel?.num == 1 && !SceneBridge.IsChanging && !ScreenLock.IsLock);
        // The pages in the order in which back passes them, from the level to the title.
        foreach (var page in new[] { "LevelScene", "PackageScene", Flow.Director.TitlePage })
        {
            await Click("back");
            await WaitUntil(() => SceneBridge.CurrentSceneName() == page && !SceneBridge.IsChanging);
        }
        await ReachTitle();
    }

    /// <summary>From Bob's menu in the list of members.</summary>
    async Task Choose(string action, string answer)
    {
        // Expects the chat in view and leaves the team info open, for the caller to check and
        // close.
        await Click("icon_info");
        await WaitFor("Team info");
        await Click("Bob");
        await Click(action);
        await Click(answer);
    }

    /// <summary>From the chat, and back to the title.</summary>
    async Task SeeRanking(string mate)
    {
        await Click("back");
        await ReachTitle();
        await Click("Ranking");
        await WaitUntil(() => Sight.Texts.Contains("Ann") && Sight.Texts.Contains("Bob"));
        await Photograph("players");
        await Click(mate);
        await Click("View team");
        // The offer to leave shows that this is the player's own team, reached through the mate's
        // entry.
        await WaitFor("Leave");
        await Click("close");
        await Click("Teams");
        await WaitFor("2/50");
        Check(Sight.Shows(Name));
        await Photograph("teams");
        await Click("back");
        await ReachTitle();
    }
}
