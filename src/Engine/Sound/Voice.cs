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

    readonly Lock gate = new();
    readonly SoundClip clip;
    readonly SDL_AudioStream* stream;
    volatile bool loop;
    int next;

    public Voice(SoundClip clip, float volume, float pitch, bool loop)
    {
        this.clip = clip;
        var format = clip.Format;
        stream = SDL_CreateAudioStream(&format, &format); // the device sets what comes out
        (Volume, Pitch, Loop) = (volume, pitch, loop);
    }

    public float Volume { set => SDL_SetAudioStreamGain(stream, value); }

    public float Pitch { set => SDL_SetAudioStreamFrequencyRatio(stream, value); }

    public bool Loop { set => loop = value; }

    /// <summary>It needs no more samples; those that it has may still be heard.</summary>
    public bool IsOver { get; private set; }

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
        next += count;
        if (count == 0 || !TryPut(piece, count))
            End();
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
