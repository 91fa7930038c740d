/*
 * Turns the restriction in a login answer into a BanRestriction in UTC; a missing or unreadable
 * time becomes null, which as an end means for ever.
 */
using System.Globalization;

namespace Cellora.Account;

static class BanInfoMapper
{
    public static BanRestriction ToDomain(BanInfo dto) => new(dto.reason, ParseUtc(dto.startedAt), ParseUtc(dto.expiredAt));

    /// <summary>A time without an offset is taken as UTC.</summary>
    public static DateTime? ParseUtc(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
            ? time.UtcDateTime
            : null;
}
