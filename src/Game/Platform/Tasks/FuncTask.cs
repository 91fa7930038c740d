namespace Cellora;

/// <summary>A task that is done when its function has run.</summary>
sealed class FuncTask(Action func) : ITask
{
    public event Action? OnComplete;

    public bool IsDone { get; private set; }

    [Guarded(GuardFamily.Platform)]
    public int Execute()
    {
        func();
        IsDone = true;
        OnComplete.Raise();
        return R7NConstants.Success;
    }
}
