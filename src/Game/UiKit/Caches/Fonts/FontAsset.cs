namespace Cellora;

/// <summary>
/// A weight of the game's letters, under a name that a string table can give. Other scripts come from the system.
/// </summary>
sealed record FontAsset(string Name, int Weight)
{
    /// <summary>As the shipped list calls it.</summary>
    public static string NameOf(Font font) => font.Weight switch
    {
        >= 700 => "Inter-Bold",
        >= 600 => "Inter-SemiBold",
        >= 500 => "Inter-Medium",
        _ => "Inter-Regular",
    };

    public Font ApplyTo(Font font) => font with { Weight = Weight };
}
