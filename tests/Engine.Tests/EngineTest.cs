[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Cellora.Engine.Tests;

/// <summary>Each test gets a fresh engine without a window, and steps its frames itself.</summary>
public abstract class EngineTest : IDisposable
{
    protected const float Frame = 1 / 60f;

    /// <remarks>The last test has left a fresh engine behind, so fields of a test may already hold scene objects here.</remarks>
    protected EngineTest() => Frames.Attach();

    protected static void Step(int frames = 1, float seconds = Frame)
    {
        for (var i = 0; i < frames; i++)
            App.Step(seconds);
    }

    public virtual void Dispose()
    {
        App.Reset();
        SynchronizationContext.SetSynchronizationContext(null);
        GC.SuppressFinalize(this);
    }
}
