/*
 * Checks which addresses Device really opens and what it makes of the current culture. The
 * language test writes to the static culture properties of CultureInfo, so both are stored when
 * the class is constructed and put back in Dispose. An address that is refused shows as an empty
 * OpenedAddress.
 */
using System.Globalization;

namespace Cellora.Engine.Tests;

public sealed class DeviceTests : EngineTest
{
    readonly (CultureInfo, CultureInfo) cultures = (CultureInfo.CurrentCulture, CultureInfo.CurrentUICulture);

    [Theory]
    [InlineData("https://example.com/a?b=c d", "https://example.com/a?b=c%20d")]
    [InlineData("mailto:help@example.com", "mailto:help@example.com")]
    [InlineData("file:///bin/sh", "")]
    [InlineData("/bin/sh", "")]
    [InlineData("ms-settings:display", "")]
    [InlineData("javascript:alert(1)", "")]
    [InlineData("", "")]
    public void Only_web_and_mail_addresses_are_opened(string address, string opened)
    {
        Device.OpenAddress(address);

        Assert.Equal(opened, Device.OpenedAddress);
    }

    [Theory]
    [InlineData("ko-KR", "ko-KR", "KR")]
    [InlineData("zh-Hant-TW", "zh-Hant-TW", "TW")]
    [InlineData("de", "de", "")]
    [InlineData("es-419", "es-419", "")]
    [InlineData("", "en", "")]
    public void Language_and_region_are_those_of_the_system(string culture, string language, string region)
    {
        // Only a two-letter country counts as a region: "zh-Hant-TW" gives "TW", while the numeric
        // area in "es-419" gives none. The invariant culture has no language, and "en" is expected
        // in its place.
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo(culture);

        Assert.Equal(language, Device.Language);
        Assert.Equal(region, Device.Region);
    }

    public override void Dispose()
    {
        (CultureInfo.CurrentCulture, CultureInfo.CurrentUICulture) = cultures;
        base.Dispose();
    }
}
