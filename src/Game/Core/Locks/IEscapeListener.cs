namespace Cellora;

/// <summary>A screen that can be on top, where it gets the back key.</summary>
interface IEscapeListener
{
    void OnEscape();
}
