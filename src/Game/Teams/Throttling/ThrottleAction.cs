namespace Cellora.Teams;

/// <summary>An event that folds a burst of changes into one call with the newest values, a short while after the first.</summary>
/// <param name="delayDuration">In seconds of real time, which no pause of the game stretches.</param>
abstract class ThrottleAction(float delayDuration)
{
    /// <summary>What each further change leaves of the wait: a steady stream is heard sooner, never later.</summary>
    const float Shortening = 0.8f;

    float currDuration;
    Task? currentTask;

    protected abstract void CallEventAction();

    /// <summary>The delivery counts as waiting, so a listener that fires the event again starts no loop.</summary>
    protected void ThrottleInvoke()
    {
        if (currentTask is not { IsCompleted: false })
            currentTask = Throttle();
        else if (currDuration > 0)
            currDuration *= Shortening;
    }

    async Task Throttle()
    {
        currDuration = delayDuration;
        var prevRealTime = Clock.RealTime;
        while (currDuration > 0)
        {
            await Frames.Next();
            var now = Clock.RealTime;
            currDuration -= (float)(now - prevRealTime);
            prevRealTime = now;
        }
        CallEventAction();
    }
}
