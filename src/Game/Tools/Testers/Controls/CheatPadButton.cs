namespace Cellora.Tools;

/// <summary>Runs one cheat. It comes from the pool, and forgets its cheat when it goes back.</summary>
sealed class CheatPadButton : CheatPadElement
{
    readonly SmallButton button = new(ButtonLook.Petrol, "");

    public override bool Interactable
    {
        get => button.Interactable;
        set => button.Interactable = value;
    }

    public SceneObject Layout()
    {
        button.Add(this);
        button.Add(new Recycler());
        return button;
    }

    public void Initialize(CheatInfo info)
    {
        (button.Scale, button.Text) = (1, info.attribute.ButtonName);
        button.Click += info.Run;
    }

    protected override void OnDisabled() => button.RemoveListeners();
}
