/*
 * Checks rules of play that need no open level. Score, free help, place names and table layout are
 * tested as plain results of their arguments. The video limit and the image togglers depend on
 * shared state instead, namely preferences, the test clock, the season and a static flag, so in
 * those tests the order of the calls is part of the case.
 */
using System.Numerics;
using Cellora.Play;

namespace Cellora.Game.Tests;

public sealed class PlayRuleTests : GameTest
{
    /// <summary>
    /// With 8 as the second argument, a success scores 1 for 8 moves and rises to 99 for 300. A
    /// failure is negative and nears zero with more moves: -99 for none, -1 for 40.
    /// </summary>
    [Theory]
    [InlineData(8, true, 1)]
    [InlineData(12, true, 4)]
    [InlineData(40, true, 15)]
    [InlineData(300, true, 99)]
    [InlineData(0, false, -99)]
    [InlineData(4, false, -89)]
    [InlineData(40, false, -1)]
    public void The_score_tells_the_effort(int moves, bool isSuccess, float score) =>
        Assert.Equal(score, Effort.Score(moves, 8, isSuccess));

    /// <summary>
    /// With 10 needed moves the first offer comes at 20, and the later ones below 40 fall on
    /// multiples of 6.
    /// </summary>
    [Fact]
    public void Help_is_offered_after_twice_the_needed_moves_and_then_now_and_again() =>
        Assert.Equal([20, 24, 30, 36], Enumerable.Range(0, 40).Where(static moves => Effort.DeservesFreeHint(moves, 10)));

    /// <summary>
    /// For NORMAL texts the package decides between basic, premium and rotate, and its name is put
    /// in lower case. For DAILY texts the package name is not used, TIMEATTACK goes before ROT, and
    /// the brain flag goes before both. A text that fits nothing gives null.
    /// </summary>
    [Theory]
    [InlineData("NORMAL_Level - 3", null, false, false, "playscene_basic_summera")]
    [InlineData("NORMAL_Hard Lv - 3", "package_summera", false, false, "playscene_premium_summera")]
    [InlineData("NORMAL_ROT_Level - 3", "rotatemode", true, false, "playscene_rotate_summera")]
    [InlineData("DAILY_Easy_Rotate", null, false, false, "playscene_daily_easy")]
    [InlineData("DAILY_ROT_Turns", null, false, false, "playscene_daily_rotate")]
    [InlineData("DAILY_TIMEATTACK_ROT_Easy", null, false, false, "playscene_daily_timeattack")]
    [InlineData("DAILY_Level - 3", null, false, true, "daily_brain")]
    [InlineData("NORMAL_Editor", null, false, false, null)]
    public void Coins_are_spent_at_a_named_place(string text, string? iap, bool isRotate, bool isBrain, string? place) =>
        Assert.Equal(place, StageNames.Place(text, new() { name = "SummerA", iap = iap, isRotateMode = isRotate }, isBrain));

    /// <summary>
    /// A banner of 100 takes its height from the board alone: spread over an extent of 5 it costs
    /// each cell 20, as 84.8 against 64.8 shows, while the tray stays at 216.
    /// </summary>
    [Theory]
    [InlineData(640, 1280, 100, 96, 312)]
    [InlineData(640, 960, 100, 64.8f, 216)]
    [InlineData(640, 960, 0, 84.8f, 216)]
    [InlineData(1493, 960, 100, 96, 216)]
    public void Board_and_tray_take_what_the_window_leaves(float width, float height, float banner, float cell, float tray)
    {
        var table = new TableLayout(new(width, height), banner);

        Assert.Equal(cell, table.CellWidth(new Vector2(5, 5)), 0.1f);
        Assert.Equal(tray, table.TrayHeight);
    }

    /// <summary>
    /// The first three results fit a cell that follows the board's between 50 and 64. An extent of
    /// 16 shrinks it further, to 33.6.
    /// </summary>
    [Theory]
    [InlineData(38, 2, 50)]
    [InlineData(58, 2, 58)]
    [InlineData(96, 2, 64)]
    [InlineData(96, 16, 33.6f)] // a full tray
    public void Waiting_blocks_grow_with_the_board_where_they_have_room(float boardCell, float extent, float cell)
    {
        var zoom = new TableLayout(new(640, 1280), 100).Zoom(new Vector2(extent, 2), boardCell);
        // Zoom returns a factor, so it is multiplied by the initial cell size to get a width.
        Assert.Equal(cell, zoom * BlockCoordinate.initCoordinate.sizeX, 0.1f);
    }

    [Fact]
    public void A_video_reward_pauses_the_next_one_for_four_minutes_or_until_the_next_level()
    {
        const VIDEO_REWARD_TYPE play = VIDEO_REWARD_TYPE.PLAY;
        VideoRewardLimit.SetVideoAdsInfo(play);
        Time.Advance(239);
        Assert.False(VideoRewardLimit.Allows(play));
        // The limit includes its end: 239 seconds are still refused, and one more makes 240, which
        // is allowed.
        Time.Advance(1);
        Assert.True(VideoRewardLimit.Allows(play));

        VideoRewardLimit.SetVideoAdsInfo(play);
        VideoRewardLimit.ResetRewardLimit();
        Assert.True(VideoRewardLimit.Allows(play));
        // The reset for a new level lifts the pause but keeps the count of 2 and the start of the
        // window. Only a reset after another 3600 seconds clears both.
        Assert.Equal(("01/01/2026 12:00:00", 2), Window());

        Time.Advance(3600);
        VideoRewardLimit.ResetRewardLimit();
        Assert.Equal(("None", 0), Window());

        static (string?, int) Window() =>
            (Preferences.GetText("PLAY_VIDEOAD_REWARD_TIME_G"), Preferences.GetInt("PLAYSCENE_VIDEO_COUNT"));
    }

    [Fact]
    public void A_toggler_follows_the_level_even_while_hidden_and_gives_way_to_valentine()
    {
        StartSetups();
        var (heart, picture) = (new SceneObject(), new Image());
        // This toggler has no image and switches its own object, so the object starts inactive on
        // a level that is not hard.
        var tag = Scenes.Add(new SceneObject { new HardModeImageToggler { ShouldToggle = true, Offset = new(0, 2, 0) } });
        Scenes.Add(new SceneObject
        {
            new HardModeImageToggler
            {
                TargetImage = picture, NormalSprite = "star", HardSprite = "crown", SeasonSprite = "coin",
                ShouldEffectSeason = true, EffectOnEvent = true, Ons = [heart],
            },
        });
        Assert.Equal((false, "star", false), (tag.Active, picture.Picture, heart.Active));

        this.StartSeason(12, 24);
        Step();
        Assert.Equal("coin", picture.Picture);
        // No step follows before the check: setting the static flag reaches both togglers at once,
        // also the one whose object is inactive. The hard sprite wins over the season's, and Y
        // becomes 2 through Offset.
        HardModeImageToggler.IsHardLevel = true;
        Assert.Equal((true, 2f, "crown"), (tag.Active, tag.Y, picture.Picture));

        this.StartSeason(2, 14);
        Step();
        Assert.Equal((true, false), (heart.Active, picture.Visible));
    }
}
