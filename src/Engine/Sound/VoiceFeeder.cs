using System.Collections.Concurrent;

namespace Cellora.Engine;

/// <summary>
/// The thread that reads the sounds' files. It is one of its own: on the main thread a slow disk would hold up a frame, and in the
/// pool the music would wait behind other work.
/// </summary>
sealed class VoiceFeeder : IDisposable
{
    static readonly TimeSpan interval = TimeSpan.FromSeconds(0.25);

    readonly ConcurrentQueue<Voice> newcomers = [];
    readonly AutoResetEvent bell = new(false);
    readonly Thread thread;
    volatile bool isClosed;

    public VoiceFeeder()
    {
        thread = new(Work) { Name = "Sound files", IsBackground = true };
        thread.Start();
    }

    /// <summary>Feeds it at once, and from then on until it is over.</summary>
    public void Add(Voice voice)
    {
        newcomers.Enqueue(voice);
        bell.Set();
    }

    public void Dispose()
    {
        isClosed = true;
        bell.Set();
        thread.Join();
        bell.Dispose();
    }

    void Work()
    {
        var voices = new List<Voice>();
        while (!isClosed)
        {
            while (newcomers.TryDequeue(out var voice))
                voices.Add(voice);
            voices.ForEach(static voice => voice.Feed());
            voices.RemoveAll(static voice => voice.IsOver);
            bell.WaitOne(voices.Count > 0 ? interval : Timeout.InfiniteTimeSpan);
        }
    }
}
