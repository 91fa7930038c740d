namespace Cellora;

/// <summary>The one door to music and sounds. A season can put its own in the place of the usual ones.</summary>
static class CustomJxSoundHelper
{
    public static void PlayBGM(string clipName, int channel = 0, bool loop = true, bool useFade = true) =>
        JxSoundHelper.PlayBGM(Replace(clipName), channel, loop, useFade);

    public static void Play(string clipName, bool loop = false, float pitch = 1) => JxSoundHelper.Play(Replace(clipName), loop, pitch);

    /// <param name="shouldNotChange">Means exactly this clip, not the season's.</param>
    public static void Stop(string clipName, bool shouldNotChange = false) =>
        JxSoundHelper.Stop(shouldNotChange ? clipName : Replace(clipName));

    /// <param name="shouldNotChange">Means exactly this clip, not the season's.</param>
    public static bool IsPlaying(string clipName, bool shouldNotChange = false) =>
        JxSoundHelper.IsPlaying(shouldNotChange ? clipName : Replace(clipName));

    public static void SetMaxChannelForClip(string clipName, int maxChn) => JxSoundHelper.SetMaxChannelForClip(Replace(clipName), maxChn);

    /// <summary>Starts the music anew, after a change of the season for example.</summary>
    public static void RefreshAudio(string clipName)
    {
        JxSoundHelper.StopBGMAll(false);
        PlayBGM(clipName);
    }

    static string Replace(string clipName) => ISeason.Link.Other?.FindClip(clipName) ?? clipName;
}
