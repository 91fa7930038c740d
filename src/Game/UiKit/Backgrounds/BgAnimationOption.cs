/*
 * Keeps the player's choice in the preferences and raises a static event after each write, on
 * which the enabled components switch their targets on or off.
 */
namespace Cellora;

/// <summary>The player's switch for moving backgrounds. As a component it makes the parts of one background obey it.</summary>
sealed class BgAnimationOption : Component
{
    public const string PREFS_KEY = "BG_ANIMATION_ON";

    public SceneObject?[] hideTargets = [];
    public Component?[] disableTargets = [];

    /// <summary>
    /// The event is static and would carry its listeners over a reset.
    /// </summary>
    static BgAnimationOption() => App.Resetting += () => OnChanged = null;

    public static event Action? OnChanged;

    public static bool IsOn
    {
        get => Preferences.GetInt(PREFS_KEY, 1) == 1;
        set
        {
            Preferences.Set(PREFS_KEY, value ? 1 : 0);
            Preferences.Save();
            OnChanged.Raise();
        }
    }

    public void Apply()
    {
        var isOn = IsOn;
        foreach (var target in hideTargets)
            target?.Active = isOn;
        foreach (var target in disableTargets)
            target?.Enabled = isOn;
    }

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(() => OnChanged += Apply, () => OnChanged -= Apply);
        // A change made while this was disabled did not reach it, so it catches up here.
        Apply();
    }
}
