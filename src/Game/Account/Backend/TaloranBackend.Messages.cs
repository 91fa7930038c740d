namespace Cellora.Account;

// What goes over the wire. These are no records: a record's text would show passwords and tokens.
partial class TaloranBackend
{
    public sealed class LoginParam(string? userId, string? password)
    {
        public readonly string? userId = userId;
        public readonly string? password = password;
    }

    public sealed class GetSocialIdParam(string socialType, string? socialId, string? socialToken)
    {
        public readonly string socialType = socialType;
        public readonly string? socialId = socialId;

        /// <summary>Proves that the id is the player's own: the answer holds a password.</summary>
        public readonly string? socialToken = socialToken;
    }

    public sealed class LinkSocialIdParam(string socialType, string? socialId, string? previousId, string? socialToken)
    {
        public readonly string socialType = socialType;
        public readonly string? socialId = socialId;

        /// <summary>The account from which the link is taken; empty for a new link.</summary>
        public readonly string? previousId = previousId;
        public readonly string? socialToken = socialToken;
    }

    public sealed class UnlinkSocialIdParam(string socialType, string? socialId)
    {
        public readonly string socialType = socialType;
        public readonly string? socialId = socialId;
    }

    public sealed class CreateIdResponse : R7QXResponse
    {
        public string? userId;
        public string? password;
        public string? accessToken;
    }

    public sealed class LoginResponse : R7QXResponse
    {
        public string? accessToken;
        public BanInfo[]? ban_infos;
    }

    public sealed class GetSocialIdResponse : R7QXResponse
    {
        public string? userId;
        public string? password;
    }
}
