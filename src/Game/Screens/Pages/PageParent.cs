namespace Cellora;

/// <summary>Holds the pages of a scene. Those that the scene brings along are hidden and registered when it starts.</summary>
sealed class PageParent : Component
{
    protected override void OnCreated()
    {
        foreach (var page in Owner.FindAllBelow<PageHandler>())
        {
            page.Hide();
            PageManager.Add(page.GetName(), page);
        }
    }

    protected override void OnDestroyed() => PageManager.RemoveDestroyed();
}
