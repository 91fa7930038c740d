namespace Cellora.Game.Tests;

/// <summary>A game on a system of the test's own, whose platform starts when the test says so.</summary>
public abstract class PlatformTest : GameTest
{
    internal FakeSystem Fake { get; } = new();

    protected PlatformTest() => NativeInterface.Use(Fake);

    private protected List<float> Start(params IModuleContext[] modules)
    {
        var progress = new Recorder();
        ApplicationEventHelper.Initialize();
        foreach (var module in modules)
            Module.AddModuleContext(module);
        var start = Platform.InitAsync(progress);
        for (var frame = 0; frame < 100 && !start.IsCompleted; frame++)
            Step();
        Assert.True(start.IsCompletedSuccessfully);
        return progress.Values;
    }

    sealed class Recorder : IProgress<float>
    {
        public List<float> Values { get; } = [];

        public void Report(float value) => Values.Add(value);
    }
}
