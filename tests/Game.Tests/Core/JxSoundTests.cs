/*
 * Drives sound through the static JxSoundHelper and, in the last test, through JxSound.Instance,
 * and judges the outcome by the SoundSource objects playing in the scene. Running collects those
 * sources and Volume picks one by its clip name. Tests call Pass to let fades proceed, so the
 * seconds given there must fit the length of the fades. Settings are checked both in the sources
 * and in Preferences, where they are stored.
 */
using CsCheck;

namespace Cellora.Game.Tests;

public sealed class JxSoundTests : GameTest
{
    /// <summary>
    /// The random test draws 0 to 2 as an index into this array, so its length and the generator's
    /// range must change together.
    /// </summary>
    static readonly string[] music = ["bg_title_classic", "bg_play_classic", "bg_hardlv"];

    [Fact]
    public void The_last_order_decides_what_music_is_heard()
    {
        // An order is a number, a fade flag and a wait: 0 to 2 plays that clip, -1 stops the music
        // and -2 switches it off. Waits of up to 1.5 seconds let the next order arrive in the
        // middle of a fade as well as after it.
        var order = Gen.Select(Gen.Int[-2, 2], Gen.Bool, Gen.Float[0, 1.5f]);
        // The samples share the static sound state and start with whatever the previous one left,
        // hence the single thread.
        order.Array[1, 8].Sample(orders =>
        {
            foreach (var (what, fades, seconds) in orders)
            {
                if (what >= 0)
                    JxSoundHelper.PlayBGM(music[what], useFade: fades);
                else if (what == -1)
                    JxSoundHelper.StopBGM(useFade: fades);
                else
                    JxSoundHelper.EnableBGM = false;
                // Ends the switching off of order -2 at once. Switching on again must not bring
                // the old music back, as the expected result for -2 is silence.
                JxSoundHelper.EnableBGM = true;
                Pass(seconds);
            }
            // Outlasts a fade that is still running, so that only the settled state is compared.
            Pass(2);

            var last = orders[^1].Item1;
            var expected = last < 0 ? [] : new[] { (music[last], 1f) };
            Assert.Equal(expected, Running.Select(static source => (source.Clip!.Name, source.Volume)));
        }, iter: 200, threads: 1);
    }

    [Fact]
    public void Music_changes_softly()
    {
        JxSoundHelper.VolumeBGM = 0.5f;
        JxSoundHelper.PlayBGM(music[0], useFade: false);
        // This change fades, first out and then in: at 0.3 seconds the old clip is sinking from
        // 0.5, at 0.6 nothing plays, and at 0.9 the new clip is rising.
        JxSoundHelper.PlayBGM(music[1]);
        Pass(0.3f);
        Assert.InRange(Volume(music[0]), 0.01f, 0.49f);
        Pass(0.3f);
        Assert.Empty(Running);
        Pass(0.3f);
        Assert.InRange(Volume(music[1]), 0.01f, 0.49f);
        // Set in the middle of the fade-in, which must then end at the new volume of 1 and not at
        // 0.5.
        JxSoundHelper.VolumeBGM = 1;
        Pass(0.5f);
        Assert.Equal(1, Volume(music[1]));
    }

    [Fact]
    public void Music_goes_on_when_all_effects_end()
    {
        JxSoundHelper.PlayBGM(music[0]);
        JxSoundHelper.Play("se_packageclear");
        Pass(0.1f);
        // Comes while the music is still fading in; the fade has to survive it and reach full
        // volume.
        JxSoundHelper.StopAll();
        Assert.Equal(music[0], Assert.Single(Running).Clip!.Name);
        Pass(1);
        Assert.Equal(1, Volume(music[0]));
    }

    [Fact]
    public void Music_of_the_players_own_is_not_disturbed()
    {
        // While the system reports music of its own, PlayBGM starts no source, but effects still
        // sound.
        NativeInterface.Use(new FakeSystem { PlaysMusic = true });
        JxSoundHelper.PlayBGM(music[0]);
        JxSoundHelper.Play("se_blockup");
        Assert.Equal("se_blockup", Assert.Single(Running).Clip!.Name);
    }

    [Fact]
    public void A_sound_overlaps_itself_up_to_its_limit()
    {
        // The limit belongs to one clip: the third se_blockup is refused with a log line, while
        // all three se_blockdown play.
        JxSoundHelper.SetMaxChannelForClip("se_blockup", 2);
        for (var i = 0; i < 3; i++)
        {
            JxSoundHelper.Play("se_blockup", 0.5f);
            JxSoundHelper.Play("se_blockdown");
        }
        // Adds no fourth source, because the clip is already sounding. That leaves two volumes of
        // 0.5 and three of 1.
        JxSoundHelper.PlayOnce("se_blockdown");
        Assert.Equal([0.5f, 0.5f, 1, 1, 1], Running.Select(static source => source.Volume).Order());
        Assert.Single(Console, static line => line.Text.Contains("ChannelCount(2) for clip[se_blockup] exceeded"));
    }

    [Fact]
    public void The_players_settings_are_kept_and_followed()
    {
        JxSoundHelper.Play("se_blockup");
        JxSoundHelper.PlayBGM(music[0], useFade: false);
        (JxSoundHelper.VolumeSFX, JxSoundHelper.VolumeMaster, JxSoundHelper.EnableSFX) = (0.3f, 0.4f, false);
        JxSoundHelper.Play("se_blockdown");

        // The effect already playing follows the new 0.3, and the one requested while effects were
        // off never started. The master volume goes to Sounds.Volume, so the music source itself
        // stays at 1.
        Assert.Equal((0.3f, 1, 2), (Volume("se_blockup"), Volume(music[0]), Running.Count()));
        Assert.Equal((0.4f, 0.4f), (Sounds.Volume, Preferences.GetFloat("Sound.volumeMaster")));
        // The fallback of 1 makes sure that a 0 was really stored.
        Assert.Equal(0, Preferences.GetInt("Sound.enableSFX", 1));
    }

    [Fact]
    public void The_first_sound_of_a_run_has_the_volumes_of_the_last()
    {
        Preferences.Set("Sound.volumeMaster", 0.4f);
        Preferences.Set("Sound.volumeSFX", 0.3f);
        JxSoundHelper.Play("se_blockup");
        Assert.Equal((0.4f, 0.3f), (Sounds.Volume, Volume("se_blockup")));
    }

    [Fact]
    public void A_missing_clip_leaves_the_music_alone()
    {
        ExpectError("Can't found audio clip - nothing");
        ExpectError("JxSound.PlayBGM fail : clip not found nothing");
        JxSoundHelper.PlayBGM(music[0], useFade: false);
        // A failed request must not stop or fade what is playing, even after the 2 seconds below.
        JxSoundHelper.PlayBGM("nothing");
        JxSoundHelper.Play("nothing");
        Pass(2);
        Assert.Equal(1, Volume(music[0]));
        Assert.Contains(Console, static line => line.Text.Contains("JxSound.PlayBGM fail : clip not found nothing"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_channel_that_fell_silent_has_no_say_over_the_next_user_of_its_clip(bool byName)
    {
        var sound = JxSound.Instance;
        sound.PlayBGM(music[0], useFade: false);
        if (byName)
            sound.Stop(music[0]);
        else
            sound.StopBGM(useFade: false);

        // The clip now belongs to channel 1. The StopBGM that follows names no channel and must
        // not reach this music just because channel 0 played the same clip before.
        sound.PlayBGM(music[0], channel: 1, useFade: false);
        sound.StopBGM(useFade: false);
        Assert.Equal((false, true), (sound.IsPlayingBGM(0), sound.IsPlayingBGM(1)));
    }

    static IEnumerable<SoundSource> Running => Scenes.FindAll<SoundSource>().Where(static source => source.IsPlaying);

    /// <summary>
    /// Single throws when no source or more than one plays the clip, so each use also asserts that
    /// there is exactly one.
    /// </summary>
    static float Volume(string clip) => Running.Single(source => source.Clip!.Name == clip).Volume;
}
