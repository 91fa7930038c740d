/*
 * Keeps two buffers in opposite roles, one active and one not, and exchanges them on request.
 */
namespace Cellora.Leaderboard;

/// <summary>One is seen while the other is made ready.</summary>
sealed class DoubleBufferingObject<T> where T : IBufferObject
{
    public DoubleBufferingObject(T first, T second)
    {
        (FrontBuffer, BackBuffer) = (first, second);
        first.SetActiveObject(true);
        second.SetActiveObject(false);
    }

    public T FrontBuffer { get; private set; }

    public T BackBuffer { get; private set; }

    public void SwapBuffer()
    {
        FrontBuffer.SetActiveObject(false);
        BackBuffer.SetActiveObject(true);
        (FrontBuffer, BackBuffer) = (BackBuffer, FrontBuffer);
        // Told after the exchange, so both properties already name the new roles when a buffer
        // reacts, for example by clearing its rows.
        FrontBuffer.OnChangedToFrontBuffer();
        BackBuffer.OnChangedToBackBuffer();
    }
}
