/*
 * Checks how the scene follows the running season: switchers and prefab holders, the bursts of
 * falling cells, the list of quests, offers and the countdown. Tests build small scenes, start a
 * season by setting the date, and then step frames or apply the event before they look at what is
 * active. The season manager is shared, so a toggled theme or a marked purchase reaches the
 * objects that already stand in the scene.
 */
using System.Numerics;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public sealed class SeasonLookTests : GameTest
{
    public SeasonLookTests() => StartSetups();

    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    /// <summary>
    /// The three looks are those after the season's start, after the theme is switched off and
    /// after the purchase. A switcher that heeds the toggle is back at its default by the second;
    /// one that ignores it gives way only to the purchase, and only if told to hide.
    /// </summary>
    [Theory]
    [InlineData(false, false, "fir lights", "usual", "usual")]
    [InlineData(true, false, "fir lights", "fir lights", "fir lights")]
    [InlineData(true, true, "fir lights", "fir lights", "usual")]
    public void A_switcher_follows_theme_and_purchases(bool ignoresToggle, bool hidesIfBought, params string[] looks)
    {
        Templates.Add("lights", () => new SceneObject());
        var (usual, fir, egg) = (new SceneObject("usual"), new SceneObject("fir"), new SceneObject("egg"));
        // Two states match the same season and are shown together. Blanks and letter case count
        // neither in a keyword nor around a prefab path, so "CHRIST mas" and " lights " both work.
        var switcher = new SeasonStateSwitcher
        {
            ignoreThemeToggle = ignoresToggle, hideIfAllPurchased = hidesIfBought, Default = { TargetObject = usual },
            SeasonStates =
            [
                new() { SeasonKeyword = "easter", TargetObject = egg },
                new() { SeasonKeyword = "CHRIST mas", TargetObject = fir },
                new() { SeasonKeyword = "christmas", ResourcePrefabPath = " lights " },
            ],
        };
        var root = Scenes.Add(new SceneObject { usual, fir, egg, switcher });
        Assert.Equal("usual", Shown());

        this.StartSeason(12, 24);
        Assert.Equal(looks[0], Shown());
        Seasons.ToggleEvent(isOn: false, shouldRefresh: false);
        Assert.Equal(looks[1], Shown());
        SeasonIAPPurchases.MarkPurchased("xmaspack");
        // Applied again so that the switcher takes the purchase into account.
        Seasons.ApplyEvent();
        Assert.Equal(looks[2], Shown());

        // Joins the names of the active children in their order, so the prefab, added last, comes
        // after the fir.
        string Shown() => string.Join(' ', root.Children.Where(look => look.Active).Select(look => look.Name));
    }

    [Fact]
    public void The_list_of_quests_wears_the_season_only_while_its_theme_is_on()
    {
        OpenSample("QuestsAtHalloween");
        var night = Corner();

        Seasons.ToggleEvent(isOn: false, shouldRefresh: false);
        Assert.NotEqual(night, Corner());
        Seasons.ToggleEvent(isOn: true, shouldRefresh: false);
        Assert.Equal(night, Corner());

        // Draws a frame after the toggle, then reads one pixel at the edge, which is enough to
        // tell the two looks apart.
        Color Corner()
        {
            Step();
            using var photo = Photo.Take();
            return photo[0, photo.Height - 1];
        }
    }

    [Fact]
    public void An_old_look_takes_only_its_own_popup_with_it()
    {
        Templates.Add("offer", () => new SceneObject { new InstantMessagePopupHandler().Build("Offer") });
        this.StartSeason(12, 24);
        // Both looks bring a popup named "Offer", and the later one holds the registration.
        var (older, newer) = (Look(), Look());

        // Removing the older look must leave the name with the newer popup, though both use the
        // same one.
        older.DestroyNow();
        Assert.Same(newer.FindBelow<PopupHandler>(), PopupManager.Registered("Offer"));
        newer.DestroyNow();
        Assert.False(PopupManager.Contains("Offer"));

        static SceneObject Look() => Scenes.Add(new SceneObject
        {
            new SeasonStateSwitcher { SeasonStates = [new() { SeasonKeyword = "christmas", ResourcePrefabPath = "offer" }] },
        });
    }

    [Fact]
    public void A_holder_swaps_what_it_can_and_lets_rows_take_turns()
    {
        // Entries are chosen by the GUID of the running season, so the one for "another" must not
        // switch the label off.
        var season = this.StartSeason(12, 24).CurrentEvent!.GUID;
        var (label, left) = (new Label("Hello", Fonts.Body), new SceneObject());
        var holder = new PrefabHolder
        {
            Hierarchy =
            [
                new(season)
                {
                    ActivationType = PrefabHolder.EActivationType.ODD_STEP,
                    Info = { Self = left, TypeEnum = ResourceInfo.EResourceType.MATERIAL },
                },
                new(season) { Info = { Self = label, TypeEnum = ResourceInfo.EResourceType.TEXT, Content = "Ho ho" } },
                new("another") { Info = { Self = label, ActiveSelf = false } },
            ],
        };
        Scenes.Add(new Canvas { label, left, holder });
        // The entry gives a text but no font, so the label keeps the font it had.
        Assert.Equal(("Ho ho", Fonts.Body, true), (label.Text, label.Font, label.Active));

        // Passed by reference, so the turn is carried from one call to the next: on, off, on.
        var isOn = true;
        foreach (var isLeft in (bool[])[true, false, true])
        {
            holder.ApplyActivationType(ref isOn);
            Assert.Equal(isLeft, left.Active);
        }
    }

    [Fact]
    public void A_cell_looks_for_its_burst_again_when_a_season_has_changed_it()
    {
        this.StartSeason(12, 24);
        var (cell, burst) = (Widget.Create<BoxWidgetHandler>()!, new Particles());
        var holder = new PrefabHolder { ApplyCallback = static () => { } };
        // The holder sits on the cell's own object, which is how its Apply reaches the cell.
        cell.Owner.Add(holder);
        cell.clearEffectParents = [new SceneObject { burst }];
        Scenes.Add(cell.Owner).Add(cell.clearEffectParents[0]);
        Step();
        // Stepping alone leaves the new burst running; it takes Apply to make the cell find it and
        // switch it off.
        Assert.True(burst.Active);

        holder.Apply();
        Assert.False(burst.Active); // it waits for the cell's fall
    }

    [Fact]
    public void A_falling_cell_bursts_again_only_until_it_has_landed()
    {
        this.StartSeason(12, 24);
        // One burst is over after half a second, so one that still plays after a full second must
        // have been started again.
        var (cell, burst) = (Widget.Create<BoxWidgetHandler>()!, new Particles { Duration = 0, Life = 0.5f });
        cell.clearEffectParents = [new SceneObject { burst }];
        Scenes.Add(cell.Owner).Add(cell.clearEffectParents[0]);
        cell.FindTarget();
        var start = burst.WorldPosition;

        cell.BeginFallAway();
        Pass(1);
        Assert.True(burst.IsPlaying);
        Pass(2);
        Assert.False(burst.IsPlaying);
        Assert.Equal(0, Vector3.Distance(start, burst.WorldPosition), 0.1f); // it has not fallen with the cell
    }

    [Fact]
    public void What_belongs_to_an_offer_hides_once_it_is_bought()
    {
        this.StartSeason(12, 24);
        var advert = Scenes.Add(new SceneObject { new IAPConditionObjectCtrl() });
        // The offer's state is looked at in a frame, hence a step before each check.
        Step();
        Assert.True(advert.Active);

        SeasonIAPPurchases.MarkPurchased("xmaspack");
        Step();
        Assert.False(advert.Active);
    }

    [Fact]
    public void The_countdown_runs_over_new_year_and_ends_once()
    {
        // The season ends on January 5 at 23:59:59. From half a second into January 3 that leaves
        // 71:59:58.5, shown as hours because it is less than three days; a minute earlier it is
        // still "3 Days".
        this.StartSeason(12, 31, 2026);
        var (label, ends) = (new Label("", Fonts.Body), 0);
        Scenes.Add(new Canvas { label, new CustomDDayViewer(label) { TimerEndCallback = () => ends++ } });
        Assert.Equal("5 Days", label.Text);

        Assert.Equal(["3 Days", "71:59:58", "00:00:00", "00:00:00"], [At(2, 23, 59), At(3, 0, 0), At(6, 0, 0), At(7, 0, 0)]);
        // Two of the steps lie past the end, but the callback runs only for the first.
        Assert.Equal(1, ends);

        string At(int day, int hour, int minute)
        {
            Time.Set(new(2027, 1, day, hour, minute, 0, 500, TimeSpan.Zero));
            Step();
            return label.Text;
        }
    }
}
