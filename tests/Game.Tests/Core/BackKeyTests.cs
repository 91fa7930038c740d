namespace Cellora.Game.Tests;

public sealed class BackKeyTests : GameTest
{
    readonly List<string> heard = [];
    readonly EscapeButtonHandler handler;

    public BackKeyTests()
    {
        handler = EscapeButtonHandler.Instance;
        handler.PushListener(new Screen("page", heard));
        handler.PushListener(new Screen("popup", heard));
    }

    [Fact]
    public void Only_the_top_listener_gets_the_back_key()
    {
        PressBack();
        handler.Insert(0, new Screen("bottom", heard));
        PressBack();
        handler.PopListener();
        PressBack();
        handler.Remove(1);
        PressBack();
        Assert.Equal(["popup", "popup", "page", "bottom"], heard);
    }

    [Fact]
    public void Nobody_gets_it_under_a_lock_and_not_later_either()
    {
        Func<IDisposable>[] locks = [() => new EscapeLock(), () => new ScreenLock(), () => new ScreenMultiLock("Wait")];
        foreach (var take in locks)
        {
            using (take())
                PressBack();
            Step();
            Assert.Empty(heard);
        }
        PressBack();
        Assert.Equal(["popup"], heard);
    }

    [Fact]
    public void A_lock_released_twice_releases_nobody_elses()
    {
        var mine = new EscapeLock();
        var other = new EscapeLock();
        mine.Dispose();
        mine.Dispose();
        PressBack();
        Assert.Empty(heard);
        other.Dispose();
        PressBack();
        Assert.Equal(["popup"], heard);
    }

    [Fact]
    public void A_destroyed_screen_does_not_keep_the_key_from_those_below()
    {
        ExpectError("EscapeListener is null");
        var gone = Scenes.Add(new SceneObject { new ScreenComponent() });
        handler.PushListener(gone.FindComponent<ScreenComponent>());
        gone.Destroy();
        PressBack();
        handler.PopListener();
        PressBack();
        Assert.Equal(["popup", "popup"], heard);
        Assert.Single(Console, static line => line.Text.Contains("EscapeListener_is_null"));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(3)]
    public void An_impossible_position_changes_nothing(int position)
    {
        AllowErrors("The value of i is not valid");
        AllowErrors("ArgumentOutOfRangeException");
        handler.Insert(position, null);
        handler.Remove(position);
        Assert.Equal(["page", "popup"], handler.GetListenerNames);
    }

    void PressBack()
    {
        Input.KeyDown(Key.Escape);
        Step();
        Input.KeyUp(Key.Escape);
        Step();
    }

    sealed class Screen(string name, List<string> heard) : IEscapeListener, IEscapeDetailListener
    {
        public string EscapeListenerName => name;

        public void OnEscape() => heard.Add(name);
    }

    sealed class ScreenComponent : Component, IEscapeListener
    {
        public void OnEscape() => throw new InvalidOperationException("gone");
    }
}
