/*
 * Tests the searches through a tree and the lookup of templates. One interface is carried by both
 * a component and a scene object, so a single search has to find both kinds, in depth-first order.
 * The trees mix active, inactive and destroyed objects to show which of them each search passes
 * over.
 */
namespace Cellora.Engine.Tests;

public class SearchTests : EngineTest
{
    interface IMarked;

    sealed class Mark(string name) : Component, IMarked
    {
        public override string ToString() => name;
    }

    sealed class Flag(string name) : SceneObject(name), IMarked;

    [Fact]
    public void A_search_looks_at_objects_and_components_depth_first_and_past_what_is_gone()
    {
        var inner = new SceneObject("inner") { new Mark("deep") };
        var gone = new Flag("gone");
        var hidden = new SceneObject("hidden") { Active = false, With = { new Mark("asleep") } };
        var root = Scenes.Add(new SceneObject("root") { gone, new SceneObject("outer") { inner }, hidden, new Flag("last") });
        // No Step follows, so the object still hangs in the tree and the searches themselves must
        // pass it over.
        gone.Destroy();

        // Searching below an object includes what is inactive unless told otherwise, while the
        // search through the scenes leaves "asleep" out.
        Assert.Equal(["deep", "asleep", "Flag 'last'"], root.FindAllBelow<IMarked>().Select(static found => found.ToString()));
        Assert.Equal(["deep", "Flag 'last'"], Scenes.FindAll<IMarked>().Select(static found => found.ToString()));
        Assert.Equal("asleep", hidden.FindBelow<IMarked>()?.ToString());
        Assert.Null(hidden.FindBelow<IMarked>(inactive: false));

        // Child follows a path from level to level; Descendant finds a bare name at any depth.
        Assert.Same(inner, root.Child("outer/inner"));
        Assert.Same(inner, root.Descendant("inner"));
        Assert.Null(root.Child("gone"));
        Assert.Null(inner.FindAbove<IMarked>()); // its own doesn't count
        root.Add(new Mark("top"));
        Assert.Equal("top", inner.FindAbove<IMarked>()?.ToString());
    }

    [Fact]
    public void A_template_makes_fresh_copies_and_can_be_looked_at_without_one()
    {
        var log = new List<string>();
        Templates.Add("popups/Gift", () => new SceneObject { new Recorder("gift", log) });
        var copy = Templates.Make("popups/Gift")!;
        // The copy is named after the last part of its path.
        Assert.Equal("Gift", copy.Name);
        Assert.NotSame(copy, Templates.Make("popups/Gift"));
        // Look hands out the same instance again, Make a new one. The empty log shows that neither
        // runs hooks.
        Assert.Same(Templates.Look("popups/Gift"), Templates.Look("popups/Gift"));
        Assert.Empty(log);

        Log.ToConsole = false;
        Log.Written += (_, line) => log.Add(line);
        Assert.Null(Templates.Make("popups/Gitf"));
        Assert.Null(Templates.Look("popups/Gitf"));
        // Two failed lookups of the same name leave one line in the log.
        Assert.Single(log);
    }
}
