using System.Text.Json.Nodes;

namespace Cellora.Server;

/// <summary>Leads from a sync code to an account. The code's hash is its social id, and the code itself is the proof.</summary>
sealed class SignInService : Service
{
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS sign_ins (
            type TEXT NOT NULL,
            social_id TEXT NOT NULL,
            user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            PRIMARY KEY (type, social_id));
        CREATE INDEX IF NOT EXISTS sign_ins_of_user ON sign_ins (user_id);
        CREATE TABLE IF NOT EXISTS sign_in_passwords (
            hash TEXT PRIMARY KEY NOT NULL REFERENCES passwords ON DELETE CASCADE,
            type TEXT NOT NULL,
            social_id TEXT NOT NULL);
        """;

    public override void Map(Routes routes)
    {
        routes.Post("/social/GetSocialId", Find);
        routes.Post("/social/LinkSocialId", Link);
        routes.Post("/social/UnlinkSocialId", Unlink);
    }

    static JsonObject Find(Call call)
    {
        var (type, socialId) = (TypeOf(call), ProvenId(call));
        var owner = OwnerOf(call, type, socialId)
            ?? throw new Refusal("no account has this sign-in") { Result = "not found" };
        var password = Secrets.IssuePassword(call.Database, owner);
        call.Database.Execute(
            "INSERT INTO sign_in_passwords (hash, type, social_id) VALUES ($1, $2, $3)", Secrets.Hash(password), type, socialId);
        return new() { ["userId"] = owner, ["password"] = password };
    }

    /// <summary>
    /// It moves from another account only when the caller names that one, and so knows what the player gives up.
    /// </summary>
    static JsonObject Link(Call call)
    {
        var (type, socialId, previousId) = (TypeOf(call), ProvenId(call), call.OptionalText("previousId"));
        if (OwnerOf(call, type, socialId) is { } owner && owner != call.UserId)
        {
            if (owner != previousId)
                throw new Refusal("another account has this sign-in");
            if (LatestOf(call, owner) == (type, socialId)) // the game there has got that one, and an older one means nothing to it
                SaveService.SendAway(call, owner);
        }
        call.Database.Execute(
            "REPLACE INTO sign_ins (type, social_id, user_id) VALUES ($1, $2, $3)", type, socialId, call.UserId);
        return [];
    }

    /// <summary>
    /// Whoever has come in by the code is out with it, but for the caller: that device may have no other password.
    /// </summary>
    static JsonObject Unlink(Call call)
    {
        var (type, socialId) = (TypeOf(call), call.Text("socialId"));
        if (OwnerOf(call, type, socialId) != call.UserId)
            throw new Refusal("this account has no such sign-in");
        call.Database.Execute("""
            DELETE FROM sign_ins WHERE type = $1 AND social_id = $2;
            DELETE FROM passwords WHERE user_id = $3
                AND EXISTS (SELECT 1 FROM sign_in_passwords s WHERE s.hash = passwords.hash AND type = $1 AND social_id = $2)
                AND hash NOT IN (SELECT password_hash FROM logins WHERE token_hash = $4)
            """, type, socialId, call.UserId, call.TokenHash);
        return [];
    }

    static string? OwnerOf(Call call, string type, string socialId) =>
        call.Database.Value<string>("SELECT user_id FROM sign_ins WHERE type = $1 AND social_id = $2", type, socialId);

    static (string Type, string SocialId) LatestOf(Call call, string userId) => call.Database.Rows(
        "SELECT type, social_id FROM sign_ins WHERE user_id = $1 ORDER BY rowid DESC LIMIT 1",
        static row => (row.GetString(0), row.GetString(1)), userId).SingleOrDefault();

    static string TypeOf(Call call) =>
        call.Text("socialType") is ("FACEBOOK" or "APPLE" or "GOOGLE") and var type
            ? type
            : throw Refusal.Malformed("unknown socialType");

    static string ProvenId(Call call)
    {
        var socialId = call.Text("socialId");
        return call.OptionalText("socialToken") is { Length: > 0 } code && Secrets.Hash(code) == socialId
            ? socialId
            : throw new Refusal("no proof of this sign-in");
    }
}
