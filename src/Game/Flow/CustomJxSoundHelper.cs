namespace Cellora;

/// <summary>The one door to music and sounds. A season can put its own in their place.</summary>
public static class CustomJxSoundHelper
{
    public static void Play(string clipName, bool loop = false, float pitch = 1) { }
}
