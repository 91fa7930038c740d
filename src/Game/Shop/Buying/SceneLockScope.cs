namespace Cellora.Shop;

/// <summary>Draws the curtain with a message, and keeps pointer and back key from the screens until it is disposed.</summary>
sealed class SceneLockScope : IDisposable
{
    public SceneLockScope(string message) => Scene.Lock(true, message);

    public void Dispose() => Scene.Unlock();
}
