namespace Cellora;

/// <summary>The colours of the interface by what they are for. Tiles bring their own.</summary>
static class Palette
{
    // Background, from top to bottom.
    public static readonly Color NightTop = Color.Hex("#1A5763");
    public static readonly Color NightMiddle = Color.Hex("#113F4B");
    public static readonly Color NightBottom = Color.Hex("#0A2430");

    /// <summary>Banner strip, coin counter, quiet strips.</summary>
    public static readonly Color Ink = Color.Hex("#0B1F2A");

    // Ordinary buttons and what is locked.
    public static readonly Color Lagoon = Color.Hex("#226270");
    public static readonly Color Tide = Color.Hex("#32798A");
    public static readonly Color DeepWater = Color.Hex("#1A4A56");

    /// <summary>Second text on dark.</summary>
    public static readonly Color Mist = Color.Hex("#BAD7D6");

    /// <summary>Panels and board; first text on dark.</summary>
    public static readonly Color Cream = Color.Hex("#FBF3E2");
    public static readonly Color Linen = Color.Hex("#EFE3C9");
    public static readonly Color Sand = Color.Hex("#DCCBA6");
    public static readonly Color Clay = Color.Hex("#B9A479");

    /// <summary>First text on cream and amber.</summary>
    public static readonly Color Slate = Color.Hex("#1A2B33");

    /// <summary>Second text on cream.</summary>
    public static readonly Color Umber = Color.Hex("#6A5840");

    /// <summary>The one next step, and what was won.</summary>
    public static readonly Color Amber = Color.Hex("#F5AE2E");
    public static readonly Color Honey = Color.Hex("#FFCB66");
    public static readonly Color Rust = Color.Hex("#B0690C");

    /// <summary>Loss, warning, news.</summary>
    public static readonly Color Coral = Color.Hex("#CB3F27");
    public static readonly Color CoralLight = Color.Hex("#E9684E");
    public static readonly Color CoralDark = Color.Hex("#7F2214");
    public static readonly Color CoralText = Color.Hex("#B03420");

    /// <summary>The lower side of what is petrol.</summary>
    public static readonly Color Abyss = Color.Hex("#0A2933");

    // What is disabled or locked, and the text on it: on dark, and on cream.
    public static readonly Color Idle = Color.Hex("#1F515D");
    public static readonly Color IdleText = Color.Hex("#A9C9C9");
    public static readonly Color IdleOnCream = Color.Hex("#DDD1B6");
    public static readonly Color IdleTextOnCream = Color.Hex("#665639");

    /// <summary>Below panels: a solid edge, never a blur.</summary>
    public static readonly Color Shadow = Color.Hex("#061620").Fade(0.35f);

    /// <summary>Over everything behind a popup.</summary>
    public static readonly Color Dimming = Color.Hex("#071A24").Fade(0.74f);

    // A hard level: what lies over the night, its tag, and its ring on a dark ground.
    public static readonly Color HardNight = Color.Hex("#4A1248").Fade(0.62f);
    public static readonly Color HardTag = Color.Hex("#7A2F8F");
    public static readonly Color HardLight = Color.Hex("#B98AD6");

    /// <summary>Lets drawings name these colours: <c>fill="var(--Cream)"</c>.</summary>
    public static void ShareWithDrawings()
    {
        foreach (var field in typeof(Palette).GetFields())
            Sprites.AddColor(field.Name, (Color)field.GetValue(null)!);
    }
}
