/*
 * Builds the two side panels through which a package is loaded, its levels are changed and new
 * ones are generated. Fields read and write conditions directly, while most buttons call its
 * commands, which raise events or start work in the batch generator. Level numbers count from 1 on
 * screen and are turned into positions where a command needs one. The helpers at the end are
 * shared with the batch panel, which gives both right-hand panels the same frame, stop button and
 * switch.
 */
using static Cellora.Tools.EditorForm;

namespace Cellora.Tools;

// The panels at the sides: the package on the left, the generator on the right.
partial class EditSceneHandler
{
    /// <summary>The level with which the current one changes places.</summary>
    int swapIndex = 2;

    /// <summary>
    /// Commands passed by name are bound to the conditions object that exists while the panel is
    /// built, whereas the lambdas look it up on each click. Replacing that object later would
    /// therefore split the panel between two sets of settings.
    /// </summary>
    Panel PackagePanel() => SidePanel(
        Heading("Package"),
        NameField(),
        Line(
            Word("Level"), form.Number("Level", () => conditions.levelIndex, conditions.SetLevelIndex),
            form.Reading(Word(""), () => $"of {conditions.levelLength}"), Spring(),
            form.Button("Load", () => conditions.LoadLevel(conditions.levelIndex))),
        Rule(),
        Heading("This level"),
        Shares(form.Button("Edit", conditions.OnClickEditLevel), form.Button("Reform", conditions.OnClickReformLevel)),
        Shares(
            form.Button("Regenerate", conditions.OnClickSaveLevel),
            form.Button("Shuffle", () => conditions.ShuffleIndex(conditions.levelIndex))),
        Line(
            form.Button("Swap", () => conditions.ChangeLevel(conditions.levelIndex, swapIndex)),
            form.Number("Swap", () => swapIndex, number => swapIndex = number), Spring(),
            form.Button("Delete", () => conditions.DeleteLevel(conditions.levelIndex), ButtonLook.Coral)),
        Rule(),
        Heading("New level"),
        form.Switch("Use the drawing", () => conditions.isDrawMode, isOn => conditions.isDrawMode = isOn),
        Shares(
            form.Button("Insert", () => conditions.OnClickInsertLevel(conditions.levelIndex)),
            form.Button("Add", conditions.OnClickAddLevel, ButtonLook.Amber)),
        Rule(),
        Heading("Find duplicates"),
        Shares(
            form.Button("Boards", conditions.OverlapCheck, ButtonLook.Quiet),
            form.Button("Blocks", conditions.PackageOverlapBlockCheck, ButtonLook.Quiet)),
        Spring(),
        Rule(),
        Shares(form.Button("Export all levels", conditions.AuthorAllLevel, ButtonLook.Quiet)));

    /// <summary>
    /// Generate copies the sizes, block limits and flags to the generator at the start of a run, so
    /// later edits count for the next one. The Generate button turns the level number into a
    /// position: 5 gives 4, and both 1 and 0 give 0, because -1 would mean the end of the package.
    /// That end is what Add generated asks for.
    /// </summary>
    Panel GeneratorPanel() => SidePanel(
        Line(Heading("Generator"), Spring(), PanelSwitch("Batch")),
        form.NumberSetting("Levels", () => conditions.levelCount, number => conditions.levelCount = number),
        form.Range("Width",
            () => conditions.widthMin, number => conditions.widthMin = number,
            () => conditions.widthMax, number => conditions.widthMax = number),
        form.Range("Height",
            () => conditions.heightMin, number => conditions.heightMin = number,
            () => conditions.heightMax, number => conditions.heightMax = number),
        form.Range("Block cells",
            () => conditions.minBlockTile, number => conditions.minBlockTile = number,
            () => conditions.maxBlockTile, number => conditions.maxBlockTile = number),
        form.NumberSetting("Blocks", () => conditions.blockCount, number => conditions.blockCount = number),
        form.NumberSetting("Equal pairs", () => conditions.overlapBlockCount, number => conditions.overlapBlockCount = number),
        form.NumberSetting("Shuffle tries",
            () => conditions.retryGeneratorCount, number => conditions.retryGeneratorCount = number),
        form.NumberSetting("Decoy count", () => conditions.fakeCount, number => conditions.fakeCount = number),
        form.Switch("Decoys", () => conditions.isFake, isOn => conditions.isFake = isOn),
        form.Switch("Rotate", () => conditions.isRotate, isOn => conditions.isRotate = isOn),
        form.Switch("Double", () => conditions.isDouble, isOn => conditions.isDouble = isOn),
        Spring(),
        Rule(),
        WithStop(form.Button("Generate", () => conditions.GeneratorLevel(Math.Max(conditions.levelIndex - 1, 0)))),
        Shares(form.Button("Add generated", () => conditions.AddGeneratorLevel(-1))));

    /// <summary>
    /// SetPackName trims the text and takes over the spelling of a known package, so " novice"
    /// becomes Novice if that exists. Submitting opens level 1, whatever number the level field
    /// holds.
    /// </summary>
    TextBox NameField()
    {
        var box = form.Field("Package", () => PackageName, conditions.SetPackName, placeholder: "Name, such as Novice");
        box.Submitted += () => conditions.LoadLevel(1);
        return box;
    }

    /// <summary>
    /// Changes the button it is given, which grows to fill the row beside Stop. Stop can be pressed
    /// only while something runs.
    /// </summary>
    Row WithStop(HexButton start)
    {
        start.Grows = true;
        var row = Line(start, form.Button("Stop", conditions.StopGenerator, ButtonLook.Coral, () => IsBusy));
        row.Height += 4;
        return row;
    }

    /// <summary>
    /// Flips one flag whatever the text says, so the text must name the panel that is out of view.
    /// The constant condition keeps the switch usable during a run.
    /// </summary>
    HexButton PanelSwitch(string text) => form.Button(text, () => showsBatch = !showsBatch, ButtonLook.Quiet, static () => true);

    /// <summary>
    /// Adds the lines from top to bottom, so a Spring among them pushes the rest to the lower edge.
    /// The padding leaves them 340 - 20 - 20 = 300 units of width.
    /// </summary>
    static Panel SidePanel(params Element[] lines)
    {
        var panel = new Panel { Width = PanelWidth, Padding = new(20, 14, 20, 14), Spacing = 7, ChildWidth = ChildSize.Fill };
        Array.ForEach(lines, panel.Add);
        return panel;
    }
}
