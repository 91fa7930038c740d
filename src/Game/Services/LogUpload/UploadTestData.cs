using Cellora.Account;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Where the testers' logs of this game go.</summary>
sealed class UploadTestData : IAddressData
{
    public string GetURL =>
        Addresses.OfPersonal(PlatformContext.ConfigurationTable.logupload_address, "/log/cellora/test/files/upload");

    public string GetRepoId => "cellora";

    public string? GetTaloranId => TaloranHelper.UserId;
}
