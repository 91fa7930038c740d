namespace Cellora.Account;

/// <summary>A restriction as the answer to a login names it.</summary>
sealed class BanInfo
{
    public string? reason;
    public string? startedAt;
    public string? expiredAt;
}
