namespace Cellora;

sealed class PuzzleSetup : FolderSetup
{
    /// <summary>A drawing among the resources goes before a tile of the same name.</summary>
    public override void AddTemplates()
    {
        SpriteCacheHelper.AddSpriteCacheScriptable(new() { atlases = [new ShippedSprites(), new TileArt()] });
        Templates.Add(Widget.TemplateOf(typeof(BoxWidgetHandler)), BoxWidgetHandler.Layout);
        Templates.Add(Widget.TemplateOf(typeof(BoxRootWidgetHandler)), BoxRootWidgetHandler.Layout);
        Templates.Add(Widget.TemplateOf(typeof(BoardWidgetHandler)), BoardWidgetHandler.Layout);
        Templates.Add(Widget.TemplateOf(typeof(HinderWidgetHandler)), HinderWidgetHandler.Layout);
    }
}
