/*
 * Turns each operation on a sheet into a named order with its fields, posts it as a form and reads
 * the answer. Orders for a sheet go through Order, those that set contents mostly by way of Write;
 * GetSheetNames posts its own form because it has no sheet to name. Answers arrive as GoogleData,
 * whose value is plain text or JSON, and Read turns the JSON into arrays. An instance keeps only
 * the id of its document, so no call prepares another.
 */
using System.Globalization;

namespace Cellora.Tools;

/// <summary>
/// Reads and writes one spreadsheet document through a small web application, with one request for each order. Rows and columns
/// count from 1. No call throws: after a failure it ends with nothing, false or <see cref="R7NConstants.Fail"/>.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed partial class GoogleSheetManager(string? sheetId)
{
    /// <summary>
    /// The value is a JSON array of rows. Null comes back when there is no answer or its value is
    /// empty.
    /// </summary>
    public async Task<string?[][]?> GetRange(string sheetName, int row, int col, int width, int height) =>
        Read<string?[][]>(await Order("getRange", sheetName, ("row", row), ("col", col), ("width", width), ("height", height)));

    public async Task<string?[]?> GetRow(string sheetName, int row, int col, int width) =>
        Read<string?[]>(await Order("getRow", sheetName, ("row", row), ("col", col), ("width", width)));

    public async Task<string?[]?> GetColumn(string sheetName, int row, int col, int height) =>
        Read<string?[]>(await Order("getCol", sheetName, ("row", row), ("col", col), ("height", height)));

    public async Task<string?[][]?> GetDataRange(string sheetName) =>
        ReadOrTell<string?[][]>(await Order("getDataRange", sheetName));

    public async Task<string?[]?> GetSheetNames() =>
        ReadOrTell<string?[]>(await Post(Form(("order", "getSheetNames"), ("sheetId", sheetId))));

    public Task<GoogleData?> GetValue(string sheetName, int row, int col) =>
        Order("getValue", sheetName, ("row", row), ("col", col));

    /// <summary>
    /// No width or height is sent along: the size lies in the JSON itself.
    /// </summary>
    public Task<GoogleData?> SetRange(string sheetName, int row, int col, string?[][]? values) =>
        Write("setRange", sheetName, row, col, Json.Write(values));

    public Task<GoogleData?> SetRow(string sheetName, int row, int col, string?[]? values) =>
        Write("setRow", sheetName, row, col, Json.Write(values));

    /// <summary>
    /// Sent as a flat array just like a row; only the name of the order tells the direction.
    /// </summary>
    public Task<GoogleData?> SetColumn(string sheetName, int row, int col, string?[]? values) =>
        Write("setCol", sheetName, row, col, Json.Write(values));

    /// <summary>
    /// The text goes as it is, not as JSON, which would put quotes around it.
    /// </summary>
    public Task<GoogleData?> SetValue(string sheetName, int row, int col, string value) =>
        Write("setValue", sheetName, row, col, value);

    public Task<GoogleData?> SetColor(string sheetName, int row, int col, int width, int height, string color) =>
        Order("setColor", sheetName, ("row", row), ("col", col), ("width", width), ("height", height), ("value", color));

    public Task<GoogleData?> CreateSheet(string sheetName) => Order("createSheet", sheetName);

    public Task<GoogleData?> CreateSheetIfNotExist(string sheetName) => Order("createSheetIfNotExist", sheetName);

    public Task<GoogleData?> DeleteSheetIfExist(string sheetName) => Order("deleteSheetIfExist", sheetName);

    /// <summary>
    /// Takes "could not be learned" for false. Where a missing sheet must be told from a failed
    /// request, use AskForSheet, as SolverResultLogger does before it creates one.
    /// </summary>
    public async Task<bool> HasSheet(string sheetName) => await AskForSheet(sheetName) == true;

    /// <summary>Whether it exists; nothing when that could not be learned.</summary>
    public async Task<bool?> AskForSheet(string sheetName)
    {
        var answer = await Order("hasSheet", sheetName);
        // TryParse also returns false for null, so a lost request and an unreadable value both end
        // in the warning and null.
        if (bool.TryParse(answer?.value, out var exists))
            return exists;
        Debugger.Warning($"The spreadsheet doesn't say whether it has a sheet '{sheetName}': '{answer?.value}'");
        return null;
    }

    /// <summary>
    /// Check for R7NConstants.Fail before counting on from the result: SolverResultLogger takes a
    /// negative row as unknown and then writes nothing.
    /// </summary>
    public async Task<int> GetLastRow(string sheetName)
    {
        var answer = await Order("getLastRow", sheetName);
        if (int.TryParse(answer?.value, CultureInfo.InvariantCulture, out var row))
            return row;
        Debugger.Warning($"The spreadsheet names no last row of '{sheetName}': '{answer?.value}'");
        return R7NConstants.Fail;
    }

    public async Task<int> GetFirstEmptyRow(string sheetName) => await GetLastRow(sheetName) + 1;

    /// <summary>
    /// An empty text is no valid JSON, so it is turned into null before the parser sees it.
    /// </summary>
    static T? Read<T>(GoogleData? answer) where T : class =>
        string.IsNullOrEmpty(answer?.value) ? null : Json.Read<T>(answer.value);

    /// <summary>
    /// Gives the same result as Read, and only adds a line to the log when there is no value.
    /// </summary>
    static T? ReadOrTell<T>(GoogleData? answer) where T : class
    {
        if (string.IsNullOrEmpty(answer?.value))
            Log.Info("result.value == null");
        return Read<T>(answer);
    }

    Task<GoogleData?> Write(string order, string sheetName, int row, int col, string value) =>
        Order(order, sheetName, ("row", row), ("col", col), ("value", value));

    /// <summary>
    /// Puts the three fields that these orders share before their own. Form throws on a null field,
    /// so with a null sheetId no request is sent.
    /// </summary>
    Task<GoogleData?> Order(string order, string sheetName, params (string, object?)[] fields) =>
        Post(Form([("order", order), ("sheetId", sheetId), ("sheetName", sheetName), .. fields]));
}
