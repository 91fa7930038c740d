/*
 * Walks twice through the screens of the running game and compares the censuses taken after each
 * walk. The Entered event gathers the screens in `seen`, so that the second census can be asked
 * who still holds a closed one. The first round sets the measure, because what is loaded once may
 * stay: a count fails the test only if it grows after that.
 */
using Cellora.Quests;
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class TourTests : GameTest
{
    readonly List<ScreenHandler> seen = [];

    [Fact]
    public void A_second_tour_through_every_screen_leaves_no_more_behind_than_the_first_and_neither_logs_a_warning()
    {
        HandlerEvent.Entered += screen => seen.Add((ScreenHandler)screen);
        HearWarnings();
        Time.Set(Tour.Departure);
        StartServer();
        StartWholeGame();
        var tour = new Tour(Time);
        Walk(Tour.SetOut());

        Walk(tour.Round());
        var first = new Census();
        var (counts, holdings) = (first.Counts, first.Holdings);
        seen.AddRange(Scenes.FindAll<QuestNoticeOverlayHandler>(inactive: true)); // overlays tell nobody
        var unseen = ScreenTemplates.Names.Except(seen.Select(static screen => screen.GetName()));
        Assert.Equal([EditSceneHandler.SceneName], unseen); // a new screen needs a place in the tour

        Walk(tour.Round());
        var second = new Census();
        Assert.All(seen.Where(static screen => !IsAlive(screen)), closed => Assert.Null(second.HolderOf(closed)));
        if (second.Counts.Any(count => count.Value > counts[count.Key]))
            Assert.Fail(second.GrowthSince(holdings));
        Assert.Empty(Warnings);
    }

    void Walk(Task way)
    {
        // The task waits for game time, so frames are stepped until it ends.
        while (!way.IsCompleted)
            Step(0.2f);
        Finish(way);
    }
}
