/*
 * Checks that a subscription made through a component ends with that component, or with its
 * disabling where that was asked for. The event is raised before and after the change, and the
 * numbers heard tell which handlers were still connected.
 */
namespace Cellora.Engine.Tests;

public class SubscriptionTests : EngineTest
{
    readonly OrderedEvent<int> news = new("news");
    readonly List<int> heard = [];

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // it was never created, so none of its hooks runs
    public void A_subscription_ends_with_its_component(bool isActive)
    {
        var listener = new Listener();
        Scenes.Add(new SceneObject { Active = isActive, With = { listener } });
        listener.Subscribe(news, heard.Add);
        news.Raise(1);
        listener.Owner.DestroyNow();
        // Subscribing through a component that is already destroyed must have no effect, so the 2
        // is heard by neither handler.
        listener.Subscribe(news, heard.Add);
        news.Raise(2);
        Assert.Equal([1], heard);
    }

    [Fact]
    public void Disabling_ends_only_those_that_asked_for_it()
    {
        var listener = new Listener();
        Scenes.Add(new SceneObject { listener });
        listener.Subscribe(news, heard.Add);
        // Negates what it hears, so the list shows which of the two handlers was called: -2 is
        // missing after the disabling, while 2 is there.
        listener.SubscribeUntilDisabled(news, number => heard.Add(-number));
        news.Raise(1);
        listener.Enabled = false;
        news.Raise(2);
        Assert.Equal([1, -1, 2], heard);
    }

    sealed class Listener : Component;
}
