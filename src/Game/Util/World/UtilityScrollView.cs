using System.Numerics;
using System.Reflection;

namespace Cellora;

/// <summary>
/// Pages in the world that are dragged one by one, along any chain of places. A collider beside it marks where it can be taken.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed partial class UtilityScrollView : Component
{
    const float SlotHeight = 2;
    const float Lift = 1;
    const float HighestUnlifted = 10;

    public Camera? viewCamera;

    /// <summary>The parent of the pages, which is what moves.</summary>
    public SceneObject itemRoot = null!;

    public List<SceneObject> items = [];
    public int currentIndex;

    /// <summary>The pages come to rest lower, to leave room for a slot above them.</summary>
    public bool haveExpendSlot;

    /// <summary>Its components get the three messages: each names a method that takes the object of this view.</summary>
    public SceneObject? targetObject;

    public string messageScrollBegin = "";
    public string messageScroll = "";
    public string messageScrollEnd = "";

    int targetIndex;
    Vector3 initPosition;

    public event Action<UtilityScrollView>? onScrollBegin;

    /// <summary>The pages have begun to move, or another one is about to be shown.</summary>
    public event Action<UtilityScrollView>? onScroll;

    public event Action<UtilityScrollView>? onScrollEnd;

    public int GetScrollIndex() => currentIndex;

    public void SetScrollIndex(int index, float time)
    {
        Tweens.Complete(itemRoot);
        index = Math.Min(index, items.Count - 1);
        if (index != currentIndex)
            Notify(messageScroll, onScroll);
        currentIndex = targetIndex = index;
        if (items.Count == 0)
            return;

        if (time > 0)
        {
            itemRoot.MoveTo(RestOf(index), time, Ease.InOutCubic).OnComplete(ScrollEnd);
            return;
        }
        itemRoot.Position = RestOf(index);
        ScrollEnd();
    }

    public void ScrollEnd() => Notify(messageScrollEnd, onScrollEnd);

    protected override void OnCreated()
    {
        if (itemRoot.Parent != Owner)
            Log.Warning("Item Root's Parent must be ScrollView!!!");
        if (Vector2.Distance(itemRoot.ScaleXY, Vector2.One) >= Tiny)
            Log.Warning("Item Root's LocalScale must be Vector3.one!!!");
        foreach (var _ in items.Where(item => item.Parent != itemRoot))
            Log.Warning("Scroll Items Root's Parent must be ItemRoot!!!");
        viewCamera ??= Camera.Main;
        initPosition = itemRoot.Position;
    }

    protected override void OnStarted() => SetScrollIndex(currentIndex, 0);

    /// <summary>Pages that are stacked downward rest a little higher, all but the first.</summary>
    [NonTryCatchable]
    Vector3 RestOf(int index)
    {
        var rest = itemRoot.WorldPosition - items[index].WorldPosition + initPosition;
        if (haveExpendSlot)
            rest.Y -= SlotHeight;
        if (rest.X >= 0 && (index > 0 || rest.Y > HighestUnlifted))
            rest.Y += Lift;
        return rest;
    }

    [NonTryCatchable]
    void Notify(string? message, Action<UtilityScrollView>? listeners)
    {
        if (IsAlive(targetObject) && !string.IsNullOrEmpty(message))
            Send(targetObject, message);
        listeners?.Invoke(this);
    }

    [NonTryCatchable]
    void Send(SceneObject target, string message)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var isReceived = false;
        foreach (var receiver in target.Components.ToList())
            if (receiver.GetType().GetMethod(message, any) is { } method)
            {
                method.Invoke(receiver, method.GetParameters().Length == 0 ? [] : [Owner]);
                isReceived = true;
            }
        if (!isReceived)
            Log.Error($"No component of {target} has a method '{message}'.");
    }
}
