using Cellora.Account;

namespace Cellora.Services;

/// <summary>Where the remote settings come from. In a section that is there, a missing number is 0.</summary>
sealed class RemoteConfigSettings
{
    const ulong DefaultFetchTimeoutInMilliseconds = 8000;
    const ulong DefaultMinimumFetchIntervalInMilliseconds = 3000;

    public static readonly ConfigSection<RemoteConfigSettings> Section = new(ConfigKey.RemoteConfig);

    public string? url;
    public ulong fetchTimeoutInMilliseconds;
    public ulong minimumFetchIntervalInMilliseconds;

    public static string Url => Section.Config?.url ?? "";

    public static ulong FetchTimeoutInMilliseconds =>
        Section.Config?.fetchTimeoutInMilliseconds ?? DefaultFetchTimeoutInMilliseconds;

    /// <summary>After a fetch that worked, no other leaves for so long.</summary>
    public static ulong MinimumFetchIntervalInMilliseconds =>
        Section.Config?.minimumFetchIntervalInMilliseconds ?? DefaultMinimumFetchIntervalInMilliseconds;
}
