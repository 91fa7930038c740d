namespace Cellora;

/// <summary>Asks its conditions in every frame, the newest first, and runs the actions of those that hold.</summary>
[Guarded]
sealed class ReactiveVane : SingletonComponent<ReactiveVane>
{
    readonly List<ReactiveConditionBase> list = [];
    readonly List<ReactiveConditionBase> pass = [];

    static ReactiveConditionBase.ReactiveConditionParameter CurrentParameter => new(Clock.Time);

    /// <summary>Answers with those that were added; with no list when there were none.</summary>
    public List<ReactiveConditionBase>? Add(params ReactiveConditionBase[]? conditionArray)
    {
        if (conditionArray is null or [])
            return null;

        foreach (var condition in conditionArray)
            condition.Start(CurrentParameter);
        list.AddRange(conditionArray);
        return [.. conditionArray];
    }

    /// <summary>Removes them without their action or their end. False when none is named.</summary>
    public bool DestroyItemForced(params ReactiveConditionBase[]? conditionArray)
    {
        if (conditionArray is null or [])
            return false;
        list.RemoveAll(condition => conditionArray.Contains(condition));
        return true;
    }

    public void UpdateAllTasks()
    {
        pass.Clear();
        pass.AddRange(list); // an action may add and remove conditions
        for (var i = pass.Count - 1; i >= 0; i--)
            if (list.Contains(pass[i]) && (pass[i].ShouldBeDestroyed() || Update(pass[i])))
                list.Remove(pass[i]);
    }

    protected override void OnFrame() => UpdateAllTasks();

    /// <summary>True when the condition has ended.</summary>
    static bool Update(ReactiveConditionBase condition)
    {
        condition.HandleOnUpdate(CurrentParameter);
        if (condition.IsExecutable())
            condition.DoAction();
        if (!condition.IsEndable())
            return false;
        condition.End();
        return true;
    }
}
