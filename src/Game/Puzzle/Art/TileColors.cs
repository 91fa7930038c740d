namespace Cellora;

/// <summary>The glaze of a tile, from its face to the edge that stands on the board.</summary>
readonly record struct TileColors(string Face, string Light, string Low, string Seam, string Side)
{
    static readonly Dictionary<string, TileColors> all = new()
    {
        ["block_pink"] = new("#E693A7", "#F8ADBE", "#D78599", "#C27689", "#A05F6F"),
        ["block_sky"] = new("#74BEED", "#93D4FE", "#66B0DE", "#599EC9", "#4682A7"),
        ["block_yellow"] = new("#FBE05E", "#FFF8BB", "#F3CE4B", "#E6B941", "#CB9A36"),
        ["block_green"] = new("#2A7347", "#49865E", "#1A663B", "#09552E", "#013A1D"),
        ["block_orange"] = new("#DA7016", "#E78E42", "#CC6001", "#B65206", "#933B00"),
        ["block_purple"] = new("#5E2273", "#6F3C83", "#511366", "#410353", "#360246"),
        ["block_brown"] = new("#653823", "#754E38", "#582C19", "#471E0F", "#3D180D"),
        ["block_mint"] = new("#A0E6D3", "#BEFBEA", "#92D7C4", "#83C5B3", "#6EA797"),
        ["block_water"] = new("#1D679E", "#407CAD", "#085A90", "#024A79", "#013254"),
        ["block_violet"] = new("#9480DD", "#A998EC", "#8772CE", "#7663B8", "#5D4B95"),
        ["block_gold"] = new("#DCA833", "#E9C362", "#D29721", "#C3841A", "#A56813"),
        ["block_red"] = new("#C12F20", "#D15342", "#B11C0E", "#9A0B01", "#700300"),
        ["block_grey"] = new("#7D8386", "#93989B", "#707679", "#606669", "#484D4F"),
        ["block_black"] = new("#222D33", "#353F44", "#172228", "#0B151A", "#060E13"),
    };

    public static bool TryFind(string name, out TileColors colors) => all.TryGetValue(name, out colors);
}
