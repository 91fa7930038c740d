/*
 * Tests how scenes replace each other: opened at once, opened beside another, or loaded over
 * several frames. Scenes are built from named Templates, and the tests look at which objects are
 * still alive, which scene is current and what was logged. A scene that is unknown or fails to
 * build must leave the present one untouched.
 */
namespace Cellora.Engine.Tests;

public class ScenesTests : EngineTest
{
    readonly List<string> log = [];

    [Fact]
    public void Only_persistent_objects_survive_another_scene()
    {
        Templates.Add("menu", () => new SceneObject());
        var passing = Scenes.Add(new SceneObject());
        var kept = Scenes.Keep(new SceneObject());

        Scenes.Open("menu");
        Assert.False(IsAlive(passing));
        Assert.True(kept.ActiveInTree);
        Assert.NotNull(Scenes.At("/menu"));
    }

    [Fact]
    public void A_scene_opened_beside_another_takes_over_when_that_one_closes()
    {
        var first = Scenes.Current;
        Templates.Add("play", static () => new SceneObject());
        var play = Scenes.OpenBeside("play");
        // Opening beside does not change the current scene; only closing the first one hands over
        // to the second, which then takes what is added.
        Assert.Equal(first, Scenes.Current);
        Scenes.Close(first);
        Assert.Equal(play, Scenes.Current);
        Assert.True(Scenes.Add(new SceneObject()).ActiveInTree);
    }

    [Fact]
    public void A_scene_that_cannot_be_built_leaves_the_old_one_and_says_why()
    {
        Templates.Add("broken", static () => throw new InvalidOperationException("on purpose"));
        Log.ToConsole = false;
        Log.Written += (_, line) => log.Add(line);
        var old = Scenes.Add(new SceneObject());
        // Load does not throw here: the template runs during the following steps, and its
        // exception ends up as a single line in the log.
        Scenes.Load("broken");
        Step(3);
        Assert.True(IsAlive(old));
        Assert.Contains("on purpose", Assert.Single(log));
    }

    [Fact]
    public void A_scene_is_prepared_while_the_old_one_goes_on()
    {
        Templates.Add("play", () => new SceneObject { new Recorder("play", log) });
        var old = Scenes.Add(new SceneObject());
        var load = Scenes.Load("play");
        // Holds the finished scene back. Progress then stops at 0.9, and the empty log shows that
        // no hook of the new scene has run while the old one is still alive.
        load.MayStart = false;
        Assert.Equal(0, load.Progress);

        Step(3);
        Assert.Equal(0.9f, load.Progress);
        Assert.True(IsAlive(old));
        Assert.Empty(log);

        load.MayStart = true;
        // A single step makes the exchange and takes the new scene through to its first frame.
        Step();
        Assert.Equal(1, load.Progress);
        Assert.False(IsAlive(old));
        Assert.Equal(["play created", "play enabled", "play started", "play frame"], log);
    }

    [Fact]
    public void A_name_that_is_unknown_or_taken_is_refused_and_nothing_is_lost()
    {
        var old = Scenes.Add(new SceneObject());
        // The misspelt name is refused before the old scene is closed, and the message quotes it
        // so that the typing error can be found.
        Assert.Contains("'plya'", Assert.Throws<ArgumentException>(() => Scenes.Open("plya")).Message);
        Assert.True(IsAlive(old));

        Templates.Add("play", static () => new Canvas());
        // The two types tell which template is in force: a refused Add keeps the Canvas, and
        // Replace must also reach Look, which has already handed out an instance of the first one.
        Assert.Throws<ArgumentException>(() => Templates.Add("play", static () => new Button()));
        Assert.IsType<Canvas>(Templates.Look("play"));
        Templates.Replace("play", static () => new Button());
        Assert.IsType<Button>(Templates.Look("play"));
    }
}
