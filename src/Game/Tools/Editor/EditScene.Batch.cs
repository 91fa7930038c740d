/*
 * Lets the user edit the rows that describe packages to make, along with the options of a batch
 * run. The controls are bound through delegates, so the row fields show whatever row SheetRow
 * picks at that moment. SheetRow works that out from rowNumber and the list held by
 * packageGenerator, which AddRow and the Remove button change directly. The buttons then hand the
 * work on files to packageGenerator, packageReader and Validator.
 */
using static Cellora.Tools.EditorForm;

namespace Cellora.Tools;

// The panel of the batch run, which takes the place of the generator's. It shows the sheet one row at a time.
partial class EditSceneHandler
{
    /// <summary>Stands in while the sheet has no rows, out of sight.</summary>
    readonly PackageGenerator.Info noRow = new();
    bool showsBatch;
    /// <summary>
    /// Counted from 1 and kept as typed, even when no such row exists; SheetRow brings it into
    /// range on reading.
    /// </summary>
    int rowNumber = 1;

    List<PackageGenerator.Info> Rows => packageGenerator.infoList;

    /// <summary>
    /// Worked out anew on each access, so a removal needs no repair of rowNumber: with 3 rows a 7
    /// picks the third, and once that is removed the same 7 picks the second. The empty list has to
    /// be tested first, because Math.Clamp throws when its upper bound, here 0, is below the lower
    /// one.
    /// </summary>
    PackageGenerator.Info SheetRow => Rows.Count == 0 ? noRow : Rows[Math.Clamp(rowNumber, 1, Rows.Count) - 1];

    Panel BatchPanel() => SidePanel(
        Line(Heading("Batch"), Spring(), PanelSwitch("Generator")),
        new ScrollColumn
        {
            Body =
            {
                Spacing = 7, Padding = new(0, 8, 0, 0), ChildWidth = ChildSize.Fill,
                With =
                {
                    Shares(form.Button("Make PackData.csv", packageReader.SaveBoardCountToCSV, ButtonLook.Quiet)),
                    Shares(form.Button("Apply Info", packageGenerator.LoadAndApplyInfo), form.Button("New row", AddRow)),
                    form.ShownWhile(() => Rows.Count > 0, RowFields()),
                    Rule(),
                    Note("Enter the hard levels, for example 5,10,15 ..."),
                    form.Field("Hard levels", () => packageGenerator.hardLevel, text => packageGenerator.hardLevel = text),
                    Note("The board regeneration options follow."),
                    form.Switch("Mirror", () => packageGenerator.reverseX, isOn => packageGenerator.reverseX = isOn),
                    form.Switch("Flip", () => packageGenerator.reverseY, isOn => packageGenerator.reverseY = isOn),
                    form.NumberSetting("Row swaps", () => packageGenerator.swapX, number => packageGenerator.swapX = number),
                    form.NumberSetting("Column swaps", () => packageGenerator.swapY, number => packageGenerator.swapY = number),
                    Rule(),
                    Shares(form.Button("Check hard levels", packageGenerator.OnClickCheckHardLevel, ButtonLook.Quiet)),
                    Shares(form.Button("Check all files", CheckFiles, ButtonLook.Quiet)),
                    Shares(form.Button("Photograph package", ReshuffleBlock, ButtonLook.Quiet)),
                    Shares(form.Button("Delete the sheet's files", () => DeleteSheetFiles().Forget(), ButtonLook.QuietLoss)),
                },
            },
        },
        Rule(),
        WithStop(form.Button("Create package", packageGenerator.OnClickCreatePackage)));

    /// <summary>
    /// The number field shows the place of the row in use, not rowNumber, so an entry of 9 among 4
    /// rows reads back as 4. Setters look SheetRow up again when they run and thus write to the row
    /// then in use, which is why no row may be captured while building.
    /// </summary>
    Column RowFields() => new()
    {
        Spacing = 7, ChildWidth = ChildSize.Fill,
        With =
        {
            Line(
                Word("Row"), form.Number("Row", () => Rows.IndexOf(SheetRow) + 1, number => rowNumber = number),
                form.Reading(Word(""), () => $"of {Rows.Count}"), Spring(),
                form.Button("Remove", () => Rows.Remove(SheetRow), ButtonLook.QuietLoss)),
            Note("The title is only for display in the editor. Press the Apply Info button to refresh it."),
            form.Reading(new("", Fonts.Badge) { Height = 28, Fit = Fit.Shrink, Color = Palette.Slate }, () => SheetRow.title),
            Note("The name of the package to make."),
            form.TextSetting("Name", () => SheetRow.packName, text => SheetRow.packName = text),
            Note("Give a range such as 1-20."),
            form.TextSetting("Index", () => SheetRow.index, text => SheetRow.index = text),
            Note("Give a range such as 20-30."),
            form.TextSetting("Board size", () => SheetRow.boardSize, text => SheetRow.boardSize = text),
            Note("Give a range such as 3-7."),
            form.TextSetting("Block count", () => SheetRow.blockCount, text => SheetRow.blockCount = text),
            Note("Enter whole numbers below"),
            form.Range("Tiles",
                () => SheetRow.minBlockTile, number => SheetRow.minBlockTile = number,
                () => SheetRow.maxBlockTile, number => SheetRow.maxBlockTile = number),
            Note("Decoy blocks are made on hard levels."),
            form.NumberSetting("Decoys when hard", () => SheetRow.fakeCount, number => SheetRow.fakeCount = number),
            Note("When set, a rotate package is made."),
            form.Switch("Rotate package", () => SheetRow.rotatePackage, isOn => SheetRow.rotatePackage = isOn),
        },
    };

    void AddRow()
    {
        Rows.Add(new() { blockCount = "5-7", fakeCount = 1, minBlockTile = 3, maxBlockTile = 6 });
        // The title gets the position from 0, taken after the row went in, whereas rowNumber
        // counts from 1: a third row is titled with 2 and selected as 3.
        Rows[^1].SetTitle(Rows.Count - 1);
        rowNumber = Rows.Count;
    }

    static void CheckFiles() =>
        Alerts.Show(Notice, Validator.Validate() ? "All files are in order." : "Validation failed! The log names the files.");

    /// <summary>
    /// Asks before deleting and goes on only for answer 0, the first button. The question names the
    /// packages that are both in the sheet and among the edited files: a sheet of A and B with
    /// edited B and C names B. The names serve the question alone; DeletePackFiles is not given
    /// them.
    /// </summary>
    async Task DeleteSheetFiles()
    {
        var names = string.Join(", ", packageReader.GetPackNameList.Intersect(PackageFiles.Edited).DefaultIfEmpty("none"));
        if (await Alerts.Show(Warning, $"The files of these packages will be deleted: {names}", "Delete", "Keep") == 0)
            packageGenerator.DeletePackFiles();
    }
}
