/*
 * Plays two accounts against a test server, where one game takes over the account of another by a
 * link code. The account left behind must leave the ranking; if that request fails, it is kept in
 * LeftAccounts and tried again at the next login or when the ranking opens. `Elsewhere` and
 * `Server` act beside the game, so the ranking is read without its caches.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Leaderboard;

namespace Cellora.Game.Tests;

/// <summary>A player whose second game takes over the account of the first stands in the ranking once.</summary>
public sealed class FormerRankTests : CloudTest
{
    const string Leave = "/board/players/leave";

    public FormerRankTests() => Begin();

    string[] Ranked =>
        [.. Elsewhere.Post("/board/players/list", new { }).Json["global"]!.AsArray().Select(static row => $"{row!["userId"]}")];

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void The_account_that_a_game_leaves_loses_its_rank_at_once_or_at_the_next_start(bool isHeard, bool isDeletedMeanwhile)
    {
        // Taken before the code is entered, because the user id of the game is a different one
        // afterwards.
        var (own, ownId, other) = (Elsewhere, TaloranHelper.UserId!, Server.NewPlayer());
        UploadOtherCopy(other);
        Rank();
        Chooser.Choice = ResolveDataConflictResult.SelectServer;
        if (!isHeard)
            Web.Refuse(Leave);
        EnterCode(LinkCode(other));
        Rank();
        // A refused farewell leaves both accounts ranked, the one taken over first.
        Assert.Equal(isHeard ? [other.UserId] : [other.UserId, ownId], Ranked);

        Web.ForgetRules();
        // An account that is already gone must not keep its farewell waiting for ever: the list
        // has to be empty in this case too.
        if (isDeletedMeanwhile)
            own.Post("/account/DeleteId");
        // Together with the manual login this stands for the next start.
        TaloranHelper.CurrentState = LoginState.Disconnected;
        Finish(TaloranHelper.ManualInitAsync());
        Pass(0.1f);
        Assert.Equal([other.UserId], Ranked);
        Assert.Equal((true, 0), (TaloranHelper.IsReady, TaloranHelper.LeftAccounts.Count));
    }

    [Fact]
    public void A_farewell_without_an_answer_is_said_again_when_the_ranking_is_opened_and_never_twice_at_once()
    {
        var former = Server.NewPlayer();
        TaloranHelper.LeftAccounts = new() { [former.UserId] = former.Token };
        Web.KeepSilent(Leave);
        OpenRanking();
        // The second opening meets a farewell that is still unanswered and must not send another.
        OpenRanking();
        var silent = Assert.Single(Web.SentTo(Leave));

        silent.Fail("Connection reset");
        Pass(0.1f);
        Assert.Single(TaloranHelper.LeftAccounts);
        Web.ForgetRules();
        OpenRanking();
        Assert.Empty(TaloranHelper.LeftAccounts);
    }

    [Fact]
    public void Whoever_keeps_their_own_account_keeps_its_rank()
    {
        var other = Server.NewPlayer();
        UploadOtherCopy(other);
        Rank();
        Chooser.Choice = ResolveDataConflictResult.SelectClient;

        EnterCode(LinkCode(other));

        Assert.Equal([TaloranHelper.UserId], Ranked);
        Assert.Empty(Web.SentTo(Leave));
    }

    void OpenRanking()
    {
        // Goes to the title page first, so that each call enters the ranking anew, even if it is
        // already open.
        SceneBridge.ChangeTo(Flow.Director.TitlePage);
        StepUntil(static () => SceneBridge.CurrentSceneName() == Flow.Director.TitlePage && !SceneBridge.IsChanging);
        SceneBridge.ChangeTo(SocialSceneHandler.PageName, SocialSceneHandler.Param.BILLBOARD);
        Pass(2);
    }

    void Rank()
    {
        LeaderboardDataHelper.UploadPlayerData(DataContainer.Data.StarCount(), 0);
        Pass(0.1f);
    }
}
