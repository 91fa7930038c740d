using System.Security.Cryptography;
using System.Text;

namespace Cellora.Server;

/// <summary>Passwords and tokens. They are random and long, so a plain hash keeps them safe, and only that is stored.</summary>
static class Secrets
{
    /// <summary>
    /// Every start of a game brings a token. Each start of the server checks all that are kept, and lets nobody in before.
    /// </summary>
    const int TokensKept = 100;

    /// <summary>Every look at a sign-in brings a password, and few of them are ever used. Those that were, stay.</summary>
    const int UnusedPasswordsKept = 20;

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// A token that remembers its password: a game that shows the one has the other. The account's oldest ones go, but never the
    /// latest of a password: that game may still be open, however often the player's other computers were started since.
    /// </summary>
    public static string LogIn(Database database, string userId, string password)
    {
        var token = Make();
        database.Execute("""
            INSERT INTO tokens (hash, user_id) VALUES ($1, $2);
            INSERT INTO logins (token_hash, password_hash) VALUES ($1, $3);
            DELETE FROM tokens WHERE rowid IN (SELECT rowid FROM tokens WHERE user_id = $2 ORDER BY rowid DESC LIMIT -1 OFFSET $4)
                AND hash NOT IN (SELECT token_hash FROM logins WHERE rowid IN (
                    SELECT max(l.rowid) FROM passwords p JOIN logins l ON l.password_hash = p.hash WHERE p.user_id = $2 GROUP BY p.hash))
            """, Hash(token), userId, Hash(password), TokensKept);
        return token;
    }

    public static string? OwnerOfToken(Database database, string token) =>
        database.Value<string>("SELECT user_id FROM tokens WHERE hash = $1", Hash(token));

    /// <summary>One more: the account's other devices keep theirs.</summary>
    public static string IssuePassword(Database database, string userId)
    {
        var password = Make();
        database.Execute("""
            INSERT INTO passwords (hash, user_id) VALUES ($1, $2);
            DELETE FROM passwords WHERE rowid IN
                (SELECT rowid FROM passwords WHERE user_id = $2 AND NOT is_used ORDER BY rowid DESC LIMIT -1 OFFSET $3)
            """, Hash(password), userId, UnusedPasswordsKept);
        return password;
    }

    /// <returns>Whether it is a password of that account.</returns>
    public static bool UsePassword(Database database, string userId, string password) =>
        database.Execute("UPDATE passwords SET is_used = TRUE WHERE hash = $1 AND user_id = $2", Hash(password), userId) > 0;

    static string Make() => RandomNumberGenerator.GetHexString(64, lowercase: true);
}
