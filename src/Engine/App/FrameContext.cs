namespace Cellora.Engine;

/// <summary>Brings the rest of an awaiting method back to the frame loop.</summary>
sealed class FrameContext : SynchronizationContext
{
    public override void Post(SendOrPostCallback callback, object? state) => Frames.Post(() => callback(state));

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (!Frames.OnMainThread)
            throw new InvalidOperationException("Waiting for the frame loop from another thread can lock up the game; call Frames.Post.");
        callback(state);
    }

    public override SynchronizationContext CreateCopy() => this;
}
