namespace Cellora;

/// <summary>All that a season changes for the eye: the three stops of the night, and one motif.</summary>
sealed class SeasonLook(Color top, Color middle, Color bottom, string? motif)
{
    public static readonly SeasonLook Usual = new(Palette.NightTop, Palette.NightMiddle, Palette.NightBottom, null);

    static readonly Dictionary<string, SeasonLook> seasons = new()
    {
        ["valentine"] = new("#682848", "#481F3A", "#24132A", "season_valentine"),
        ["easter"] = new("#4F4785", "#383566", "#1C1C3C", "season_easter"),
        ["summer"] = new("#0F568A", "#0D416E", "#092442", "season_summer"),
        ["halloween"] = new("#5C3220", "#3A222A", "#1A131F", "season_halloween"),
        ["black-friday"] = new("#363C43", "#23282E", "#111417", "season_black_friday"),
        ["christmas"] = new("#1B523B", "#133C2F", "#0A221D", "season_christmas"),
    };

    SeasonLook(string top, string middle, string bottom, string motif)
        : this(Color.Hex(top), Color.Hex(middle), Color.Hex(bottom), motif) { }

    public Color Top => top;

    public Color Middle => middle;

    public Color Bottom => bottom;

    /// <summary>The name of its drawing. The usual look has none.</summary>
    public string? Motif => motif;

    public static SeasonLook? Find(string name) => seasons.GetValueOrDefault(name);
}
