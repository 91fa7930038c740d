/*
 * Shows the instant message popup with a text of two sentences.
 */
namespace Cellora.Gallery;

static class InstantMessageSamples
{
    [Sample]
    static void InstantMessage() =>
        PopupManager.Show("InstantMessagePopup", "Your progress is safe on this computer. It is saved online when you are back.");
}
