namespace Cellora;

/// <summary>
/// Hears how the player answered what the plugin had shown him. It finds the methods by their names, and calls them on any thread.
/// </summary>
interface INativeInterfaceListener
{
    /// <param name="positiveButton">The text of the pressed button, whichever it was.</param>
    void alertButtonClicked(string positiveButton);

    void alertButtonCanceled();

    void numberInputClicked(int value);

    void dateOfBirthSelected(int year, int month, int day);

    void showShareClosed(bool isCanceled);

    void takePhotoSucceeded(string filepath);

    void takePhotoCanceled();

    void selectAlbumSucceeded(string filepath);

    void selectAlbumCanceled();

    /// <param name="granted">2 when it is.</param>
    void OnPermissionGranted(int granted);
}
