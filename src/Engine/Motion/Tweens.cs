namespace Cellora.Engine;

/// <summary>All running tweens. They are found by key: their target, or what <see cref="Tween.Key"/> named.</summary>
public static class Tweens
{
    static readonly List<Tween> running = [];

    public static bool IsRunning(object key) => running.Exists(tween => !tween.IsOver && tween.HasKey(key));

    /// <summary>Stops them where they are; nothing is called. Safe inside a callback and when none runs.</summary>
    public static void Kill(object key)
    {
        foreach (var tween in Of(key))
            tween.Kill();
    }

    /// <summary>Lets them jump to their end; see <see cref="Tween.Complete"/>.</summary>
    public static void Complete(object key, bool callbacks = true)
    {
        foreach (var tween in Of(key))
            tween.Complete(callbacks);
    }

    /// <summary>Stops only those of these kinds. Steps of a sequence are the sequence's own business.</summary>
    public static void Kill(SceneObject thing, TweenKinds kinds) => Of(thing, kinds).ForEach(static tween => tween.Kill());

    /// <summary>Lets only those of these kinds jump to their end.</summary>
    public static void Complete(SceneObject thing, TweenKinds kinds, bool callbacks = true) =>
        Of(thing, kinds).ForEach(tween => tween.Complete(callbacks));

    public static void CompleteAll()
    {
        foreach (var tween in running.ToArray())
            tween.Complete();
    }

    internal static void Add(Tween tween) => running.Add(tween);

    /// <summary>A tween in a sequence is led by the sequence.</summary>
    internal static void HandOver(Tween tween) => running.Remove(tween);

    internal static void Step()
    {
        var count = running.Count; // those that a callback starts begin in the next frame
        for (var i = 0; i < count && i < running.Count; i++)
            if (!running[i].IsOver)
                running[i].Advance();
        if (count > 0)
            App.Stir();
        running.RemoveAll(static tween => tween.IsOver);
    }

    /// <summary>Whoever awaits one is left behind, or it would go on in the middle of the next start.</summary>
    internal static void Reset() => running.Clear();

    static List<Tween> Of(object key) => running.FindAll(tween => !tween.IsOver && tween.HasKey(key));

    static List<Tween> Of(SceneObject thing, TweenKinds kinds) => running.FindAll(tween => !tween.IsOver && tween.IsOf(thing, kinds));
}
