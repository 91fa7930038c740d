namespace Cellora.Game.Tests;

public sealed class ClearFlowTests : PlayTest
{
    [Fact]
    public void A_cleared_level_leads_to_the_next_one()
    {
        this.OpenLevel("Novice", 3);
        ClearUntil("ClearPopup");
        Click("Next");
        StepUntil(() => Page.IsPlayerAtBoard);

        Assert.Contains("Level - 5", Sight.Texts);
        Assert.Equal(0, Board.RestCount());
    }
}
