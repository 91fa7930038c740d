namespace Cellora;

/// <summary>Hands out copies of one object again and again. A copy is free whenever it is inactive, whoever made it so.</summary>
[Guarded(GuardFamily.Utility)]
sealed class ObjectRecycler
{
    readonly List<SceneObject> objectList = [];
    readonly int totalObjectsAtStart;
    SceneObject? objectToRecycle;
    SceneObject? parent;

    public ObjectRecycler() { }

    public ObjectRecycler(SceneObject go, int totalObjectsAtStart) =>
        Init(go, this.totalObjectsAtStart = totalObjectsAtStart, null);

    /// <summary>Tells how many copies are free, and how many there are.</summary>
    public event Action<int, int>? onObjectRecyclerChanged;

    /// <summary>A free copy, made active; a new one when all are in use.</summary>
    [NonTryCatchable]
    public SceneObject nextFree
    {
        get
        {
            var copy = objectList.Find(copy => !copy.Active) ?? AddCopy();
            copy.Active = true;
            Report();
            return copy;
        }
    }

    public void Init() => Init(parent);

    public void Init(SceneObject? parent) => Init(objectToRecycle, totalObjectsAtStart, parent);

    /// <summary>Earlier copies are forgotten, not destroyed.</summary>
    public void Init(SceneObject? go, int totalObjectsAtStart, SceneObject? parent)
    {
        objectList.Clear();
        (objectToRecycle, this.parent) = (go, parent);
        for (var i = 0; i < totalObjectsAtStart; i++)
            AddCopy().Active = false;
    }

    public void freeObject(SceneObject objectToFree)
    {
        objectToFree.Active = false;
        Report();
    }

    public void freeAll() => objectList.ForEach(copy => copy.Active = false);

    [NonTryCatchable]
    SceneObject AddCopy()
    {
        var copy = objectToRecycle?.Copy() ?? throw new InvalidOperationException("Nothing to copy: call Init with an object.");
        copy.AttachKeepingWorld(IsAlive(parent) ? parent : Scenes.Current);
        objectList.Add(copy);
        return copy;
    }

    void Report() => onObjectRecyclerChanged?.Invoke(objectList.Count(copy => !copy.Active), objectList.Count);
}
