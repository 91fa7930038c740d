using Cellora.Flow;

namespace Cellora.Game.Tests;

public sealed class FirstVisitTests : GameTest
{
    const string LogVariable = "CELLORA_LOG";

    readonly string? levelBefore = Environment.GetEnvironmentVariable(LogVariable);

    static bool IsAtTitle => SceneBridge.CurrentSceneName() == Director.TitlePage && PopupManager.CurrentPopup is null;

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable(LogVariable, levelBefore);
        base.Dispose();
    }

    [Fact]
    public void A_look_behind_every_button_leads_back_with_escape_and_logs_no_warning()
    {
        Environment.SetEnvironmentVariable(LogVariable, "Warning"); // or the game's own loggers stay silent
        Time.Set(new DateTime(2027, 6, 1));
        StartServer();
        StartWholeGame();
        Click("OK");
        Click("Skip");
        foreach (var button in (string[])["icon_quest", "Play", "Daily", "Rotate", "Shop", "Team", "Ranking", "Settings"])
        {
            EscapeToTitle();
            Click(button);
            StepUntil(static () => !IsAtTitle);
        }
        EscapeToTitle();
        Assert.Empty(Warnings);
    }

    [Fact]
    public void The_first_rows_of_the_ranking_come_without_a_warning()
    {
        OpenSample("Ranking");
        Assert.Empty(Warnings);
    }

    void EscapeToTitle()
    {
        Pass(1.5f);
        for (var presses = 0; presses < 3 && !IsAtTitle; presses++)
        {
            PressEscape();
            Pass(1.5f);
        }
        Assert.True(IsAtTitle, Sight.Describe());
    }
}
