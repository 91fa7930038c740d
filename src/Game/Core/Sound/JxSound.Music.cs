/*
 * Music runs on MusicChannel objects kept by number, each made by the first PlayBGM for its number
 * and kept after a stop. ClipInfo.Play goes through the same dictionary to make channels give up a
 * source it reuses, and Effects to leave out clips that music holds.
 */
namespace Cellora;

partial class JxSound
{
    public const float FadeTime = 0.5f;

    readonly Dictionary<int, MusicChannel> channels = [];

    public float VolumeOfBGM
    {
        // Reads channel 0 alone, while setting reaches every channel made so far.
        get => channels.TryGetValue(0, out var channel) ? channel.Volume : 0;
        set => SetVolumeBGM(value);
    }

    public void SetVolumeBGM(float volume)
    {
        foreach (var channel in channels.Values)
            channel.Volume = volume;
    }

    /// <summary>Nothing happens while the player listens to other music.</summary>
    public void PlayBGM(string clipName, float volume = 1, int channel = 0, bool loop = true, bool useFade = true)
    {
        if (IDeviceFacts.Link.Other is { IsMusicPlaying: true })
            return;
        if (FindClipInfoByName(clipName) is not { } clip)
        {
            Corvane.Debugger.LogError("JxSound.PlayBGM fail : clip not found " + clipName);
            return;
        }

        if (!channels.TryGetValue(channel, out var music))
            channels[channel] = music = new();
        // Comes before Play so that a fade in already aims at the new volume.
        music.Volume = volume;
        music.Play(clip, loop, useFade);
    }

    public void StopBGM(int channel = 0, bool useFade = true, float fadeTime = FadeTime) =>
        channels.GetValueOrDefault(channel)?.Stop(useFade ? fadeTime : 0);

    public void StopBGMAll(bool useFade = true)
    {
        foreach (var channel in channels.Keys)
            StopBGM(channel, useFade);
    }

    public bool IsPlayingBGM(int channel = 0) => channels.GetValueOrDefault(channel) is { IsPlaying: true };
}
