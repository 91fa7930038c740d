/*
 * Creates, signs in and deletes accounts, with Secrets making and checking the passwords and
 * tokens. The other tables hang off the account row by cascading references, except the hashes of
 * deleted ids, which must outlive it. Each login ties a token to the password it came from, and a
 * trigger removes those tokens when the password goes. Creating an account or logging in needs no
 * earlier token, while deletion acts on the caller's own id.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>Anonymous accounts: an id and a password that the game keeps, and a token for each start.</summary>
sealed class AccountService : Service
{
    /// <summary>
    /// Counted in hex digits, so an id holds 12 random bytes.
    /// </summary>
    const int IdLength = 24;

    // Of a deleted account only the hash of its id remains, so that its other devices can be told.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS accounts (id TEXT PRIMARY KEY NOT NULL);
        CREATE TABLE IF NOT EXISTS deleted_accounts (id_hash TEXT PRIMARY KEY NOT NULL);
        CREATE TABLE IF NOT EXISTS passwords (
            hash TEXT PRIMARY KEY NOT NULL,
            user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
            is_used INTEGER NOT NULL DEFAULT FALSE);
        CREATE INDEX IF NOT EXISTS passwords_of_user ON passwords (user_id);
        CREATE TABLE IF NOT EXISTS tokens (
            hash TEXT PRIMARY KEY NOT NULL,
            user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE);
        CREATE INDEX IF NOT EXISTS tokens_of_user ON tokens (user_id);
        CREATE TABLE IF NOT EXISTS logins (
            token_hash TEXT PRIMARY KEY NOT NULL REFERENCES tokens ON DELETE CASCADE,
            password_hash TEXT NOT NULL REFERENCES passwords ON DELETE CASCADE);
        CREATE INDEX IF NOT EXISTS logins_of_password ON logins (password_hash);
        CREATE TRIGGER IF NOT EXISTS password_went BEFORE DELETE ON passwords BEGIN
            DELETE FROM tokens WHERE hash IN (SELECT token_hash FROM logins WHERE password_hash = OLD.hash); END;
        """;

    public override void Map(Routes routes)
    {
        routes.Map(HttpMethods.Head, "/account", static _ => Task.CompletedTask);
        routes.PostForAnybody("/account/auth/CreateId", Create);
        routes.PostForAnybody("/account/auth/Login", Login);
        // The services are read at each call, not while the routes are being mapped.
        routes.Post("/account/DeleteId", call => Delete(call, routes.Services));
    }

    static JsonObject Create(Call call)
    {
        var userId = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        // The account comes first, because the rows for its password and token refer to it.
        call.Database.Execute("INSERT INTO accounts (id) VALUES ($1)", userId);
        // A new password counts as unused, and only the newest 20 unused ones of an account are
        // kept. Marking it as used exempts it, so later issues can't push it out. The reply is the
        // only place where the password and token appear in plain form, since the tables hold
        // hashes.
        var password = Secrets.IssuePassword(call.Database, userId);
        Secrets.UsePassword(call.Database, userId, password); // the game logs in with it only at its next start
        var token = Secrets.LogIn(call.Database, userId, password);
        return new() { ["userId"] = userId, ["password"] = password, ["accessToken"] = token };
    }

    static JsonObject Login(Call call)
    {
        var (userId, password) = (call.Text("userId"), call.Text("password"));
        // Check and mark in one step: the update matches no row, and so gives false, unless the
        // password belongs to this very account. A deleted account has lost its passwords by the
        // cascade, so it always ends up at the lookup below. An unknown id and a wrong password
        // get the same answer.
        if (Secrets.UsePassword(call.Database, userId, password))
            return new() { ["accessToken"] = Secrets.LogIn(call.Database, userId, password), ["ban_infos"] = new JsonArray() };

        // "deleted" makes the game wipe the player's progress: never for an account that we merely don't know.
        throw call.Database.Value<long>("SELECT count(*) FROM deleted_accounts WHERE id_hash = $1", Secrets.Hash(userId)) > 0
            ? new Refusal("the account was deleted") { Result = "deleted" }
            : new Refusal("wrong user id or password");
    }

    static JsonObject Delete(Call call, IEnumerable<Service> services)
    {
        // Each service gets its turn while the account's rows still exist, since the delete below
        // takes the dependent ones along, such as scores and chat lines.
        foreach (var service in services)
            service.BeforeDeleting(call);
        call.Database.Execute("DELETE FROM accounts WHERE id = $1", call.UserId);
        call.Database.Erase();
        // This is what Login looks up later to answer "deleted" to the account's other devices. It
        // needs the same hash function on both sides, and a changed one would make earlier
        // deletions look like wrong passwords.
        call.Database.Execute("INSERT INTO deleted_accounts (id_hash) VALUES ($1)", Secrets.Hash(call.UserId));
        return [];
    }
}
