/*
 * Checks the way from a call to a spreadsheet row, at three heights. GoogleSheetManager turns
 * calls into forms and reads the answers; SolverResultLogger and PlayRecordManager decide on rows
 * above it; the sample screen records a level played by hand. The web is scripted, so a test first
 * sets the answer, then lets Finish carry the task to its end, and then looks at what was sent.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class SpreadsheetTests : SheetTest
{
    readonly GoogleSheetManager sheets = new("doc");

    [Fact]
    public void Orders_are_forms_with_their_fields_in_order()
    {
        Finish(sheets.GetSheetNames());
        Finish(sheets.SetColor("a é&", 1, 2, 3, 4, "#fff"));
        Finish(sheets.SetRange("s", 5, 6, [["a", null], ["b", "c"]]));
        // The order of the fields counts here as well as their values. Text is percent-encoded as
        // UTF-8, and an empty cell stays null in the JSON.
        Assert.Equal(
            [
                "order=getSheetNames&sheetId=doc",
                "order=setColor&sheetId=doc&sheetName=a%20%C3%A9%26&row=1&col=2&width=3&height=4&value=%23fff",
                "order=setRange&sheetId=doc&sheetName=s&row=5&col=6&value=" + Uri.EscapeDataString("""[["a",null],["b","c"]]"""),
            ],
            Web.SentTo(Host).Select(ScriptedWeb.BodyOf));
    }

    [Fact]
    public void Answers_are_read_and_failures_end_quietly()
    {
        Web.Answer(Host, """{"sheetName":null,"row":null,"col":"1","width":"","value":"[[\"a\",\"b\"],[\"c\",\"d\"]]"}""");
        Assert.Equal("c", Finish(sheets.GetRange("s", 1, 1, 2, 2))![1][0]);
        // The value in this answer is no row number, so reading the last row gives Fail, and the
        // step to the next row makes it Fail + 1. Callers must compare with that sum.
        Assert.Equal(R7NConstants.Fail + 1, Finish(sheets.GetFirstEmptyRow("s")));

        Web.Answer(Host, "{}", 500);
        Assert.Null(Finish(sheets.CreateSheet("s")));

        ExpectError("json deserialize error");
        // A script's failure comes as a page and not as JSON. The message is what stands between
        // "Exception: " and the end of the paragraph, trimmed.
        Web.Answer(Host, "<p>Exception: No such sheet </p>");
        Assert.True(Finish(sheets.GetValue("s", 1, 1)) is { result: "error", msg: "No such sheet" });

        ExpectError("sheetName");
        Assert.Null(Finish(sheets.CreateSheet(null!)));
        // Four calls reached the web; the one with a null name failed before it was sent.
        Assert.Equal(4, Web.SentTo(Host).Count());
    }

    /// <summary>
    /// The value is the last used row. Without a sheet the heading takes row 1 and the records 2
    /// and 3; with 11 rows the heading is written to row 1 again and the records go to 12 and 13.
    /// "12.0" is no whole number, and then nothing is written, as a guess could overwrite records.
    /// </summary>
    [Theory]
    [InlineData(null, "1 2 3")]
    [InlineData("11", "1 12 13")]
    [InlineData("12.0", "")]
    public void Records_go_below_what_is_there_or_nowhere(string? lastRow, string rows)
    {
        StartSetups();
        HasRows(lastRow);
        var records = PlayRecordManager.Instance;
        records.StartRecord("s");
        // Both are sent without waiting for the first, yet they must get different rows.
        Finish(Task.WhenAll(records.SendLog(new SolverResult()), records.SendLog(new SolverResult())));
        Assert.Equal(rows, string.Join(' ', Writes.Select(static write => write.Split(' ')[0])));
    }

    [Fact]
    public void A_sheet_that_did_not_answer_is_not_taken_for_a_new_one()
    {
        Web.Refuse(Host);
        var logger = new SolverResultLogger("doc");
        Finish(Task.WhenAll(logger.Create("s", SolverResult.Header), logger.SetRow(2, 1, new SolverResult())));
        // One request for two calls: after the refusal neither Create nor SetRow sends anything
        // further.
        Assert.Single(Web.SentTo(Host));
    }

    [Fact]
    public void A_level_played_by_hand_is_recorded_until_stop()
    {
        OpenSample("TesterPlayRecord");
        Assert.Contains(FormattableString.Invariant($"Cellora:{Clock.Now:yyyy-MM-dd}"), Sight.Texts);
        Click("Record");
        Click("icon_close");
        var board = this.OpenLevel("Novice", 2).Board;
        BoardEvents.RaiseRetried();
        this.WasteMove(board);
        this.Solve(board);
        CheatPadManager.Instance.OpenCheatPad();
        Click("Stop");
        // Sent after Stop, so it must leave no row. The last write is still that of the played
        // level, with one retry and one move more than the minimum.
        Finish(PlayRecordManager.Instance.SendLog(new SolverResult()));
        Assert.Equal($"2 [3,WIN,1,{board.GetMinMoves},{board.GetMinMoves + 1}]", Writes.Last());
    }

    [Fact]
    public void The_long_record_has_a_cell_for_each_title()
    {
        var result = new Match3SolverResult { LeftMissions = [("red", 3), ("blue", -1)], MoveCoordinates = { (1, 2), (4, 5) } };
        // Titles and cells are paired by position, so a cell out of place shows up under a wrong
        // title. A title that came twice would throw here.
        var cells = new Match3SolverHeader().GetValue().Zip(result.GetValue())
            .ToDictionary(cell => cell.First!, cell => cell.Second);
        Assert.Equal(15, cells.Count);
        Assert.Equal(("", "WIN", "red:3,blue:-1", "", "1:2,4:5"),
            (cells["RepoId"], cells["EndResult"], cells["LeftMissions"], cells["LeftEntities"], cells["MoveCoordinates"]));
    }
}
