namespace Cellora.Game.Tests;

public sealed class SharedObjectTests : GameTest
{
    [Fact]
    public void The_board_finds_the_latest_component_while_it_lives()
    {
        Assert.Null(Coins.Instance);
        var (first, second) = (new Coins(), new Coins());
        Scenes.Add(new SceneObject("first") { first });
        Scenes.Add(new SceneObject("second") { second });
        Assert.Same(second, Coins.Instance);

        first.Owner.DestroyNow();
        Assert.Same(second, Coins.Instance);
        second.Owner.Destroy();
        Assert.Null(Coins.Instance);
    }

    [Fact]
    public void Shipped_settings_are_loaded_once()
    {
        using var files = new ResourceFolder(("Data/Speed.json", """{ "speed": 5 }"""));
        Assert.Equal((5, 1), (Speed.Instance.speed, Speed.Instance.initialised));
        Assert.Same(Speed.Instance, Speed.Instance);

        var former = Speed.Instance;
        former.Initialize();
        Assert.NotSame(former, Speed.Instance);
    }

    [Fact]
    public void Only_optional_settings_may_be_missing()
    {
        using var files = new ResourceFolder();
        Assert.Throws<FileNotFoundException>(() => Speed.Instance);
        Assert.Null(OptionalSpeed.Instance);
    }

    sealed class Coins : WhiteBoardComponent<Coins>;

    sealed class Speed : SingletonScriptableBase<Speed>
    {
        public int speed = 1;
        public int initialised;

        public override string GetPathUnderResourcesFolder() => "Data/Speed.asset";

        protected override void OnInitialize() => initialised++;
    }

    sealed class OptionalSpeed : Utility.SingletonScriptableBase<OptionalSpeed>
    {
        public override string GetPathUnderResourcesFolder() => "Data/Speed";
    }
}
