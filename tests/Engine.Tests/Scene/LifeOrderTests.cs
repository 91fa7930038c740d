/*
 * Runs random actions on random objects, many of them from inside hooks, and checks that each
 * component still gets its hooks in a valid order. Act does one action; the hooks it sets off
 * reach Actor.Note, which may call Act again, down to a fixed depth. Each Actor judges its own
 * hooks by its flags and keeps a story of them, which is printed when a tree fails.
 */
namespace Cellora.Engine.Tests;

/// <summary>Hooks that activate, move and destroy whatever they find, themselves included, as screens do when they open each other.</summary>
public class LifeOrderTests : EngineTest
{
    const int Trees = 500;
    /// <summary>
    /// Bounds the recursion from Act through hooks back into Act, which could otherwise go on
    /// without end.
    /// </summary>
    const int MostNested = 6;

    readonly List<Actor> actors = [];
    Random random = new(0);
    int nested;

    [Fact]
    public void Whatever_hooks_do_to_each_other_every_component_lives_in_order()
    {
        for (var tree = 0; tree < Trees; tree++)
        {
            // Seeded with the number of the tree, so the number in a failure message is enough to
            // repeat that run.
            random = new(tree);
            for (var i = 0; i < 15; i++)
            {
                Act();
                Step(random.Next(2));
            }
            // Act returns at once at this depth, so the two steps can finish pending starts and
            // destructions without new disorder. Only then do the flags have to match the final
            // state.
            nested = MostNested; // from now on they only listen
            Step(2);
            nested = 0;

            foreach (var actor in actors)
                Assert.True(actor.IsAsItShould, $"tree {tree}: {actor.Story}");
            Scenes.Close(Scenes.Current);
            actors.Clear();
        }
    }

    void Act()
    {
        if (nested == MostNested)
            return;
        nested++;
        var (some, other) = (Pick(), Pick());
        // Draws 0 to 7. A 7, and also a 5 or 6 whose condition fails, falls through to the default
        // and adds a new tree.
        switch (random.Next(8))
        {
            case 0: some.Active = !some.Active; break;
            case 1: some.Destroy(); break;
            case 2: some.DestroyNow(); break;
            case 3: some.FindComponent<Actor>()?.Destroy(); break;
            case 4: some.Components.OfType<Actor>().ToList().ForEach(static actor => actor.Enabled = !actor.Enabled); break;
            // Attaching an object to itself or to something below it would close a circle.
            case 5 when !Contains(some, other): some.AttachTo(other); break;
            case 6 when IsAlive(some): some.Add(NewActor()); break;
            // Two out of three new trees are active. Each has one actor at the top and two in a
            // child, so order between levels is tried as well.
            default: Scenes.Add(new SceneObject { Active = random.Next(3) > 0, With = { NewActor(), new SceneObject { NewActor(), NewActor() } } }); break;
        }
        nested--;
    }

    /// <summary>
    /// An actor may have lost its owner. A fresh, unattached object then takes its place, so Act
    /// needs no null checks.
    /// </summary>
    SceneObject Pick() => actors.Count == 0 ? new() : actors[random.Next(actors.Count)].Owner ?? new();

    static bool Contains(SceneObject top, SceneObject item) => item == top || item.Parent is { } above && Contains(top, above);

    Actor NewActor()
    {
        // About one hook in five acts, so most chains end before the depth limit does it.
        var actor = new Actor(() => { if (random.Next(5) == 0) Act(); });
        actors.Add(actor);
        return actor;
    }

    sealed class Actor(Action act) : Component
    {
        bool isCreated, isEnabled, isStarted, isGone, isWrong;

        public string Story { get; private set; } = "";

        /// <summary>
        /// Read once things are quiet. A component that was destroyed before it was ever created
        /// must not have had its destroyed hook, hence the isCreated at the end.
        /// </summary>
        public bool IsAsItShould => !isWrong && isEnabled == (IsActive && !IsDestroyed) && isGone == (IsDestroyed && isCreated);

        /// <summary>
        /// Arguments are evaluated from left to right: the check sees the old flag, then the
        /// assignment sets the new one, and only then does Note run. Hooks that are nested inside
        /// act() therefore already meet the new state.
        /// </summary>
        protected internal override void OnCreated() => Note("created", !isCreated && !isGone, isCreated = true);

        protected internal override void OnEnabled() => Note("enabled", isCreated && !isEnabled && !isGone, isEnabled = true);

        protected internal override void OnStarted() => Note("started", isEnabled && !isStarted, isStarted = true);

        protected internal override void OnFrame() => Note("frame", isEnabled && isStarted && !IsDestroyed);

        protected internal override void OnLate() => Note("late", isEnabled && isStarted && !IsDestroyed);

        protected internal override void OnDisabled() => Note("disabled", isEnabled && !isGone, isEnabled = false);

        protected internal override void OnDestroyed() => Note("destroyed", isCreated && !isEnabled && !isGone, isGone = true);

        /// <param name="hook">Its name.</param>
        /// <param name="isRight">Whether this is its turn, before <paramref name="_"/> writes down that it came.</param>
        void Note(string hook, bool isRight, bool _ = false)
        {
            Story += $" {hook}";
            // Once wrong, an actor stays wrong, even if its later hooks are in order.
            isWrong |= !isRight;
            act();
        }
    }
}
