namespace Cellora;

/// <summary>A popup animation that moves a panel. For players who prefer less motion the whole popup fades instead.</summary>
abstract class PanelAnimation : Component, IPopupAnimation
{
    public Task AnimationIn() => Device.PrefersLessMotion ? LessMotion.FadeIn(Owner) : MoveIn();

    public Task AnimationOut() => Device.PrefersLessMotion ? LessMotion.FadeOut(Owner) : MoveOut();

    protected abstract Task MoveIn();

    protected abstract Task MoveOut();
}
