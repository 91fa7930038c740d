using System.Numerics;

namespace Cellora.Tools;

/// <summary>The testers' panel: a bar of tabs over the whole game, each with a view from the pool.</summary>
sealed partial class CheatPadObject : Component, IEscapeListener
{
    readonly ToggleGroup toggleGroup = new();
    readonly List<CheatViewInfo> cheatViewInfos = [];
    bool isInitialized;

    public ICheatPadInitializer? Initializer { get; set; }

    /// <summary>The panel is open.</summary>
    public new bool IsActive() => canvas.ActiveInTree;

    public void OnGestureAccepted()
    {
        if (!Profile.IsEnableCheat || canvas.Active)
            return;
        if (!isInitialized)
            Initialize();
        SetOpen(true);
    }

    public void OnClickClose()
    {
        if (canvas.Active)
            SetOpen(false);
    }

    public void OnEscape() => OnClickClose();

    /// <summary>Tabs that were added before the first opening stay in front of the usual ones.</summary>
    public void Initialize()
    {
        Initializer ??= new DefaultCheatPadInitializer();
        foreach (var creator in Initializer.CheatPadViewCreators)
            AddCheatPadView(creator, null, false);
        canvas.Reference = Initializer.ReferenceScale;
        ShowFirstTab();
        isInitialized = true;
    }

    public void AddCheatPadView(ICheatPadViewCreator creator, string? removeKey, bool isOn)
    {
        var tab = Pool.GetItem<CheatPadTabView>(nameof(CheatPadTabView), tabBar)!;
        var view = (Element)Pool.GetItem(creator.GetViewName(), viewParent);
        (view.Anchor, view.SizeDelta, view.Offset, view.Scale) = (Anchor.Fill, Vector2.Zero, Vector2.Zero, 1);
        view.Active = false;
        tab.Init(creator.GetTabTitle(), view, toggleGroup, isOn);
        cheatViewInfos.Add(new(removeKey, view, tab));
    }

    /// <param name="removeKey">Null takes all tabs that were added without one.</param>
    public void RemoveCheatPadView(string? removeKey)
    {
        foreach (var info in cheatViewInfos.FindAll(info => info.removeKey == removeKey))
        {
            info.tab.Leave();
            Pool.Abandon(info.tab.Owner);
            Pool.Abandon(info.view);
            cheatViewInfos.Remove(info);
        }
        if (toggleGroup.Current is { IsOn: false })
            ShowFirstTab();
    }

    /// <summary>A popup that opens meanwhile lies below the panel, and gets the back key after it.</summary>
    protected override void OnFrame()
    {
        if (canvas.Active && EscapeButtonHandler.Instance.Listeners is [.., IPopupHandler])
            SetOpen(true);
    }

    void ShowFirstTab() => cheatViewInfos.FirstOrDefault()?.tab.Choose();

    /// <summary>The board hears the raw pointer, and would take a click on the panel for a move.</summary>
    void SetOpen(bool isOpen)
    {
        canvas.Active = isOpen;
        InputManagerWithStylusPen.Ensure();
        InputManagerWithStylusPen.Instance.Enabled = !isOpen;
        EscapeButtonHandler.Instance.RemoveListener(this);
        if (isOpen)
            EscapeButtonHandler.Instance.PushListener(this);
    }

    sealed record CheatViewInfo(string? removeKey, Element view, CheatPadTabView tab);
}
