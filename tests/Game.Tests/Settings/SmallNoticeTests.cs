/*
 * Covers the small popups: quitting, reviews, updates, the exchange of hints, the rotate mode and
 * the notice after a sync. Each test opens a popup from a sample or from the title page, answers
 * it with a click or the back key and then looks at the popup that is left and at the stored data.
 * Release answers in place of the store and the version list.
 */
using Cellora.Quests;
using Cellora.Services;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class SmallNoticeTests : GameTest
{
    static string? Popup => PopupManager.CurrentPopup?.GetName();

    [Theory]
    [InlineData("QuitQuestion")]
    [InlineData("UpdatedNotice")]
    [InlineData("NewVersion")]
    [InlineData("ReviewRequest")]
    [InlineData("ReviewThanks")]
    [InlineData("RotateModeOffer")]
    [InlineData("HintsExchanged")]
    public void The_back_key_closes_it_and_decides_nothing(string sample)
    {
        OpenSample(sample);
        Assert.NotNull(Popup);
        PressEscape();
        Pass(0.5f);
        // For each popup the back key means no decision: the popup is gone, the game still runs
        // and no review counts as given.
        Assert.Equal((null, true, false), (Popup, App.IsRunning, DataContainer.Data.tutorialdata.record.isOpendReview));
    }

    [Fact]
    public void Quit_ends_the_game()
    {
        OpenSample("QuitQuestion");
        Click("Quit");
        Assert.False(App.IsRunning);
    }

    [Theory]
    [InlineData("Rate it", true, "ReviewCompletePopup")]
    [InlineData("Write to us", false, null)]
    public void The_answer_to_the_review_request_is_stored(string answer, bool hasRated, string? next)
    {
        OpenSample("ReviewRequest");
        Click(answer);
        Pass(1);
        // Only rating the game completes the quest. Writing a mail is stored under its own flag
        // and leaves the quest open.
        Assert.Equal(hasRated, QuestBook.OfKind(QuestMethod.FiveStar).First().record.isClear);
        var seen = DataContainer.Data.tutorialdata;
        // The record is loaded again, so the flags compared below come from storage and not from
        // memory.
        seen.LoadContext();
        Assert.Equal((hasRated, !hasRated, next), (seen.record.isOpendReview, seen.record.isOpendReviewMail, Popup));
    }

    [Fact]
    public void After_a_sync_the_title_page_is_entered_anew()
    {
        OpenSample("Title");
        var entries = 0;
        // The counter is attached once the title page is open, so it counts only the entry that
        // follows the sync.
        GameSceneEvent.OnDidEnter += () => entries++;
        PopupManager.Show("DataSyncSuccessPopup");
        Click("OK");
        StepUntil(() => entries == 1);
        Assert.Equal(Flow.Director.TitlePage, SceneBridge.CurrentSceneName());
    }

    [Theory]
    [InlineData("Title", "Rate", "nowhere to rate it")]
    [InlineData("ReviewRequest", "Rate it", "nowhere to rate it")]
    [InlineData("NewVersion", "Update now", "Look for new versions")]
    public void Without_a_store_page_the_player_is_told_so(string sample, string button, string words)
    {
        OpenSample(sample);
        Click(button);
        // The sentence for the player takes the place of a store page, so a click on the button is
        // never left without an answer.
        StepUntil(() => Sight.Shows(words));
    }

    /// <summary>Six hints are offered; some of them may be gone before the coins have landed.</summary>
    [Theory]
    [InlineData(0, 140)]
    [InlineData(4, 50)]
    [InlineData(6, 0)]
    public void Hints_are_exchanged_once_and_only_those_that_are_there(int lostMeanwhile, int coins)
    {
        OpenSample("HintExchange");
        var before = Wallet.GetItemCount(ItemIds.Coin);
        PressEscape();
        // The second press comes while the first exchange is still running and must not start
        // another one.
        PressEscape();
        // The hints are taken away after the exchange has begun but before the coins land, so the
        // number has to be settled at the end and not when the popup closes.
        Wallet.Use(ItemIds.Hint, lostMeanwhile, "test");
        Wallet.Save();
        Pass(3);

        // The wallet is loaded again, so the amounts are those that were saved.
        Wallet.Current!.Load();
        Assert.Equal((0, before + coins), (Wallet.GetItemCount(ItemIds.Hint), Wallet.GetItemCount(ItemIds.Coin)));
        Assert.True(Sight.Shows(FormattableString.Invariant($"You got \"{coins}\" coins")));
    }

    [Theory]
    [InlineData(UpdatePriority.StronglyRecommended, null)]
    [InlineData(UpdatePriority.MustImmediately, "StoreUpdatePopup")]
    internal void Only_an_update_that_is_a_must_blocks_the_game(UpdatePriority priority, string? left)
    {
        this.StartForTitle();
        PlatformContext.ConfigurationTable.store_address = "https://store.test/game";
        var release = new Release(new() { version = "99.0.0", versionCode = 990000, priority = (int)priority });
        (StoreUpdateChecker.StoreVersionGetter, StoreUpdateChecker.VersionSuggestionsGetter) = (release, release);
        // The check has to be finished before the title page opens, because that page shows the
        // popup from its result.
        Finish(StoreUpdateChecker.InitializeAsync());
        this.OpenTitle();
        StepUntil(static () => Popup == "StoreUpdatePopup" && !PopupManager.IsChanging);
        // A recommended update can be closed, while one that is a must offers no such button.
        Assert.Equal(left is null, Sight.Reach("close") is not null);

        Click("Update now");
        // After the click on the update the recommended notice may go, but the one that is a must
        // stays, even against the back key.
        PressEscape();
        Pass(0.5f);
        Assert.Equal(left, Popup);
    }

    [Fact]
    public void The_rotate_mode_tells_its_missing_stars_and_can_be_bought()
    {
        this.StartOutOfSeason();
        MenuSamples.Progress("Novice", 20);
        var answer = PopupManager.ShowAsync("RotateUnLockPackagePopup");
        Pass(0.5f);
        Assert.Contains("100", Sight.Texts);
        Click("buy");
        Click("Take it");
        // The popup answers yes only for a purchase, and the item must then be in the wallet.
        Assert.Equal((true, true), (Finish(answer), Wallet.GetItemCount(ItemIds.RotateMode) != 0));
    }

    sealed class Release(VersionSuggestion suggestion) : IStoreVersionGetter, IVersionSuggestionsGetter
    {
        /// <summary>
        /// Both interfaces have a Get with the same parameter and differ only in the result, so one
        /// has to be implemented explicitly. The store offers just the version that the suggestion
        /// aims at, so the two always match.
        /// </summary>
        Task<R7NVersion> IStoreVersionGetter.Get(CancellationToken token) => Task.FromResult(suggestion.TargetVersion);

        public Task<IReadOnlyList<VersionSuggestion>> Get(CancellationToken token) =>
            Task.FromResult<IReadOnlyList<VersionSuggestion>>([suggestion]);
    }
}
