using System.Globalization;

namespace Cellora;

public sealed partial class PackageReader
{
    /// <summary>The first eight columns of a sheet's row; further ones belong to others.</summary>
    public static PackageGenerator.Info ReadInfo(string[] columns) => new()
    {
        packName = columns[0],
        index = columns[1],
        boardSize = columns[2],
        blockCount = columns[3],
        fakeCount = int.Parse(columns[4], CultureInfo.InvariantCulture),
        rotatePackage = bool.Parse(columns[5]),
        minBlockTile = int.Parse(columns[6], CultureInfo.InvariantCulture),
        maxBlockTile = int.Parse(columns[7], CultureInfo.InvariantCulture),
    };
}
