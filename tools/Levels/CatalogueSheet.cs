/*
 * Reads the files of one folder when the sheet is created, so a missing file or a malformed row
 * throws from the constructor.
 */
using System.Globalization;
using Cellora.Data;

namespace Cellora.Levels;

/// <summary>What a designer edits: the packages, the quests and the boards drawn by hand.</summary>
sealed class CatalogueSheet(string folder)
{
    /// <summary>
    /// The first line is skipped as headings. PackagePlan splits a row at every comma and insists
    /// on 15 columns, so no text in this file may contain a comma.
    /// </summary>
    public PackagePlan[] Packages { get; } =
        [.. File.ReadLines(Path.Combine(folder, "Info.csv")).Skip(1).Where(row => row != "").Select(row => new PackagePlan(row))];

    public BoardBook Boards { get; } = new(File.ReadAllText(Path.Combine(folder, "boards.txt")));

    public Quest[] Quests { get; } = ReadQuests(Path.Combine(folder, "quests.csv"));

    static Quest[] ReadQuests(string path)
    {
        using var reader = new CsvFileReader(path);
        var (row, quests) = (new CsvRow(), new List<Quest>());
        // Moves past the first row, which would otherwise be parsed as a quest.
        reader.ReadRow(row);
        // The action column may be absent; it then becomes null, which CatalogueCheck accepts.
        while (reader.ReadRow(row))
            quests.Add(new()
            {
                num = int.Parse(row[0], CultureInfo.InvariantCulture),
                title = row[1],
                desc = row[2],
                completemessage = row[3],
                successmethod = row[4],
                cleartarget = row[5],
                action = row.Count > 6 ? row[6] : null,
                reward = "coin",
                rewardCount = 10,
            });
        return [.. quests];
    }
}
