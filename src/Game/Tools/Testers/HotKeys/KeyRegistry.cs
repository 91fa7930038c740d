using System.Reflection;

namespace Cellora.Tools;

/// <summary>A hot key that counts now.</summary>
/// <param name="caller">The page or popup that it belongs to; none for a global one.</param>
sealed record KeyRegistry(object? caller, HotKeyBinding keyBinding, bool isContinuous)
{
    /// <summary>The keys that the methods declare with marks of one kind.</summary>
    public static IEnumerable<KeyRegistry> Of<TMark>(object? caller, IEnumerable<MethodInfo> methods)
        where TMark : KeyAttribute =>
        methods.SelectMany(
            static method => method.GetCustomAttributes<TMark>(),
            (method, mark) =>
                new KeyRegistry(caller, new(mark.KeyCode, mark.SubKeyCodes, mark.Comment, method), mark.IsContinuous));

    public bool IsTriggered => Input.WentDown(keyBinding.keyCode) && keyBinding.subKeyCodes.All(Input.IsHeld);

    /// <summary>One of its sub keys has just gone down, so its main key may follow.</summary>
    public bool IsBegun => !Input.IsHeld(keyBinding.keyCode) && keyBinding.subKeyCodes.Any(Input.WentDown);

    public void Invoke()
    {
        ColoredDebug.Log((isContinuous ? "Continuous Invoke: " : "Invoke: ") + keyBinding.comment, DebugColor.Lime);
        keyBinding.method.Invoke(caller, BindingFlags.DoNotWrapExceptions, null, null, null);
    }
}
