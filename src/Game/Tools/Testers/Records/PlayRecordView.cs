/*
 * Lets a tester start and stop play recording from a tab of the panel. The view owns only the text
 * box and the two buttons; whether a recording runs is kept in PlayRecordManager. UpdateUI
 * therefore reads that state again after each click and whenever the view is enabled.
 */
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>The tab on which a tester names a sheet, and starts and stops recording into it.</summary>
sealed class PlayRecordView : Component
{
    readonly TextBox sheetName = new();
    Button start = null!;
    Button stop = null!;

    static PlayRecordManager Records => PlayRecordManager.Instance;

    public SceneObject Layout() => new Column
    {
        Spacing = 24,
        With =
        {
            this,
            new Recycler(),
            CheatPadLabel.Before("Sheet", sheetName),
            new Row
            {
                Spacing = 16,
                ChildWidth = ChildSize.Fill,
                With =
                {
                    (stop = new HexButton(ButtonLook.Coral, "Stop") { Clicked = OnClickStopRecord }),
                    (start = new HexButton(ButtonLook.Amber, "Record") { Clicked = OnClickStartRecord }),
                },
            },
        },
    };

    /// <summary>
    /// An App.Name of "My Game" gives "MyGame:" and the day; Invariant keeps the date's form the
    /// same under every culture of the device.
    /// </summary>
    protected override void OnCreated() => sheetName.Text = Invariant($"{App.Name.Replace(" ", "")}:{Clock.Now:yyyy-MM-dd}");

    protected override void OnEnabled() => UpdateUI();

    void OnClickStartRecord()
    {
        // Sets IsActive before the sheet has been opened, so the UpdateUI that follows already
        // shows a running recording.
        Records.StartRecord(sheetName.Text);
        UpdateUI();
    }

    void OnClickStopRecord()
    {
        Records.StopRecord();
        UpdateUI();
    }

    /// <summary>
    /// The name is locked while recording, because the sheet was chosen by it at the start.
    /// </summary>
    void UpdateUI() =>
        (sheetName.Interactable, start.Interactable, stop.Interactable) =
            (!Records.IsActive, !Records.IsActive, Records.IsActive);
}
