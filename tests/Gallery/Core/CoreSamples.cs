/*
 * Builds one indicator, calls Show on it and leaves placing it to the caller.
 */
namespace Cellora.Gallery;

static class CoreSamples
{
    [Sample]
    static IndicatorWithMessage IndicatorWithMessage()
    {
        var indicator = new IndicatorWithMessage();
        indicator.Show(true, null, true);
        return indicator;
    }
}
