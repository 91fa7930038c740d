namespace Cellora.Tools;

/// <summary>Watches the keyboard for hot keys, and lists them on request.</summary>
[Guarded(GuardFamily.Utility)]
sealed partial class HotKeyView : Component
{
    readonly List<KeyRegistry> keyRegistries = [];

    /// <summary>The one that runs while its key is held.</summary>
    KeyRegistry? continuous;

    /// <summary>The single ones of the last press, while they wait for its end.</summary>
    Action? pendingAction;
    Key pressedTriggerKey;

    public IReadOnlyList<KeyRegistry> KeyRegistries => keyRegistries;

    public bool Disabled { get; set; }

    public void AddKeyRegistry(KeyRegistry keyBinding) => keyRegistries.Add(keyBinding);

    /// <param name="caller">Null means the global ones.</param>
    public void RemoveKeyRegistry(object? caller) => keyRegistries.RemoveAll(registry => registry.caller == caller);

    public void RemoveAllKeyRegistries() => keyRegistries.Clear();

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (Disabled)
            return;
        if (Input.AnyWentDown)
            CheckTriggeredHotkey();
        else if (Input.WentUp(pressedTriggerKey) || !Input.AnyHeld)
            InvokeCachedMethod();
        else if (continuous is not null && Input.IsHeld(continuous.keyBinding.keyCode))
            continuous.Invoke();
    }

    /// <summary>The longest combination wins. A key that may be the start of a longer one waits until it is let go.</summary>
    void CheckTriggeredHotkey()
    {
        (pendingAction, pressedTriggerKey, continuous) = (null, Key.None, null);
        var longest = keyRegistries.Where(static registry => registry.IsTriggered)
            .GroupBy(static registry => registry.keyBinding.subKeyCodes.Length)
            .MaxBy(static group => group.Key);
        if (longest is null)
            return;
        foreach (var registry in longest)
            if (registry.isContinuous)
                continuous = registry;
            else
                (pendingAction, pressedTriggerKey) = (pendingAction + registry.Invoke, registry.keyBinding.keyCode);
        if (continuous is null && !keyRegistries.Exists(static registry => registry.IsBegun))
            InvokeCachedMethod();
    }

    void InvokeCachedMethod()
    {
        var action = pendingAction;
        (pendingAction, pressedTriggerKey) = (null, Key.None);
        action?.Invoke();
    }
}
