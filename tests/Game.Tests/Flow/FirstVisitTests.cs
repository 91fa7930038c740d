using Cellora.Flow;

namespace Cellora.Game.Tests;

public sealed class FirstVisitTests : GameTest
{
    static bool IsAtTitle => SceneBridge.CurrentSceneName() == Director.TitlePage && PopupManager.CurrentPopup is null;

    [Fact]
    public void A_look_behind_every_button_leads_back_with_escape_and_logs_no_warning()
    {
        HearWarnings();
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
