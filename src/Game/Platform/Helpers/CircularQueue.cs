namespace Cellora;

/// <summary>The platform's list of the newest items: taking from an empty one is an error for the crash reports.</summary>
sealed class CircularQueue<T>(int maxCount) : Core.CircularQueue<T>(maxCount)
{
    [Guarded(GuardFamily.Platform)]
    public override T? Pop() => TakeNewest();
}
