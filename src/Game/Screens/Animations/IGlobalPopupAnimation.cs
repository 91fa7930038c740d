namespace Cellora;

/// <summary>Takes the place of the own animation of every popup that it accepts.</summary>
interface IGlobalPopupAnimation : IPopupAnimation
{
    bool CanAnimateIn(string popupName);

    bool CanAnimateOut(string popupName);
}
