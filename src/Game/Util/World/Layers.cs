namespace Cellora;

/// <summary>The layers that have a name. A camera's mask has one bit for each.</summary>
static class Layers
{
    public const int Default = 0;
    public const int UI = 5;
    public const int Unknown = -1;

    public static int NameToLayer(string name) => name switch
    {
        nameof(Default) => Default,
        nameof(UI) => UI,
        _ => Unknown,
    };
}
