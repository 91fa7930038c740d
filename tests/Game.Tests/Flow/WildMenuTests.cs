namespace Cellora.Game.Tests;

/// <summary>A newcomer who clicks whatever he sees, faster than the screens change, in the whole game.</summary>
public sealed class WildMenuTests : GameTest
{
    /// <summary>For what takes no back key, or asks back.</summary>
    static readonly string[] waysOut = ["Leave", "OK", "Collect"];

    static bool IsAskedToQuit => PopupManager.CurrentPopup is Settings.ExitPopupHandler;

    [Theory]
    [InlineData(7, 20)]
    [InlineData(12, 25)]
    public void Nothing_fails_and_the_way_out_stays_open(int month, int day)
    {
        Time.Set(new DateTime(2027, month, day));
        Platform.IsTOSAgreed = true;
        StartWholeGame();
        var chance = new Random(month);
        for (var move = 0; move < 600; move++)
        {
            DoSomething(chance);
            for (var frames = chance.Next(4); frames >= 0; frames--)
                Step(0.1f);
        }

        for (var tries = 0; tries < 30 && !IsAskedToQuit; tries++)
        {
            if (Array.Find(waysOut, static text => Sight.Reach(text) is not null) is { } button)
                Click(button);
            else
                PressEscape();
            Pass(1.5f);
        }
        Assert.True(IsAskedToQuit);
    }

    void DoSomething(Random chance)
    {
        var buttons = Scenes.FindAll<Button>().FindAll(static button => button.Name != "Delete account");
        var roll = chance.Next(20);
        if (roll < 3 || IsAskedToQuit || buttons.Count == 0)
            PressEscape();
        else if (roll == 3)
            Screen.Resize(chance.Next(400, 1400), chance.Next(600, 1300));
        else
        {
            var button = buttons[chance.Next(buttons.Count)];
            Click(button.ToScreen(button.Rect.Center));
        }
    }
}
