/*
 * Starts the game with its own setups and checks what stands at two moments: before the first
 * frame, when the links must be answered, and after it, when the platform comes up and both logs
 * work.
 */
using System.Reflection;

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

        // The platform waits for this consent, so its start can be told from that of the first
        // scene.
        Platform.IsTOSAgreed = true;
        StepUntil(() => Platform.IsInitialized);
        Assert.NotNull(Scenes.Find<R7NTime>());
        Assert.DoesNotContain(Warnings, static text => text.Contains("No template"));

        // Announced before the error is logged, which would otherwise count against the test.
        ExpectError("no such level");
        R7NLogger.LogError("no such level");
        WaitInRealTime(() => Directory.GetFiles(Device.DataFolder, "crash*")
            .Any(file => File.ReadAllText(file).Contains("no such level")));

        var allowed = new List<string>();
        Debugger.OnSendAllowedLog += (_, text) => allowed.Add(text);
        Debugger.Warning("the older log has a gate of its own");
        Assert.Contains("the older log has a gate of its own", allowed);
    }

    [Fact]
    public void Somebody_answers_on_every_link_before_the_first_frame()
    {
        StartWholeGame();
        // A closed generic type keeps the name of its open one, so comparing names finds a Link of
        // whatever type argument. The value is then read by reflection, as the argument differs
        // from field to field.
        var links = typeof(CelloraGame).Assembly.GetTypes()
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(static field => field.FieldType.Name == typeof(Link<>).Name).ToList();
        Assert.NotEmpty(links);
        Assert.All(links, static link =>
            Assert.NotNull(link.FieldType.GetProperty(nameof(Link<>.Other))!.GetValue(link.GetValue(null))));
        Assert.DoesNotContain(Warnings, static text => text.Contains("Nobody answers"));
    }
}
