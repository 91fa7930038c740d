using System.Collections;
using System.Numerics;

namespace Cellora;

/// <summary>Pops the buttons below its object in, row by row, each time it becomes active.</summary>
sealed class ChainPopBuilder : Component
{
    const float PopSeconds = 0.2f;
    const float BounceScale = 0.95f;

    List<Control> items = [];

    public enum Y_DIRECTION { UP, DOWN }

    /// <summary>The way that the popping travels.</summary>
    public Y_DIRECTION Direction { get; init; } = Y_DIRECTION.DOWN;

    public float DelaySecOnStart { get; init; }

    public float PopIntervalSec { get; init; } = 0.03f;

    /// <summary>Buttons with the name of one of these stay as they are.</summary>
    public IReadOnlyList<SceneObject> IgnoreList { get; init; } = [];

    protected override void OnCreated() => Init();

    protected override void OnEnabled() => Run(AnimateChainPop());

    public void Init() => items =
    [
        .. Owner.FindAllBelow<Control>()
            .Where(item => IgnoreList.All(ignored => ignored.Name != item.Name))
            .OrderBy(item => IsAscending() ? item.WorldPosition.Y : -item.WorldPosition.Y),
    ];

    public bool IsAscending() => Direction != Y_DIRECTION.DOWN;

    public IEnumerator AnimateChainPop()
    {
        Tweens.Complete(this);
        if (items.Count == 0)
        {
            yield return Wait.Seconds(0.01f); // whoever fills the panel may not have had its turn yet
            Init();
        }
        if (Device.PrefersLessMotion)
        {
            items.ForEach(static item => item.Active = true);
            yield break;
        }

        foreach (var (index, row) in items.GroupBy(static item => item.WorldPosition.Y).ToArray().Index())
            foreach (var item in row)
                MakeTweener(item).After(DelaySecOnStart + PopIntervalSec * index).Key(this);
    }

    /// <summary>The item is gone from this call on, until its time has come.</summary>
    static Tween MakeTweener(SceneObject item)
    {
        var scale = item.ScaleXY;
        return new Sequence(item)
            .Append(item.ScaleTo(scale, PopSeconds, Ease.InQuad).From(Vector2.Zero).OnComplete(() => item.Scale = BounceScale))
            .Append(item.ScaleTo(scale, PopSeconds, Ease.InOutBack))
            .OnStart(() => item.Active = true);
    }
}
