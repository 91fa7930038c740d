namespace Cellora;

/// <summary>The smaller choice within a tab.</summary>
sealed class SubTabs : Tabs
{
    public SubTabs(params (string Text, string Icon)[] tabs) : base(ButtonLook.Petrol, Fonts.Badge, tabs) => Size = new(416, 64);
}
