namespace Cellora.Account;

/// <summary>Something that the account may not do. Without an end it lasts for ever.</summary>
sealed record BanRestriction(string? Reason, DateTime? StartedAtUtc, DateTime? ExpiredAtUtc)
{
    public const string Login = "LOGIN_BAN";
    public const string TeamChat = "TEAM_CHAT_BAN";
    public const string Purchases = "IAP_BLOCK";

    public string GetExpiredAtLocalString() => ExpiredAtUtc is { } end
        ? SafeConvertUtil.DateTimeToString(TimeZoneInfo.ConvertTimeFromUtc(end, Clock.Wall.LocalTimeZone), "yyyy-MM-dd HH:mm:ss")
        : "";
}
