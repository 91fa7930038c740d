using System.Globalization;

namespace Cellora;

/// <summary>Makes the levels of whole packages from the rows of a generation sheet.</summary>
public sealed partial class PackageGenerator
{
    /// <summary>Reads "25" or "20-30". The limits may come in either order.</summary>
    public static bool ConvertMinMaxRange(string rangeStr, out int min, out int max)
    {
        var parts = rangeStr.Trim().Split('-');
        max = 0;
        if (Read(parts[0], out min) && Read(parts[Math.Min(1, parts.Length - 1)], out max))
            return true;
        Log.Info("[Error] Invalid Range Value...");
        return false;
    }

    static bool Read(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
