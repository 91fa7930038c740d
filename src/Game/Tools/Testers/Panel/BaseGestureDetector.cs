namespace Cellora.Tools;

/// <summary>Tells once that an input has been held for a while. It has to be let go before it counts again.</summary>
abstract class BaseGestureDetector : Component
{
    public float gestureSecond = 0.5f;
    public Action? onGestureAccepted;

    float gestureElapsed;
    bool gestureAccepted;

    protected override void OnFrame()
    {
        if (!HasGestureInput())
        {
            (gestureElapsed, gestureAccepted) = (0, false);
            return;
        }
        gestureElapsed += Clock.UnscaledDelta;
        if (gestureAccepted || gestureElapsed <= gestureSecond)
            return;
        gestureAccepted = true;
        onGestureAccepted?.Invoke();
    }

    protected abstract bool HasGestureInput();
}
