/*
 * Tests sound sources, clips and voices on small wave files that the constructor writes into a
 * temporary folder. Wave fills them with the samples 1, 2, 3 and so on, so a sample's value tells
 * its place in the file. The upper tests move time with Step and ask the source whether it still
 * plays; the lower ones pull samples directly from a Voice and compare them. Resources.Folder is
 * static, so Dispose has to put the former folder back.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Cellora.Engine.Tests;

public sealed class SoundTests : EngineTest
{
    /// <summary>
    /// Samples per second, so Wave(Rate) lasts exactly one second.
    /// </summary>
    const int Rate = 8000;

    readonly string home = Directory.CreateTempSubdirectory("cellora-").FullName;
    readonly string shipped = Resources.Folder;
    readonly SoundSource source = new();

    public SoundTests()
    {
        // Must come before the first Find, which looks for sounds in this folder.
        Resources.Folder = home;
        Directory.CreateDirectory(Path.Combine(home, "sounds"));
        File.WriteAllBytes(Path.Combine(home, "sounds/second.wav"), Wave(Rate));
        // 30 bytes end in the middle of the format block, before any samples.
        File.WriteAllBytes(Path.Combine(home, "sounds/broken.wav"), Wave(Rate)[..30]);
        File.WriteAllBytes(Path.Combine(home, "sounds/three.wav"), Wave(3));
        var owner = new SceneObject("sounds");
        owner.Add(source);
        Scenes.Add(owner);
        source.Clip = SoundClip.Find("second");
    }

    /// <summary>
    /// The one-second clip lasts 1 / pitch seconds: half a second at pitch 2, two seconds at 0.5. A
    /// loop outlasts any time.
    /// </summary>
    [Theory]
    [InlineData(1, false, 0.9f, true)]
    [InlineData(1, false, 1.1f, false)]
    [InlineData(2, false, 0.6f, false)]
    [InlineData(0.5f, false, 1.9f, true)]
    [InlineData(1, true, 5, true)]
    public void A_source_plays_as_long_as_its_clip_lasts(float pitch, bool loop, float seconds, bool plays)
    {
        (source.Pitch, source.Loop) = (pitch, loop);
        source.Play();
        Step(1, seconds);

        Assert.Equal(plays, source.IsPlaying);
    }

    [Fact]
    public void What_was_played_before_a_change_keeps_its_speed()
    {
        source.Play();
        Step(1, 0.5f);
        // Half of the clip is left and takes one second at half speed. After 0.9 seconds it still
        // plays, after 1.1 it is over. Applying the new pitch to the time already played would
        // give another end.
        source.Pitch = 0.5f;
        Step(1, 0.9f);
        Assert.True(source.IsPlaying);

        Step(1, 0.2f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_that_is_switched_off_ends_with_its_round()
    {
        source.Loop = true;
        source.Play();
        // In the middle of the eighth round. Half a second of it is left, so the sound goes on
        // after the switch and is over 0.6 seconds later.
        Step(1, 7.5f);
        source.Loop = false;
        Assert.True(source.IsPlaying);

        Step(1, 0.6f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Sounds_wait_while_they_are_paused_or_the_window_is_hidden()
    {
        source.Play();
        Sounds.Paused = true;
        Step(1, 5);
        // The second pause begins before the first one ends, so ten seconds pass without a gap in
        // which the one-second clip could run on.
        App.SetPaused(true);
        Sounds.Paused = false;
        Step(1, 5);
        App.SetPaused(false);
        Assert.True(source.IsPlaying);
        // The voice still has its samples, so a full buffer comes back: the pause has not let it
        // run out.
        Assert.Equal(100, Sounds.Of(source)!.Pull(new byte[100]));

        Step(1, 1.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Stopping_deactivating_and_another_clip_end_a_sound()
    {
        source.Play();
        source.Stop();
        Assert.False(source.IsPlaying);

        source.Play();
        source.Owner.Active = false;
        Assert.False(source.IsPlaying);

        source.Owner.Active = true;
        source.Play();
        // Another clip ends the sound that is playing; it does not start the new one.
        source.Clip = SoundClip.Find("three");
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData("none")]
    [InlineData("broken")]
    public void A_sound_that_cannot_be_played_is_named_once(string name)
    {
        var lines = new List<string>();
        Log.Written += (_, line) => lines.Add(line);

        Assert.Null(SoundClip.Find(name));
        // The second search fails as well, but must add no second line.
        Assert.Null(SoundClip.Find(name));
        Assert.Contains(name, Assert.Single(lines), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(true, new short[] { 1, 2, 3, 1, 2, 3, 1, 2 })]
    [InlineData(false, new short[] { 1, 2, 3 })]
    public void A_loop_has_no_gap_at_its_seam(bool loop, short[] heard)
    {
        using var voice = new Voice(SoundClip.Find("three")!, 1, 1, loop);
        var samples = new short[8];
        // Pull counts bytes, and a sample has two. Three samples fill a buffer of eight only if
        // the loop continues inside a single call, without silence between 3 and 1.
        var count = voice.Pull(MemoryMarshal.AsBytes(samples.AsSpan()));

        Assert.Equal(heard, samples[..(count / 2)]);
    }

    [Fact]
    public void A_long_sound_is_heard_whole_although_it_is_read_piece_by_piece()
    {
        // Above 32,767 the samples wrap around as shorts. The expected row is cast the same way,
        // so the comparison holds for the whole length.
        const int count = 100_000;
        File.WriteAllBytes(Path.Combine(home, "sounds", "music.wav"), Wave(count));
        Resources.Folder = home; // looks into it anew
        using var voice = new Voice(SoundClip.Find("music")!, 1, 1, loop: false);
        var (heard, piece) = (new List<short>(), new short[1000]);
        // Zero bytes mean the end. The last piece may be shorter, so only the part that was filled
        // is added.
        while (voice.Pull(MemoryMarshal.AsBytes(piece.AsSpan())) is > 0 and var bytes)
            heard.AddRange(piece[..(bytes / 2)]);

        Assert.Equal(Enumerable.Range(1, count).Select(static sample => (short)sample), heard);
    }

    [Fact]
    public void A_sound_that_is_stopped_falls_to_silence_in_ten_milliseconds()
    {
        // At half volume the 4000th sample, 4000, is heard as 2000. The fall then takes 8000 / 100
        // = 80 samples, about 25 per step.
        using var voice = new Voice(SoundClip.Find("second")!, 0.5f, 1, loop: true);
        var samples = new short[4000];
        voice.Pull(MemoryMarshal.AsBytes(samples.AsSpan()));
        var last = samples[^1];
        voice.DieAway();
        var count = voice.Pull(MemoryMarshal.AsBytes(samples.AsSpan())) / 2;

        Assert.Equal((2000, Rate / 100, 0), (last, count, samples[count - 1]));
        // Pairs each sample with the one before it, the first with the last one heard before the
        // fall. No step may rise or drop by more than 40, which would be heard as a click.
        Assert.All(samples[..count].Zip(samples[..count].Prepend(last)), static step => Assert.InRange(step.First - step.Second, -40, 0));
    }

    [Fact]
    public void A_sound_that_goes_on_rises_in_ten_milliseconds_from_where_it_was()
    {
        // Half a second in is index 4000, with the sample 4001, and leaves 4000 samples to play.
        using var voice = new Voice(SoundClip.Find("second")!, 1, 1, loop: false, from: 0.5);
        var samples = new short[Rate];
        var count = voice.Pull(MemoryMarshal.AsBytes(samples.AsSpan())) / 2;

        // It begins at 0 and has its full strength after 80 samples: 4000 + 80 + 1 = 4081. That is
        // about 51 per step, within the 60 allowed below.
        Assert.Equal((Rate / 2, 0, Rate / 2 + Rate / 100 + 1), (count, samples[0], samples[Rate / 100]));
        Assert.All(samples[..(Rate / 100)].Zip(samples[1..]), static step => Assert.InRange(step.Second - step.First, 0, 60));
    }

    [Fact]
    public void A_file_that_was_cut_off_is_named_and_plays_as_far_as_it_goes()
    {
        // One byte less cuts the last sample in half, so 999 whole ones remain while the header
        // still promises 1000. The loop must go from 999 straight back to 1.
        File.WriteAllBytes(Path.Combine(home, "sounds/second.wav"), Wave(1000)[..^1]);
        // The constructor has already found "second", so the clip has to be looked up afresh to
        // notice the changed file.
        SoundClip.Reset();
        var lines = new List<string>();
        Log.Written += (_, line) => lines.Add(line);
        using var voice = new Voice(SoundClip.Find("second")!, 1, 1, loop: true);
        var samples = new short[1001];
        voice.Pull(MemoryMarshal.AsBytes(samples.AsSpan()));

        Assert.Equal([998, 999, 1, 2], samples[^4..]);
        Assert.Contains("'second' is cut off", Assert.Single(lines), StringComparison.Ordinal);
    }

    [Fact]
    public void A_file_is_read_by_the_feeder_which_names_one_that_is_gone()
    {
        // The line arrives from the feeder's thread, so the collection must stand up to two
        // threads and let the test wait for it.
        using var heard = new BlockingCollection<(Thread Reader, string Line)>();
        Log.Written += (_, line) => heard.Add((Thread.CurrentThread, line));
        // The clip was found while the file was there; only the reading of its samples runs into
        // the loss.
        File.Delete(Path.Combine(home, "sounds/second.wav"));
        using var voice = new Voice(source.Clip!, 1, 1, loop: true);
        using var feeder = new VoiceFeeder();
        feeder.Add(voice);

        // Returns as soon as the line comes. The long limit only keeps a failing test from
        // hanging.
        Assert.True(heard.TryTake(out var complaint, TimeSpan.FromSeconds(30)));
        Assert.NotSame(Thread.CurrentThread, complaint.Reader);
        Assert.Contains("'second' breaks off", complaint.Line, StringComparison.Ordinal);
        // Even a looping voice ends when its file is gone.
        Assert.True(voice.IsOver);
    }

    public override void Dispose()
    {
        base.Dispose();
        Resources.Folder = shipped;
        Directory.Delete(home, true);
    }

    /// <summary>The samples 1, 2, 3 ... with a foreign block before them, as many programs write it.</summary>
    static byte[] Wave(int count)
    {
        // Builds the file by hand: 16 bits, one channel, so two bytes per sample and Rate * 2
        // bytes per second.
        using var wave = new BinaryWriter(new MemoryStream());
        // The u8 literals are written as bare bytes, where a string would get its length in front.
        // The dashes fill the place of the total size, so a reader that relied on it would fail.
        wave.Write("RIFF----WAVEfmt "u8);
        wave.Write(16);
        wave.Write((short)1);
        wave.Write((short)1);
        wave.Write(Rate);
        wave.Write(Rate * 2);
        wave.Write((short)2);
        wave.Write((short)16);
        wave.Write("LIST"u8);
        // The block holds the three bytes "odd". Blocks in this format are padded to an even
        // length, so a zero byte follows that the 3 does not count. A reader that forgets it
        // misses the "data" after it.
        wave.Write(3);
        wave.Write("odd\0data"u8);
        wave.Write(count * 2);
        for (var i = 1; i <= count; i++)
            wave.Write((short)i);
        return ((MemoryStream)wave.BaseStream).ToArray();
    }
}
