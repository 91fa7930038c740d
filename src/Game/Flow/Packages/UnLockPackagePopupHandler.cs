/*
 * Fills the popup from the catalogue's current package and closes it with a result: true from OK,
 * false from the frame's close button or from Escape.
 */
namespace Cellora.Flow;

/// <summary>Tells how the current package opens.</summary>
[Guarded]
sealed partial class UnLockPackagePopupHandler : PopupHandler
{
    public override void OnWillEnter(object? param)
    {
        var catalogue = DataContainer.Data;
        Debugger.Assert(catalogue.currentPackage is not null, "currentPackage : null");
        // Without a current package the first one stands in, so the texts can still be filled;
        // this needs a catalogue that isn't empty.
        var data = catalogue.currentPackage ?? catalogue.packages[0];
        (frame.Title, motto.Text, desc.Text) = (data.display, data.desc ?? "", UnlockTexts.Long(data));
    }

    public override void OnEscape() => OnClick_close();

    void OnClick_close() => Close(false);

    void OnClickOk() => Close(true);
}
