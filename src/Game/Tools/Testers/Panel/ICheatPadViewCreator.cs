namespace Cellora.Tools;

/// <summary>Describes a tab of the panel.</summary>
interface ICheatPadViewCreator
{
    string GetTabTitle();

    /// <summary>A template: an element with a <see cref="Recycler"/>.</summary>
    string GetViewName();
}
