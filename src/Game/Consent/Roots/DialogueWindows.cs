namespace Cellora.Consent;

/// <summary>Puts up the windows of the dialogues that lie above the screen lock.</summary>
static class DialogueWindows
{
    public static SceneObject Root(Component root) => new Canvas { Order = DrawOrder.Consent, With = { root } };

    /// <param name="template">Has a <typeparamref name="T"/> on its top object.</param>
    /// <param name="parent">Without one the window stands at the top of the scene.</param>
    public static T Make<T>(string template, SceneObject? parent = null) where T : Component
    {
        var made = Templates.Make(template) ?? throw new InvalidOperationException($"The resource '{template}' is null.");
        if (parent is null)
            Scenes.Add(made);
        else
            parent.Add(made);
        return made.FindComponent<T>()!;
    }

    /// <summary>A card that says how things stand, with one way on.</summary>
    public static PopupFrame Notice(string title, string icon, string text, HexButton button) => new(title)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                new Icon(icon, 96, Palette.Umber),
                new Label(text, Fonts.Body) { Wraps = true, Color = Palette.Slate },
                button,
            },
        },
    };
}
