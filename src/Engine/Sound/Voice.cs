using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>
/// One playing of a clip: an audio stream that asks for samples on the sound thread, whenever the device needs some. A slow frame is
/// not heard, and a loop goes on within the same stream, so its seam is not heard either.
/// </summary>
sealed unsafe class Voice : IDisposable
{
    readonly SoundClip clip;
    readonly SDL_AudioStream* stream;
    readonly GCHandle self;
    volatile bool loop;
    int next;

    public Voice(SoundClip clip, float volume, float pitch, bool loop)
    {
        this.clip = clip;
        self = GCHandle.Alloc(this);
        var format = clip.Format;
        stream = SDL_CreateAudioStream(&format, &format); // the device sets what comes out
        SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle.ToIntPtr(self));
        (Volume, Pitch, Loop) = (volume, pitch, loop);
    }

    public float Volume { set => SDL_SetAudioStreamGain(stream, value); }

    public float Pitch { set => SDL_SetAudioStreamFrequencyRatio(stream, value); }

    public bool Loop { set => loop = value; }

    public void Bind(SDL_AudioDeviceID device)
    {
        clip.Load();
        SDL_BindAudioStream(device, stream);
    }

    /// <summary>What the device would get next.</summary>
    public int Pull(Span<byte> into)
    {
        fixed (byte* start = into)
            return SDL_GetAudioStreamData(stream, (nint)start, into.Length);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream); // waits until the sound thread has left it
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint voice, SDL_AudioStream* stream, int needed, int total) =>
        ((Voice)GCHandle.FromIntPtr(voice).Target!).Feed(needed);

    void Feed(int needed)
    {
        if (clip.Samples is not { } samples)
            return;

        while (needed > 0 && next < samples.Length)
        {
            var count = Math.Min(needed, samples.Length - next);
            fixed (byte* start = &samples[next])
                SDL_PutAudioStreamData(stream, (nint)start, count);
            (next, needed) = (next + count, needed - count);
            if (next == samples.Length)
                StartAgainOrEnd();
        }
    }

    void StartAgainOrEnd()
    {
        if (loop)
            next = 0;
        else
            SDL_FlushAudioStream(stream);
    }
}
