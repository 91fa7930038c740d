namespace Cellora;

/// <summary>Something that is done once, perhaps only some frames after it was begun.</summary>
interface ITask
{
    event Action? OnComplete;

    bool IsDone { get; }

    /// <summary>Begins. A task that answers <see cref="R7NConstants.Fail"/> will never be done.</summary>
    int Execute();
}
