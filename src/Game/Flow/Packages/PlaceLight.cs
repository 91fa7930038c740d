using Cellora.Data;

namespace Cellora.Flow;

/// <summary>Each package lies in a light of its own, by which players see that they have got somewhere.</summary>
static class PlaceLight
{
    /// <summary>What dims the colours of the night, and where: as the packages' names suggest. All others have the usual light.</summary>
    static readonly (string Color, string Packages)[] lights =
    [
        ("#FFE468", "Basic2 Basic13 ColorF ExpertH ExpertS MasterE MasterI"), // meadow
        ("#FF6CA8", "ColorA Basic11 Basic17 ExpertD ExpertL MasterB MasterH MasterP MasterT RotateB"), // dusk
        ("#B0A068", "Basic4 Basic8 ExpertE ExpertJ ExpertP MasterC MasterL MasterS WinterB"), // forest
        ("#E0CCFF", "Basic5 ColorC ColorE ColorG ExpertF ExpertK MasterD MasterK MasterO MasterQ SummerA RotateA"), // shore
        ("#FF9890", "ColorB Basic10 Basic20 ExpertA ExpertI ExpertO ExpertQ MasterF MasterN"), // stone
        ("#FF88D8", "Basic7 Basic14 Basic19 ExpertB ExpertG ExpertN ExpertR MasterG MasterM WinterA"), // late evening
    ];

    static readonly Dictionary<string, Color> byPackage = lights
        .SelectMany(static light => light.Packages.Split(' '), static (light, name) => (name, Color.Hex(light.Color))).ToDictionary();

    public static Color Of(Package package) => byPackage.GetValueOrDefault(package.name, Color.White);
}
