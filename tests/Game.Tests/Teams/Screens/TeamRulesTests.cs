/*
 * Checks the rules beneath the team screens: the wait after leaving a team, valid names, the order
 * of members, the texts of timers, the countdown and the gauge. The first four call static
 * functions with plain values and need no scene. The countdown and the gauge move with game time,
 * so those tests let it run with Pass and then read the label or bar. The waiting rule and the
 * countdown also go through Preferences, where their times are stored as text.
 */
using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Game.Tests;

public sealed class TeamRulesTests : GameTest
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(86_399, false)]
    [InlineData(86_400, true)]
    [InlineData(-3600, true)] // the clock was put back
    public void Whoever_has_left_a_team_waits_a_day(int secondsSince, bool mayJoin)
    {
        // With no leaving date stored yet, joining is open; this has to be asked before the date
        // is set.
        Assert.True(CommonFunctions.IsAvailableJoin());
        CommonFunctions.SetDateUserJoin();
        Assert.Matches(@"^\d\d/\d\d/20\d\d \d\d:\d\d:\d\d$", Preferences.GetText(CommonFunctions.LeavingKey));
        Time.Set(Clock.UtcNow.AddSeconds(secondsSince));
        // A whole day is 86 400 seconds, and the border counts as over: 86 399 still refuses. A
        // date in the future, as after the clock was put back by an hour, does not lock the player
        // out.
        Assert.Equal(mayJoin, CommonFunctions.IsAvailableJoin());
    }

    [Theory]
    [InlineData("Ann", InputNamePopup.ValidateResult.OK)]
    [InlineData("shitake", InputNamePopup.ValidateResult.OK)]
    [InlineData("An", InputNamePopup.ValidateResult.TooShort)]
    [InlineData("   ", InputNamePopup.ValidateResult.TooShort)]
    [InlineData("\u00A0\u2003\u3000", InputNamePopup.ValidateResult.TooShort)] // blanks of other widths
    [InlineData("\u200B\u202E\u0007", InputNamePopup.ValidateResult.TooShort)]
    [InlineData("\u3164\u115F\u1160\uFFA0\u2800", InputNamePopup.ValidateResult.TooShort)]
    [InlineData("\u0301\u20E3\uFE0F", InputNamePopup.ValidateResult.TooShort)] // marks without a letter
    [InlineData("👩‍👩‍👧", InputNamePopup.ValidateResult.OK)]
    [InlineData("1️⃣", InputNamePopup.ValidateResult.OK)]
    [InlineData("علی‌رضا", InputNamePopup.ValidateResult.OK)]
    [InlineData("กำปั้น", InputNamePopup.ValidateResult.OK)]
    [InlineData("हिन्दी", InputNamePopup.ValidateResult.OK)]
    [InlineData("안녕SHIT!", InputNamePopup.ValidateResult.BadWord)]
    internal void A_name_has_three_letters_and_no_bad_word(string name, InputNamePopup.ValidateResult result) =>
        Assert.Equal(result, InputNamePopup.ValidateName(name));

    [Fact]
    public void Members_stand_by_level_and_then_by_help()
    {
        List<TeamMember> members =
            [new() { Level = 30, HelpCount = 9 }, new() { Level = 45, HelpCount = 2 }, new() { Level = 45, HelpCount = 7 }];
        members.Sort(TeamMemberExtension.Compare);
        // The help counts identify the members: both of level 45 come before level 30, and among
        // them 7 helps stand before 2. The 9 helps of the lower level do not lift it.
        Assert.Equal([7, 2, 9], members.Select(static member => member.HelpCount));
    }

    [Theory]
    [InlineData(TimerFormat.Default, 1, 2, 3, 4, "1D 02:03:04")]
    [InlineData(TimerFormat.Default, 0, 2, 3, 4, "02:03:04")]
    [InlineData(TimerFormat.Bundle, 2, 5, 3, 9, "2D 05h")]
    [InlineData(TimerFormat.Heart, 0, 0, 4, 5, "04:05")]
    [InlineData(TimerFormat.Heart, 0, 1, 4, 5, "01:04:05")]
    [InlineData(TimerFormat.Reward, 2, 0, 0, 0, "2 Days")]
    [InlineData(TimerFormat.Reward, 2, 5, 30, 0, "2d 5h ")]
    [InlineData(TimerFormat.Reward, 0, 5, 3, 0, "5h 03m")]
    [InlineData(TimerFormat.Reward, 0, 0, 0, 30, "")]
    internal void Time_left_is_written_in_its_form(
        TimerFormat format, int days, int hours, int minutes, int seconds, string text) =>
        Assert.Equal(text, LocalTimerManager.ToString(new(days, hours, minutes, seconds), format));

    [Fact]
    public void A_countdown_is_stored_runs_down_and_ends_once()
    {
        var (type, ends) = (TimerTypeImpl.TeamRequestHeartCooltime, 0);
        TimerManager.Instance.Initialize(new TimerDatasource());
        TimerManager.Instance.AddTimerSecond(type, 3);
        // The stored text is copied to a key the manager does not use, so TryGetTimer has to
        // rebuild the timer from the text alone.
        Preferences.Set("copy", Preferences.GetText("TIMER_KEY_6")!);
        Assert.StartsWith("{\"startTimeString\":\"20", Preferences.GetText("copy"));
        Assert.True(LocalTimerManager.TryGetTimer("copy", out var copy));
        Assert.InRange(copy.Span.TotalSeconds, 2, 3);

        var updater = new TimerTextUpdater(type);
        updater.OnTimerEnd += () => ends++;
        var label = new Label("", Fonts.Body) { updater };
        Scenes.Keep(new Canvas { label });
        Pass(1.5f);
        // At most 1.5 of the 3 seconds are left, and the label shows 1: a begun second is cut off,
        // not rounded up.
        Assert.Equal("00:00:01", label.Text);
        Pass(3);
        Assert.Equal(("Finished!", 1), (label.Text, ends));

        (label.Active, label.Active, ends) = (false, true, 0);
        // The tuple above assigns from left to right, so the count is zeroed after the label woke.
        // Only an end raised during these two seconds would show up in it.
        Pass(2);
        Assert.Equal(0, ends); // waking has told of it already
    }

    [Fact]
    public void A_gauge_counts_on_from_where_it_stands()
    {
        var gauge = new GaugeWithText();
        gauge.UpdateGauge(3, 5, instant: true);
        Assert.Equal(("3/5", 0.6f, false), (gauge.Text, gauge.Bar.Value, gauge.IsFull));
        gauge.UpdateGauge(0, 5, instant: false);
        gauge.UpdateGauge(5, 5, instant: false);
        Pass(0.15f);
        // The move towards 0 is replaced at once by one towards 5. Reading 4 after 0.15 seconds
        // shows that it set out from the 3 on display and did not jump to 0 first.
        Assert.Equal("4/5", gauge.Text);
        Pass(0.5f);
        Assert.True(gauge.IsFull);
        // A maximum of zero must not be divided by: the text falls back to 0/0 and the bar to 0,
        // although the value given is 2.
        gauge.UpdateGauge(2, 0, instant: true);
        Assert.Equal(("0/0", 0f), (gauge.Text, gauge.Bar.Value));
    }
}
