/*
 * Checks SingletonComponent by way of Sample: Instance takes the component found in the scene,
 * keeps it when that scene closes, and makes an object of its own when there is none. Inits counts
 * how often Init ran.
 */
namespace Cellora.Game.Tests;

public sealed class SingletonTests : GameTest
{
    [Fact]
    public void The_component_of_the_scene_is_taken_and_outlives_it()
    {
        ExpectError("Destory for SingletonComponent");
        var first = new Sample();
        Scenes.Add(new SceneObject("A") { first });
        Scenes.Close(Scenes.Current);
        Assert.Same(first, Sample.Instance);

        var second = new Sample();
        Scenes.Add(new SceneObject("B") { second });
        Assert.Same(first, Sample.Instance);
        // The second component was destroyed without running Init, since the first already held
        // the place.
        Assert.Equal((1, 0), (first.Inits, second.Inits));
        Assert.False(IsAlive(second));
        Assert.Equal((true, false), (first.IsValid(), second.IsValid()));
    }

    [Fact]
    public void A_missing_one_is_made_and_replaced_when_it_is_gone()
    {
        var made = Sample.Instance;
        Assert.Equal("Temp Instance of " + typeof(Sample).FullName, made.Owner.Name);
        Assert.Equal(1, made.Inits);
        made.Owner.DestroyNow();
        // A destroyed instance is not handed out again; a new one is made.
        Assert.NotSame(made, Sample.Instance);
    }

    sealed class Sample : SingletonComponent<Sample>
    {
        public int Inits { get; private set; }

        protected override void Init() => Inits++;
    }
}
