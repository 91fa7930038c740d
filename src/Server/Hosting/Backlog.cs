namespace Cellora.Server;

/// <summary>
/// What callers leave in our memory: bodies that are still coming, answers and chat lines that are still unread. All of it counts
/// together, and when it is too much, whoever has most there is cut off. A game has little there, and not for long.
/// </summary>
sealed class Backlog
{
    readonly HashSet<Share> shares = [];
    long total;

    /// <param name="cutOff">Ends the caller's connection, on any thread.</param>
    public Share Open(Action cutOff)
    {
        var share = new Share(this, cutOff);
        lock (shares)
            shares.Add(share);
        return share;
    }

    void Add(Share share, int bytes)
    {
        Share? largest = null;
        lock (shares)
        {
            if (!shares.Contains(share))
                return;
            share.Bytes += bytes;
            total += bytes;
            if (total > Limits.Backlog)
                Close(largest = shares.MaxBy(static each => each.Bytes)!);
        }
        largest?.CutOff();
    }

    void Close(Share share)
    {
        lock (shares)
            if (shares.Remove(share))
                total -= share.Bytes;
    }

    /// <summary>One caller's.</summary>
    public sealed class Share(Backlog backlog, Action cutOff) : IDisposable
    {
        public Action CutOff { get; } = cutOff;

        public long Bytes { get; set; }

        /// <param name="bytes">Less than 0 for what has gone.</param>
        public void Add(int bytes) => backlog.Add(this, bytes);

        public void Dispose() => backlog.Close(this);
    }
}
