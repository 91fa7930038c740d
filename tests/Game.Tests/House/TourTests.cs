using Cellora.Quests;
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class TourTests : GameTest
{
    [Fact]
    public void A_second_tour_through_every_screen_leaves_no_more_behind_than_the_first()
    {
        HashSet<string> unseen = [];
        HandlerEvent.Entered += screen => unseen.Remove(((ScreenHandler)screen).GetName());
        Time.Set(Tour.Departure);
        StartServer();
        StartWholeGame();
        unseen.UnionWith(ScreenTemplates.Names.Where(static name => !ScreenTemplates.Has<QuestNoticeOverlayHandler>(name)));
        var tour = new Tour(Time);
        Walk(Tour.SetOut());

        Walk(tour.Round());
        var first = new Census();
        var before = first.Counts;
        Assert.Equal([EditSceneHandler.SceneName], unseen); // a new screen needs a place in the tour
        Assert.NotNull(Scenes.Find<QuestNoticeOverlayHandler>(inactive: true));

        Walk(tour.Round());
        var second = new Census();
        Assert.Empty(second.ClosedScreens);
        foreach (var (kind, count) in second.Counts)
            if (count > before[kind])
                Assert.Fail($"There are {count - before[kind]} more {kind}: {string.Join(", ", second.GrowthSince(first, kind))}");
    }

    void Walk(Task way)
    {
        while (!way.IsCompleted)
            Step(0.2f);
        Finish(way);
    }
}
