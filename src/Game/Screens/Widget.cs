namespace Cellora;

/// <summary>Makes the small views that are needed again and again: cells, blocks, coins, rows of a list.</summary>
static class Widget
{
    /// <summary>The template of a view stands under its name without "Handler".</summary>
    public static string TemplateOf(Type handler) => "widgets/" + handler.Name.Replace("Handler", "");

    /// <summary>A new view that belongs to the caller. It comes to life with its parent.</summary>
    public static T? Create<T>() where T : class
    {
        var template = TemplateOf(typeof(T));
        if (!Templates.Has(template))
        {
            Debugger.Error($"There is no template '{template}' for {typeof(T).Name}: add it where the game registers its templates.");
            return null;
        }
        if (Templates.Make(template) is { } copy)
            return copy.FindComponent<T>();
        Debugger.Error($"Widget.Create Fail : {typeof(T).FullName}");
        return null;
    }
}
