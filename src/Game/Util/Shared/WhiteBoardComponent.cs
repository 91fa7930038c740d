namespace Cellora;

/// <summary>A component that anybody can reach by its type while it exists. Of several, the one that came last answers.</summary>
abstract class WhiteBoardComponent<T> : Component where T : WhiteBoardComponent<T>
{
    public static T? Instance => WhiteBoard.Instance.Read<T>(Name);

    protected static string Name => typeof(T).Name;

    protected override void OnCreated() => WhiteBoard.Instance.Write(Name, Owner);

    protected override void OnDestroyed()
    {
        if (WhiteBoard.Instance.Read(Name) == Owner) // a successor may have come before this one went
            WhiteBoard.Instance.Erase(Name);
    }
}
