/*
 * Creates the testers' panel once the user level is set and the cheat switch is on, and passes the
 * game's calls on to it. An initializer or a creation callback may be given before there is a
 * panel: both are kept here and handed over when DoCreateCheatPadManager makes one. Adding,
 * removing, opening and closing need the panel already; without it they log a warning and do
 * nothing.
 */
namespace Cellora.Tools;

/// <summary>The way to the testers' panel, which exists only while the profile's cheat switch is on.</summary>
sealed class CheatPadManager : Singleton<CheatPadManager>
{
    ICheatPadInitializer? tempInitializer;
    event Action<CheatPadObject>? onCreateCheatPadObject;

    public CheatPadObject? CheatPadObject
    {
        // A destroyed panel counts as none, so DoCreateCheatPadManager can make another in its
        // place.
        get => IsAlive(field) ? field : null;
        private set;
    }

    /// <summary>May be set before there is a panel.</summary>
    public ICheatPadInitializer? Initializer
    {
        get => CheatPadObject is { } panel ? panel.Initializer : tempInitializer;
        set
        {
            // Kept even while a panel exists, so that one made later in its place starts with the
            // same initializer.
            tempInitializer = value;
            CheatPadObject?.Initializer = value;
        }
    }

    /// <summary>The panel; whoever needs one in vain is told so in the log.</summary>
    CheatPadObject? Needed => HasCheatPad() ? CheatPadObject : null;

    public static void CreateCheatPadManager() => Profile.OnCompleteSetUserLv += static () =>
    {
        if (Profile.IsEnableCheat)
            Instance.DoCreateCheatPadManager();
    };

    public void DoCreateCheatPadManager()
    {
        if (CheatPadObject is not null)
            return;
        Log.Info("<color=cyan>CreateCheatPadManager</color>");
        if (Templates.Make(nameof(CheatPadObject)) is not { } root)
            return;
        var panel = CheatPadObject = Scenes.Add(root).FindComponent<CheatPadObject>()!;
        // May still be null: the panel reads it at its first opening and then falls back to
        // DefaultCheatPadInitializer.
        panel.Initializer = tempInitializer;
        onCreateCheatPadObject?.Invoke(panel);
    }

    /// <summary>Calls at once if the panel is there already.</summary>
    public void RegisterOnCreateCheatPadObject(Action<CheatPadObject>? afterCreateEvent)
    {
        if (CheatPadObject is { } panel)
            afterCreateEvent?.Invoke(panel);
        else
            onCreateCheatPadObject += afterCreateEvent;
    }

    /// <summary>
    /// No panel counts as closed. Unlike HasCheatPad, this question leaves no warning in the log.
    /// </summary>
    public bool IsActive() => CheatPadObject?.IsActive() == true;

    public bool HasCheatPad()
    {
        if (CheatPadObject is null)
            Log.Warning("CheatPadObject is null");
        return CheatPadObject is not null;
    }

    public void AddCheatPadView(ICheatPadViewCreator creator, string? removeKey, bool isOn) =>
        Needed?.AddCheatPadView(creator, removeKey, isOn);

    public void RemoveCheatPadView(string? removeKey) => Needed?.RemoveCheatPadView(removeKey);

    public void OpenCheatPad() => Needed?.OnGestureAccepted();

    public void CloseCheatPad() => Needed?.OnClickClose();

    [Obsolete("Call OpenCheatPad.")]
    public void OnGestureAccepted() => OpenCheatPad();

    [Obsolete("Call CloseCheatPad.")]
    public void OnClickClose() => CloseCheatPad();

    public void ActivateGestureDetector(bool activate) =>
        Needed?.Owner.FindAllBelow<BaseGestureDetector>().ForEach(detector => detector.Enabled = activate);
}
