using Cellora.Quests;

namespace Cellora.Game.Tests;

public sealed class TitleDriftTests : GameTest
{
    static Element Drift => Scenes.FindAll<CanvasBubbles>().Select(static bubbles => (Element)bubbles.Owner).Single();

    static IEnumerable<Image> Cells => Drift.Children.OfType<Image>();

    [Fact]
    public void Cells_drift_up_behind_the_title_page_while_somebody_looks_at_it()
    {
        OpenSample("Title");
        var drift = Drift;
        Assert.InRange(Cells.Count(), 5, 8);
        Assert.True(IsMoving());

        Focus(false);
        Assert.False(IsMoving());
        Focus(true);
        Assert.True(IsMoving());

        Click("Settings");
        Pass(1);
        Assert.False(IsMoving());
        Click("Background animation");
        PressEscape();
        Pass(1);
        Assert.False(drift.Active);

        BgAnimationOption.IsOn = true;
        Assert.True(IsMoving());
        Device.PrefersLessMotion = true;
        Pass(0.1f);
        Assert.All(Cells, static cell => Assert.Equal(0, cell.Alpha));
    }

    [Fact]
    public void In_a_season_its_motif_drifts_until_the_theme_is_switched_off()
    {
        OpenSample("TitleAtHalloween");
        Assert.All(Cells, static cell => Assert.Equal("season_halloween", cell.Picture));
        SeasonEventManager.Instance.ToggleEvent(isOn: false, shouldRefresh: false);
        Pass(0.1f);
        Assert.All(Cells, static cell => Assert.Equal("cell_outline", cell.Picture));
    }

    bool IsMoving()
    {
        Assert.All(Cells, static cell => Assert.InRange(cell.Alpha, 0, 0.1f));
        var before = Cells.Sum(static cell => cell.Y);
        Pass(0.2f);
        return Cells.Sum(static cell => cell.Y) != before;
    }
}
