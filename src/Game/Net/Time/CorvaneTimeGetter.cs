using System.Globalization;

namespace Cellora.Net;

/// <summary>Our own time service, which answers with 14 digits.</summary>
sealed class CorvaneTimeGetter : BaseTimeGetter
{
    public string Url { get; } = Addresses.Of(PlatformContext.ConfigurationTable.time_address, "/api/time.php");

    public override async Task<(bool isSuccess, DateTime time, float jumpSec)> GetTime() =>
        (DateTime.TryParseExact(await Ask(Url), "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time), time, 0);
}
