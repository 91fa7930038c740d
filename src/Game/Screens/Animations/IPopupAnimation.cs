namespace Cellora;

/// <summary>How a popup comes and goes: a component on the popup's own object.</summary>
interface IPopupAnimation
{
    Task AnimationIn();

    Task AnimationOut();
}
