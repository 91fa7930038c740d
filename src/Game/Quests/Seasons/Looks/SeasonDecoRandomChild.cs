namespace Cellora.Quests;

/// <summary>Shows one of its object's children, another one perhaps at each visit.</summary>
sealed class SeasonDecoRandomChild : Component
{
    protected override void OnEnabled()
    {
        var children = Owner.Children.ToArray();
        var chosen = children.Length > 0 ? Chance.ForLooks.Next(children.Length) : 0;
        for (var i = 0; i < children.Length; i++)
            children[i].Active = i == chosen;
    }
}
