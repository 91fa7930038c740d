namespace Cellora.Tools;

/// <summary>Shows an object while the toggle that it stands on is on.</summary>
class ToggleActivator : Component
{
    public SceneObject? activationObject;

    public virtual void OnValueChanged(bool changed) => activationObject?.Active = changed;

    protected override void OnCreated()
    {
        var toggle = (Toggle)Owner;
        toggle.Changed += OnValueChanged;
        OnValueChanged(toggle.IsOn);
    }
}
