namespace Cellora.Game.Tests;

public sealed class WholeGameTests : GameTest
{
    [Fact]
    public void The_game_shows_its_first_scene_and_then_starts_the_platform()
    {
        StartWholeGame();
        Step();
        Assert.NotEmpty(Scenes.FindAll<Graphic>());
        Assert.NotEmpty(DataContainer.Data.packages);
        Assert.False(Platform.IsInitialized); // it must not hold up the first picture

        Platform.IsTOSAgreed = true;
        StepUntil(() => Platform.IsInitialized);
        Assert.NotNull(Scenes.Find<R7NTime>());
        Assert.NotNull(IDeviceFacts.Link.Other);
        Assert.DoesNotContain(Warnings, static text => text.Contains("No template"));

        ExpectError("no such level");
        R7NLogger.LogError("no such level");
        WaitInRealTime(() => Directory.GetFiles(Device.DataFolder, "crash*")
            .Any(file => File.ReadAllText(file).Contains("no such level")));
    }
}
