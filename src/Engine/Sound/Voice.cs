using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>
/// One playing of a clip: an audio stream that is kept a second ahead, from the file. So no music lies in memory, and the sound
/// thread runs none of our code: neither a slow frame nor a garbage collection is heard. A loop goes on within the same stream,
/// so its seam is not heard either.
/// </summary>
sealed unsafe class Voice : IDisposable
{
    const int PieceSize = 48 << 10;

    /// <summary>Seconds; a wave that breaks off or begins in its middle is heard as a click.</summary>
    const float Ending = 0.01f;

    readonly Lock gate = new();
    readonly SoundClip clip;
    readonly SDL_AudioStream* stream;
    volatile bool loop;
    int next;
    bool rises;

    /// <param name="from">Seconds of the clip that are left out.</param>
    public Voice(SoundClip clip, float volume, float pitch, bool loop, double from = 0)
    {
        (this.clip, next, rises) = (clip, clip.PlaceOf(from), from > 0);
        var format = clip.Format;
        stream = SDL_CreateAudioStream(&format, &format); // the device sets what comes out
        (Volume, Pitch, Loop) = (volume, pitch, loop);
    }

    public float Volume { set => SDL_SetAudioStreamGain(stream, value); }

    public float Pitch { set => SDL_SetAudioStreamFrequencyRatio(stream, value); }

    public bool Loop { set => loop = value; }

    /// <summary>It needs no more samples; those that it has may still be heard.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The device has taken all of it.</summary>
    public bool IsSpent => SDL_GetAudioStreamAvailable(stream) <= 0;

    bool IsHungry
    {
        get
        {
            lock (gate)
                return !IsOver && SDL_GetAudioStreamQueued(stream) < clip.BytesPerSecond;
        }
    }

    public void Bind(SDL_AudioDeviceID device) => SDL_BindAudioStream(device, stream);

    /// <summary>For one thread only. It reads with the gate open, so whoever stops the voice never waits for the disk.</summary>
    public void Feed()
    {
        try
        {
            while (IsHungry)
                FeedPiece();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            End();
            Log.Error($"The sound '{clip.Name}' breaks off: {failure.Message}");
        }
    }

    /// <summary>Only a last moment of it is still heard, falling to silence.</summary>
    public void DieAway()
    {
        End();
        SDL_LockAudioStream(stream); // the device takes nothing while the wave's end is exchanged
        SDL_AudioSpec heard;
        SDL_GetAudioStreamFormat(stream, null, &heard);
        var frame = SDL_AUDIO_FRAMESIZE(heard);
        Span<byte> wave = new byte[(int)(heard.freq * Ending) * frame], ending = new byte[wave.Length];
        fixed (byte* from = wave, to = ending)
        {
            var size = SDL_GetAudioStreamData(stream, (nint)from, wave.Length);
            for (var at = 0; at < size; at += frame)
                SDL_MixAudio(to + at, from + at, heard.format, (uint)frame, 1 - (at + frame) / (float)size);

            SDL_ClearAudioStream(stream);
            SDL_SetAudioStreamFormat(stream, &heard, null);
            (Volume, Pitch) = (1, 1); // they are in the samples by now
            SDL_PutAudioStreamData(stream, (nint)to, Math.Max(size, 0));
        }
        SDL_FlushAudioStream(stream);
        SDL_UnlockAudioStream(stream);
    }

    /// <summary>What the device would get next.</summary>
    public int Pull(Span<byte> into)
    {
        Feed();
        fixed (byte* start = into)
            return SDL_GetAudioStreamData(stream, (nint)start, into.Length);
    }

    public void Dispose()
    {
        End();
        SDL_DestroyAudioStream(stream); // waits until the sound thread has left it
    }

    void FeedPiece()
    {
        if (next == clip.Size && loop)
            next = 0;
        var count = Math.Min(PieceSize, clip.Size - next);
        var piece = stackalloc byte[count];
        if (count > 0)
            clip.Read(next, new(piece, count));
        if (rises)
            Rise(MemoryMarshal.Cast<byte, short>(new Span<byte>(piece, count)));
        rises = false;
        next += count;
        if (count == 0 || !TryPut(piece, count))
            End();
    }

    void Rise(Span<short> samples)
    {
        var length = Math.Min(samples.Length, (int)(clip.BytesPerSecond * Ending) / sizeof(short));
        for (var i = 0; i < length; i++)
            samples[i] = (short)(samples[i] * i / length);
    }

    bool TryPut(byte* piece, int count)
    {
        lock (gate)
            return !IsOver && SDL_PutAudioStreamData(stream, (nint)piece, count);
    }

    void End()
    {
        lock (gate)
        {
            if (!IsOver)
                SDL_FlushAudioStream(stream);
            IsOver = true;
        }
    }
}
