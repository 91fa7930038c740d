namespace Cellora;

/// <summary>Registers what the board is made of.</summary>
public static class PuzzleWidgets
{
    public static void Register()
    {
        SpriteCacheHelper.AddSpriteCacheScriptable(new() { atlases = [new TileArt()] });
        Templates.Add(Widget.TemplateOf(typeof(BoxWidgetHandler)), BoxWidgetHandler.Layout);
        Templates.Add(Widget.TemplateOf(typeof(BoxRootWidgetHandler)), BoxRootWidgetHandler.Layout);
        Templates.Add(Widget.TemplateOf(typeof(BoardWidgetHandler)), BoardWidgetHandler.Layout);
        Templates.Add(Widget.TemplateOf(typeof(HinderWidgetHandler)), HinderWidgetHandler.Layout);
    }
}
