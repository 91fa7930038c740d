using System.Web;
using Cellora.Tools;

namespace Cellora.Game.Tests;

/// <summary>A game whose testers have a spreadsheet, in which no sheet exists unless the test says so.</summary>
public abstract class SheetTest : GameTest
{
    protected const string Host = "sheet.test";

    protected SheetTest()
    {
        var settings = PlatformContext.ConfigurationTable;
        (settings.sheet_address, settings.sheet_id) = ($"https://{Host}/exec", "doc");
        HasRows(null);
    }

    /// <summary>What was written, each as its row and its cells.</summary>
    protected IEnumerable<string> Writes => Web.SentTo(Host)
        .Select(static request => HttpUtility.ParseQueryString(ScriptedWeb.BodyOf(request)))
        .Where(static form => form["value"] is not null)
        .Select(static form => $"{form["row"]} {form["value"]!.Replace("\"", "")}");

    protected void HasRows(string? lastRow) => Web.Answer(Host, request => ScriptedWeb.Reply(Json.Write(new GoogleData
    {
        value = ScriptedWeb.BodyOf(request).Contains("order=hasSheet") ? $"{lastRow is not null}" : lastRow,
    })));
}
