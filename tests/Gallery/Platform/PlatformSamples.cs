/*
 * Shows the date of birth picker as a gallery sample.
 */
namespace Cellora.Gallery;

static class PlatformSamples
{
    [Sample]
    static void Birthday() =>
        NativeInterface.ShowDateOfBirthPicker("Birthday", "When were you born? Some offers are not for children.", "OK", null);
}
