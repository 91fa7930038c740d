namespace Cellora.Tools;

/// <summary>One tab in the bar of the panel.</summary>
sealed class CheatPadTabView : Component
{
    readonly Label titleText = new("", Fonts.Badge) { Anchor = Anchor.Fill, SizeDelta = new(-16, 0), Fit = Fit.Shrink };
    readonly ToggleActivator toggleActivator = new();
    Toggle toggle = null!;

    public SceneObject Layout() =>
        toggle = new Tab(titleText) { Height = 60, With = { this, toggleActivator, new Recycler(), titleText } };

    public void Init(string title, SceneObject activatorTarget, ToggleGroup toggleGroup, bool isOn)
    {
        titleText.Text = title;
        toggleActivator.activationObject = activatorTarget;
        toggle.IsOn = false;
        (toggle.Group, toggle.IsOn, toggle.Scale) = (toggleGroup, isOn, 1);
    }

    public void Choose() => toggle.IsOn = true;

    /// <summary>On its way back to the pool: it must not keep a view that the next tab may get.</summary>
    public void Leave() => (toggle.Group, toggle.IsOn, toggleActivator.activationObject) = (null, false, null);

    sealed class Tab(Label title) : Toggle
    {
        protected override void Draw(Painter painter)
        {
            title.Color = IsOn ? Palette.Slate : Palette.Cream;
            new Surface(IsOn ? Palette.Cream : Palette.Lagoon, 16).Draw(painter, Rect);
        }
    }
}
