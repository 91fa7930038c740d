/*
 * Opens the level editor in a stepped game and brings it to a state worth seeing: a board drawn by
 * hand, a loaded level, or the batch form with a new row. The samples go through Open, which
 * changes the scene, steps the game until the change is over, and only then finds the editor and
 * loads a level.
 */
using Cellora.Tools;

namespace Cellora.Gallery;

/// <summary>Best seen with --size 1400x900. They only read packages.</summary>
static class EditorSamples
{
    /// <summary>Rows from the top; letters are the cells of blocks 2 and 5 under a decoy.</summary>
    static readonly string[] drawing = ["....1....", "..01112..", ".000*c2..", ".033fF52.", "..34445..", "....4...."];

    [Sample]
    static void EditorDrawing(SteppedGame game)
    {
        var editor = Open(game);
        editor.EnterEdit();
        // Text rows run downwards and board rows upwards, so y is 5 minus the row: the 1 in the
        // first line lands at x 4, y 5.
        foreach (var (row, marks) in drawing.Index())
            foreach (var (x, mark) in marks.Index().Where(static cell => cell.Item != '.'))
            {
                var cell = editor.editDrawCtrl.AddBoardCell(new(x, drawing.Length - 1 - row));
                cell.SetIndex(mark switch { '*' => BoardWidgetHandler.Blocked, 'c' => 2, 'f' or 'F' => 5, _ => mark - '0' });
                // For a letter the index is set again while the fake cursor is 0. The cursor is
                // static and goes back to -1, so that it does not reach the next cell.
                EditSceneHandler.fakeCursor = char.IsLetter(mark) ? 0 : -1;
                cell.SetIndex(cell.idx);
                EditSceneHandler.fakeCursor = -1;
            }
        editor.editDrawCtrl.UpdateCurrentTileCount();
        editor.OnClickNumber(new(5));
    }

    [Sample]
    static void EditorBoard(SteppedGame game) => Open(game);

    [Sample]
    static void EditorBatch(SteppedGame game)
    {
        Open(game).conditions.OnClickEditLevel();
        game.Click("Batch");
        game.Click("New row");
    }

    static EditSceneHandler Open(SteppedGame game)
    {
        SceneBridge.ChangeTo(EditSceneHandler.SceneName);
        game.StepUntil(static () => !SceneBridge.IsChanging);
        var editor = Scenes.Find<EditSceneHandler>()!;
        editor.conditions.SetPackName("Basic5");
        editor.OnClickLoad(15);
        return editor;
    }
}
