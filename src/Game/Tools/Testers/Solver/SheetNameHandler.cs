using System.Globalization;

namespace Cellora.Tools;

/// <summary>Puts the name of a run's sheet together from date, job number, label and operator.</summary>
sealed class SheetNameHandler(CheatPadInputField customLabel, CheatPadInputField operatorName) : Component
{
    readonly Label sheetName = new("", Fonts.Body) { Align = Align.Left, Fit = Fit.Shrink, Color = Palette.Umber };
    readonly TextBox date = new();
    readonly TextBox jobNumber = new();

    public Element Layout() => new Column
    {
        Spacing = 12,
        With =
        {
            this,
            CheatPadLabel.Before("Date", date),
            CheatPadLabel.Before("Job number", jobNumber),
            customLabel.Layout("Label"),
            operatorName.Layout("Operator"),
            CheatPadLabel.Before("Sheet", sheetName),
        },
    };

    public string GetSheetName() => sheetName.Text;

    protected override void OnCreated()
    {
        date.Text = Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        date.Ended += UpdateSheetName;
        customLabel.InputField.Ended += UpdateSheetName;
        operatorName.InputField.Ended += UpdateSheetName;
        jobNumber.Ended += OnEndEditJobNumber;
    }

    protected override void OnEnabled()
    {
        jobNumber.Text = SolverView.JobNumber.ToString(CultureInfo.InvariantCulture);
        TaskManager.DoNextFrame(UpdateSheetName);
    }

    void OnEndEditJobNumber()
    {
        if (int.TryParse(jobNumber.Text, CultureInfo.InvariantCulture, out var number))
            SolverView.JobNumber = number;
        UpdateSheetName();
    }

    void UpdateSheetName() => sheetName.Text = $"{date.Text}#{jobNumber.Text}&{customLabel.Text}@{operatorName.Text}";
}
