namespace Cellora.Tools;

/// <summary>Writes results into one sheet, below what it holds already. Its callers count their first row as 2.</summary>
sealed class SolverResultLogger(string? sheetId)
{
    readonly GoogleSheetManager sheetManager = new(sheetId);

    /// <summary>The rows below the header that were in use when the sheet was opened.</summary>
    int rowOffset;

    /// <summary>The sheet is being opened: writes wait.</summary>
    bool busy;

    public string SheetName { get; private set; } = "";

    public bool IsValidSheet => SheetName.Length > 0;

    /// <summary>Finds or makes the sheet. One whose end is unknown is left alone, or its rows would be overwritten.</summary>
    public async Task Create(string sheetName, IBaseSheetData? header)
    {
        (SheetName, busy) = (sheetName, true);
        var lastRow = await Open();
        (rowOffset, busy) = (Math.Max(lastRow - 1, 0), false);
        if (lastRow < 0)
        {
            SheetName = "";
            Log.Warning($"No results are written to the sheet '{sheetName}': it could not be opened.");
        }
        else if (header is not null)
        {
            await sheetManager.SetRow(sheetName, 1, 1, header.GetValue());
        }
    }

    public async Task SetRow(int row, int col, IBaseSheetData result)
    {
        if (await IsWritable())
            await sheetManager.SetRow(SheetName, rowOffset + row, col, result.GetValue());
    }

    /// <summary>All rows are as wide as the first: a shorter one is filled up with empty cells.</summary>
    public async Task SetRange(int row, int col, IReadOnlyList<IBaseSheetData> result)
    {
        if (!await IsWritable() || result.Count == 0)
            return;
        var table = result.Select(static record => record.GetValue()).ToArray();
        for (var i = 1; i < table.Length; i++)
            Array.Resize(ref table[i], table[0].Length);
        await sheetManager.SetRange(SheetName, rowOffset + row, col, table);
    }

    /// <summary>The last row in use; negative when that is unknown.</summary>
    async Task<int> Open()
    {
        if (await sheetManager.AskForSheet(SheetName) is not { } exists)
            return -1;
        if (exists)
            return await sheetManager.GetLastRow(SheetName);
        await sheetManager.CreateSheet(SheetName);
        return 0;
    }

    async Task<bool> IsWritable()
    {
        if (busy)
            await Frames.Until(() => !busy);
        return IsValidSheet;
    }
}
