/*
 * Covers the pool that hands out copies of named templates and takes them back. The constructor
 * registers Row, which has a Recycler and can be pooled, and Plain, which has none and is refused.
 * A copy given back with Abandon becomes free at the next Step, one given back with
 * AbandonImmediate at once, and several tests depend on that order. The recording tests write
 * profiles into a PlayerFolder and read them back through PoolRecordManager.
 */
namespace Cellora.Game.Tests;

public sealed class PoolTests : GameTest
{
    /// <summary>
    /// Parent of the copies in many tests, which hide, destroy or scale it to see what becomes of
    /// the copies below.
    /// </summary>
    readonly SceneObject list = new("list");

    public PoolTests()
    {
        Scenes.Add(list);
        Templates.Add("Row", static () => new SceneObject { new Recycler() });
        Templates.Add("Plain", static () => new SceneObject());
    }

    [Fact]
    public void No_copy_has_two_users()
    {
        var first = Pool.GetItem("Row", list);
        Pool.Abandon(first);
        // No Step has run since Abandon, so the first copy is still taken and a new one must be
        // made. The letter case of the name does not matter.
        var second = Pool.GetItem("row", list);
        Assert.NotSame(first, second);

        // Frees the copy at once, although its earlier Abandon is still pending.
        Pool.AbandonImmediate(first);
        Assert.Same(first, Pool.GetItem("ROW", list));
        // Would carry out that earlier Abandon if it were still in force, and so take the copy
        // away from its new user.
        Step();
        Assert.Equal((true, list), (first.ActiveInTree, first.Parent));
        Assert.Equal([first, second], Pool.GetUsingItems());

        Pool.Abandon(second);
        // Giving a copy back twice must queue it once, or the two requests below would both
        // receive it.
        Pool.Abandon(second);
        Step();
        Assert.Same(second, Pool.GetItem("Row"));
        Assert.NotSame(second, Pool.GetItem("Row"));
    }

    [Fact]
    public void A_copy_in_use_below_a_hidden_screen_is_not_free()
    {
        var row = Pool.GetItem("Row", list);
        // The row is now inactive in the tree but still in use, so inactivity alone must not mark
        // a copy as free.
        list.Active = false;
        Assert.NotSame(row, Pool.GetItem("Row"));
    }

    [Fact]
    public void Copies_that_went_with_their_scene_are_forgotten()
    {
        var row = Pool.GetItem("Row", list);
        Pool.Abandon(row);
        // Destroys the row together with its parent before the pending return is carried out. The
        // Step then finds a dead object, logs it and drops it.
        list.DestroyNow();
        Step();
        Assert.Contains(Console, static line => line.Text.Contains("There is a null in prepareQueue"));
        Assert.Empty(Pool.GetUsingItems());
        Assert.NotSame(row, Pool.GetItem("Row"));
    }

    [Fact]
    public void Clearing_destroys_the_copies_unless_they_are_kept()
    {
        Pool.WarmUpItem("Row", 2);
        // WarmUpItem fills up to a number and does not add to it: 2 and then 1 leaves 2 prepared.
        Pool.WarmUpItem("Row", 1);
        Assert.Equal(2, Pool.GetPreparedItemCount("Row"));
        var row = Pool.GetItem("Row", list);

        // With this flag a plain Clear spares the copies; only force destroys them.
        Pool.clearFlag = Pool.ClearFlag.DontClear;
        Pool.Clear();
        Assert.True(IsAlive(row));
        Pool.Clear(force: true);
        Assert.False(IsAlive(row));
        Assert.False(Pool.Contains("Row"));
        Assert.NotSame(row, Pool.GetItem("Row", list));
    }

    [Theory]
    [InlineData("Nothing", "Nothing is not located")]
    [InlineData("Plain", "Plain has not 'JxRecycler'")]
    public void What_no_pool_can_hold_is_refused(string name, string reason)
    {
        ExpectError(reason);
        ExpectError("Can't find item - " + name);
        Assert.Throws<KeyNotFoundException>(() => Pool.GetItem(name));
        // The reason is logged with underscores for spaces, as in Nothing_is_not_located.
        Assert.Contains(Console, line => line.Text.Contains(reason.Replace(' ', '_')));
        Assert.False(Pool.Contains(name));
    }

    [Fact]
    public void The_settings_name_pools_and_the_folder_of_their_templates()
    {
        using var files = new ResourceFolder(("JxPoolSetting.json", """{ "templates": ["Row"], "templatePath": "lists" }"""));
        Templates.Add("lists/Row", static () => new SceneObject { new JxRecycler() });
        // The pool is known from the settings before any copy has been requested.
        Assert.True(Pool.Contains("row"));
        Assert.NotNull(Pool.GetItem<JxRecycler>("Row"));
    }

    [Fact]
    public async Task A_pool_is_filled_up_to_a_number_or_by_one_more()
    {
        await PoolManager.Instance.WarmUpItemAsync("Row", 2);
        await PoolManager.Instance.WarmUpItemAsync("row", 1);
        // Adds one whatever the number prepared: 2 from the first call, none from the second, and
        // this one makes 3.
        await PoolManager.Instance.WarmUpItemAsyncIndividually("Row");
        Assert.Equal(3, Pool.GetPreparedItemCount("Row"));
    }

    [Fact]
    public async Task Warming_up_leaves_time_for_the_frames()
    {
        Templates.Add("Slow", () =>
        {
            // Making one copy costs 10 ms of the test's clock, so the warm-up uses up its time
            // within the frame.
            Time.Advance(0.01);
            return new SceneObject { new Recycler() };
        });
        var told = new List<(int, int)>();
        var warming = Pool.WarmUpByRecordAsync([new("Slow", 5), new("Row", 0)], (done, total) => told.Add((done, total)));
        // The call has returned unfinished, after four of the five copies, and needs the Step
        // below to go on. Row with 0 adds nothing to the total.
        Assert.Equal((5, (4, 5)), (told.Count, told[^1]));
        Step();
        await warming;
        Assert.Equal((5, 5), told[^1]);
    }

    [Theory]
    [InlineData(false, "pool_deep_profile", "12:00:00,Row,2,0")]
    [InlineData(true, "pool_simple_profile", "Row,0,2")]
    public void A_recording_tells_how_many_copies_were_needed(bool simple, string file, string line)
    {
        using var folder = new PlayerFolder();
        Configuration.Set(Pool.RecordModeToDeviceKey, true);
        Configuration.Set(Pool.RecordSimpleModeKey, simple);
        // Two copies are out at the same time, and that is the need to be recorded. The later
        // requests only reuse one or replace one that was cleared, so the summary stays at 2.
        var rows = new[] { Pool.GetItem("Row"), Pool.GetItem("ROW") };
        Array.ForEach(rows, Pool.AbandonImmediate);
        Pool.GetItem("Row");
        Pool.ClearPool();
        Pool.GetItem("Row"); // it takes the place of those that are gone
        Pool.GetRecorder()!.WriteProfile();
        // Writing again must not change the result, which still reads Row 2.
        Pool.GetRecorder()!.WriteProfile();

        Assert.Contains(line, File.ReadLines(PoolRecordManager.GetPath(file, 1)));
        Assert.Equal([new("Row", 2)], PoolRecordManager.ReadLatestSummary());
    }

    [Fact]
    public void What_was_placed_by_hand_asks_for_no_copy()
    {
        using var folder = new PlayerFolder();
        Configuration.Set(Pool.RecordModeToDeviceKey, true);
        // This object never came from the pool, so its return is counted without a request and the
        // summary shows -1.
        Pool.Abandon(Scenes.Add(new SceneObject("Stray") { new Recycler() }));
        Pool.GetRecorder()!.WriteProfile();
        Assert.Equal([new("Stray", -1)], PoolRecordManager.ReadLatestSummary());
    }

    [Fact]
    public void The_first_request_may_come_in_any_letter_case() => Assert.Equal("Row", Pool.GetItem("ROW").Name);

    [Fact]
    public void A_copy_keeps_its_place_in_the_world_and_an_element_its_size_on_the_canvas()
    {
        (list.X, list.Scale) = (5, 2);
        var row = Pool.GetItem("Row", list);
        // The parent stands at 5 with scale 2, yet the new row keeps world position 0 and scale 1.
        Assert.Equal((0, 1), (row.WorldPosition.X, row.WorldScale.X));
        row.X = 1;
        Pool.AbandonImmediate(row);
        // Local 1 below that parent is 5 + 2 * 1 = 7 in the world, and the copy keeps this place
        // on its way through the pool.
        Assert.Equal(7, Pool.GetItem("Row").WorldPosition.X);

        Templates.Add("Badge", static () => new Element { new Recycler() });
        // An Element keeps its local scale of 1 below a Canvas instead of its size in the world.
        Assert.Equal(1, Pool.GetItem("Badge", Scenes.Add(new Canvas())).Scale);
    }
}
