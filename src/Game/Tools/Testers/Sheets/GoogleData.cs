using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>The answer of the spreadsheet's web application to one order. The members have the names that it sends.</summary>
sealed class GoogleData
{
    public string? sheetId;
    public string? sheetName;
    public int col;
    public int row;
    public int width;
    public int height;
    public string? order;
    public string? result;
    public string? msg;

    /// <summary>What was asked for; JSON where that is more than one cell.</summary>
    public string? value;

    public override string ToString() => $"GoogleData: \nsheetId: {sheetId}\nsheetName: {sheetName}\n"
        + Invariant($"col: {col}\nrow: {row}\nwidth: {width}\nheight: {height}\n")
        + $"order: {order}\nresult: {result}\nmsg: {msg}\nvalue: {value}\n";
}
