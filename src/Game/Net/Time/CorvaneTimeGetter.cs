/*
 * Asks one address for the time and reads the text as year to second without separators; a missing
 * or different text gives isSuccess false.
 */
using System.Globalization;

namespace Cellora.Net;

/// <summary>Our own time service, which answers with 14 digits.</summary>
sealed class CorvaneTimeGetter : BaseTimeGetter
{
    const string Form = "yyyyMMddHHmmss";

    public string Url { get; } = Addresses.Of(PlatformContext.ConfigurationTable.time_address, "/api/time.php");

    public override async Task<(bool isSuccess, DateTime time, float jumpSec)> GetTime()
    {
        var text = await Ask(Url);
        // No zone is read or converted, so the digits have to be UTC already.
        var isTime = DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time);
        return (isTime, time, 0);
    }
}
