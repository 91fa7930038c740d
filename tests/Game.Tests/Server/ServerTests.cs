/*
 * Meets a running server with forged tokens and headers, broken bodies and bare sockets, and
 * checks who is let in, what is refused and what is left in the database. In most tests
 * StartServer runs a server, NewPlayer makes an account with a token and a password, and calls go
 * out through BareClient; equal dumps from before and after prove that a refused call wrote
 * nothing. SignIn builds the body for the social calls around a single secret code. Some tests
 * look past the network, at the tables, the files on disk or the backlog itself.
 */
using System.Net.Sockets;
using System.Text;
using Cellora.Net;
using Cellora.Server;

namespace Cellora.Game.Tests;

/// <summary>The server alone, as strangers and broken clients meet it.</summary>
public sealed class ServerTests : GameTest
{
    const string Code = "a code that only its player knows";
    /// <summary>
    /// Big enough that twenty answers or requests of this size, about 80 MB together, would weigh
    /// on the server's memory.
    /// </summary>
    const int Large = 4_000_000;

    /// <summary>
    /// Paths that need a token. DeleteId has to stay first, as the test with malformed requests
    /// leaves it out by its position.
    /// </summary>
    static readonly string[] guarded =
    [
        "/account/DeleteId", "/social/GetSocialId", "/social/LinkSocialId", "/social/UnlinkSocialId",
        "/save/LoadDataIfNotEqual", "/save/ReplaceDataIfNotEqual", "/save/UpdateData", "/save/UpdateDeviceId",
    ];

    static string ServerFolder => Path.Combine(Device.DataFolder, Addresses.BuiltInFolder);

    [Fact]
    public void Passwords_and_tokens_outlive_a_restart_and_are_stored_only_as_hashes()
    {
        // The data must be kept, or there would be nothing to find again after the restart.
        var server = StartServer(keepsData: true);
        var player = server.NewPlayer();
        var secondToken = player.Login()["accessToken"]!;

        server.Restart();

        // Linking needs the token and the login needs the password, so these two calls show that
        // both have survived.
        Assert.True(player.Post("/social/LinkSocialId", SignIn()).IsSuccess);
        Assert.True(player.Login().IsSuccess);
        Assert.All([player.Password, player.Token, secondToken, Code], secret => Assert.DoesNotContain(secret, server.Dump()));
        Assert.Equal("20260101120000", player.Send(HttpMethod.Get, "/api/time.php").Text);
    }

    [Fact]
    public void Only_the_token_says_who_calls()
    {
        var server = StartServer();
        var (victim, stranger) = (server.NewPlayer(), server.NewPlayer());
        victim.Post("/social/LinkSocialId", SignIn());
        var before = server.Dump();

        // Besides nothing and a guess, these are the hash, as the database holds it, and the
        // password, which is a secret of the account but no token. Each must fail on every guarded
        // path.
        foreach (var token in new[] { "", "guessed", Secrets.Hash(victim.Token), victim.Password })
            foreach (var path in guarded)
            {
                var answer = new BareClient(server.Address) { UserId = victim.UserId, Token = token }.Post(path, SignIn());
                Assert.Equal((401, "Invalid authentication credentials"), (answer.Status, answer["reason"]));
            }

        // From here on the stranger has a valid token and password of their own but gives the
        // victim's id.
        stranger.UserId = victim.UserId;
        Assert.Equal("fail", stranger.Login()["result"]);
        Assert.False(stranger.Post("/social/UnlinkSocialId", SignIn()).IsSuccess);
        Assert.Equal(before, server.Dump());
        // The call succeeds, but it deletes the account that the token belongs to and ignores the
        // id in the body, so the victim can still log in.
        Assert.True(stranger.Post("/account/DeleteId", new { userId = victim.UserId }).IsSuccess);
        Assert.True(victim.Login().IsSuccess);
    }

    [Fact]
    public void A_sign_in_needs_its_proof_and_moves_only_from_the_account_that_is_named()
    {
        var server = StartServer();
        var (owner, other) = (server.NewPlayer(), server.NewPlayer());
        Assert.Equal("not found", owner.Post("/social/GetSocialId", SignIn())["result"]);
        owner.Post("/social/LinkSocialId", SignIn());
        var before = server.Dump();

        // The last proof is the hash of the code, which is the same text as the public socialId.
        // Knowing the id must not be enough.
        foreach (var proof in new[] { null, "", "wrong", Secrets.Hash(Code) })
        {
            Assert.Equal("fail", other.Post("/social/GetSocialId", SignIn(proof))["result"]);
            // Naming the right owner doesn't make up for a wrong proof.
            Assert.Equal("fail", other.Post("/social/LinkSocialId", SignIn(proof, owner.UserId))["result"]);
        }
        // Here the proof is right, but no account is named from which the sign-in would move.
        Assert.Equal("fail", other.Post("/social/LinkSocialId", SignIn())["result"]);
        Assert.Equal(before, server.Dump());

        Assert.True(other.Post("/social/LinkSocialId", SignIn(previousId: owner.UserId)).IsSuccess);
        // The former owner asks with the same code and is now led to the other account.
        Assert.Equal(other.UserId, owner.Post("/social/GetSocialId", SignIn())["userId"]);
    }

    [Fact]
    public void Looking_at_a_sign_in_again_and_again_costs_no_device_its_password()
    {
        var server = StartServer();
        var first = server.NewPlayer();
        first.Post("/social/LinkSocialId", SignIn());
        // Looking up a sign-in hands out a new password for the account it leads to, here for a
        // second device.
        var password = first.Post("/social/GetSocialId", SignIn())["password"]!;
        var second = new BareClient(server.Address) { UserId = first.UserId, Password = password };
        second.Login();

        // Each round brings one more password that nobody logs in with. They must not push out the
        // two that are in use.
        for (var start = 0; start < 60; start++)
            first.Post("/social/GetSocialId", SignIn());

        Assert.True(first.Login().IsSuccess && second.Login().IsSuccess);
        // At least the two devices' passwords are left, and far fewer than the sixty that were
        // handed out.
        Assert.InRange(server.Ask(database => database.Value<long>("SELECT count(*) FROM passwords")), 2, 30);
    }

    [Fact]
    public void Of_many_starts_the_server_keeps_the_newest_and_throws_out_no_game_that_another_computer_has_left_open()
    {
        var server = StartServer();
        var (open, busy) = (server.NewPlayer(), new BareClient(server.Address));
        // Both clients belong to the same account but have different passwords, as two computers
        // would.
        open.Post("/social/LinkSocialId", SignIn());
        (busy.UserId, busy.Password) = (open.UserId, open.Post("/social/GetSocialId", SignIn())["password"]!);

        string[] tokens = [.. Enumerable.Range(0, 150).Select(_ => busy.Login()["accessToken"]!)];

        // Tries the token on a call that needs one and succeeds even for a player who is on no
        // board.
        bool IsValid(string token) =>
            new BareClient(server.Address) { Token = token }.Post("/board/players/leave", new { }).IsSuccess;
        // This token is older than all 150 others, so a limit that simply kept the account's
        // newest 100 would have thrown it out.
        Assert.True(IsValid(open.Token));
        // Of the 150 tokens the first 50 are gone and the last 100 still work, in the order in
        // which they were made.
        Assert.Equal(tokens[^100..], tokens.Where(IsValid));
    }

    [Fact]
    public void With_a_code_go_the_passwords_that_it_has_brought_but_not_the_callers()
    {
        var server = StartServer();
        var owner = server.NewPlayer();
        owner.Post("/social/LinkSocialId", SignIn());
        // A device that gets into the owner's account by the code alone: a new account asks for
        // the sign-in, and the password from the answer is used with the owner's id.
        BareClient ComeByCode()
        {
            var password = server.NewPlayer().Post("/social/GetSocialId", SignIn())["password"]!;
            var device = new BareClient(server.Address) { UserId = owner.UserId, Password = password };
            device.Token = device.Login()["accessToken"]!;
            return device;
        }
        var (caller, thief) = (ComeByCode(), ComeByCode());

        // The caller takes the code away, which must end what others have got through it.
        Assert.True(caller.Post("/social/UnlinkSocialId", SignIn()).IsSuccess);

        // The owner's password never came from the code. The caller's did, but whoever unlinks
        // keeps their own.
        Assert.True(owner.Login().IsSuccess && caller.Login().IsSuccess);
        Assert.Equal("fail", thief.Login()["result"]);
        Assert.Equal(401, thief.Post("/social/LinkSocialId", SignIn()).Status); // he could come in by a code of his own
    }

    [Fact]
    public void A_deleted_account_leaves_no_row_and_only_it_is_called_deleted()
    {
        var server = StartServer();
        var player = server.NewPlayer();
        player.Post("/social/LinkSocialId", SignIn());

        Assert.True(player.Post("/account/DeleteId").IsSuccess);

        // The dump consists of this one line. The hash is enough to recognise the id later,
        // without storing the id itself.
        Assert.Equal($"deleted_accounts: {Secrets.Hash(player.UserId)}", server.Dump());
        Assert.Equal("deleted", player.Login()["result"]);
        // The token went with the account, so its holder counts as a stranger.
        Assert.Equal(401, player.Post("/account/DeleteId").Status);
        player.UserId = "never-known";
        // An id that never existed gets another answer than a deleted one, so a game can tell the
        // two apart.
        Assert.Equal("fail", player.Login()["result"]);
    }

    [Fact]
    public void Every_table_that_names_a_player_goes_with_the_account()
    {
        // Asks the schema itself for columns whose name ends in user_id and that have no foreign
        // key with ON DELETE CASCADE. A new table that lacks one is found without a change here,
        // and the failure names it as table.column.
        var loose = StartServer().Ask(database => database.Rows("""
            SELECT t.name || '.' || c.name FROM sqlite_schema t, pragma_table_info(t.name) c
            WHERE t.type = 'table' AND c.name LIKE '%user_id'
                AND NOT EXISTS (
                    SELECT 1 FROM pragma_foreign_key_list(t.name) k WHERE k."from" = c.name AND k.on_delete = 'CASCADE')
            """, row => row.GetString(0)));

        Assert.Empty(loose);
    }

    [Fact]
    public void Bodies_that_are_too_large_or_broken_off_are_refused()
    {
        var server = StartServer();
        var player = server.NewPlayer();
        var before = server.Dump();
        // A correct request, packed. Most cases below spoil one thing about it, and the last sends
        // it as it is.
        var whole = BareClient.Gzip(Encoding.UTF8.GetBytes(Json.Write(SignIn())));
        int Status(byte[] body, string? encoding) => player.Send(HttpMethod.Post, "/social/LinkSocialId", body, encoding).Status;

        // 64 MiB of zeros pack into very little, so the limit must count the unpacked bytes.
        Assert.Equal(413, Status(BareClient.Gzip(new byte[64 << 20]), "gzip"));
        Assert.Equal(413, Status(new byte[Limits.Body + 1], null));
        // The last four bytes of a gzip stream give its length. The content is complete without
        // them, yet the body counts as broken off.
        Assert.Equal(400, Status(whole[..^4], "gzip"));
        Assert.Equal(415, Status(whole, "br"));
        Assert.Equal(before, server.Dump());
        // Shows that the refusals came from the damage and not from the request itself.
        Assert.Equal(200, Status(whole, "gzip"));
    }

    [Fact]
    public void A_strangers_body_is_not_unpacked()
    {
        var stranger = new BareClient(StartServer().Address);
        // A single byte over the limit, once unpacked.
        var bomb = BareClient.Gzip(new byte[Limits.Body + 1]);

        // The token is checked first: had the body been unpacked before that, the answer would be
        // 413.
        Assert.Equal(401, stranger.Send(HttpMethod.Post, "/save/UpdateData", bomb, "gzip").Status);
        // A login needs no token, so here the body is read and the limit applies.
        Assert.Equal(413, stranger.Send(HttpMethod.Post, "/account/auth/Login", bomb, "gzip").Status);
    }

    /// <summary>PORT stands for the server's own: a page whose host's name now leads here can't call another.</summary>
    [Theory]
    [InlineData("Origin", "https://page.example", 403)]
    [InlineData("Origin", "null", 403)]
    [InlineData("Sec-Fetch-Site", "cross-site", 403)]
    [InlineData("Host", "page.example:PORT", 403)]
    [InlineData("Host", "127.0.0.1.page.example:PORT", 403)]
    [InlineData("Host", "localhost:PORT", 200)]
    [InlineData("Host", "127.0.0.1:8080", 200)] // a tunnel
    [InlineData("Host", "cellora.example", 200)] // an https front end that passes its own name on
    public void No_web_page_is_served_but_games_come_through_tunnels_and_front_ends(string header, string value, int status)
    {
        var server = StartServer();
        value = value.Replace("PORT", $"{new Uri(server.Address).Port}", StringComparison.Ordinal);
        var caller = new BareClient(server.Address) { Headers = new() { [header] = value } };

        Assert.Equal(status, caller.Post("/account/auth/CreateId").Status);
        Assert.Equal(status, caller.Send(HttpMethod.Get, "/api/time.php").Status);
        // A plain GET is no WebSocket handshake, so a caller who is let through gets 400 here. 403
        // shows that the headers were judged before that.
        Assert.Equal(status == 200 ? 400 : 403, caller.Send(HttpMethod.Get, "/chat/socket/").Status);
    }

    [Fact]
    public void Only_its_owner_reads_the_database_also_in_a_folder_that_was_there_before()
    {
        if (OperatingSystem.IsWindows())
            return;
        const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(ServerFolder);
        // An empty file is a valid new SQLite database, so the server takes it over instead of
        // making its own, and has to correct the rights that others have on it.
        File.WriteAllBytes(Path.Combine(ServerFolder, "server.db"), []);
        File.SetUnixFileMode(Path.Combine(ServerFolder, "server.db"), owner | UnixFileMode.OtherRead);

        // The new player makes the server write, so that the log and its index exist beside the
        // database.
        StartServer(keepsData: true).NewPlayer();

        foreach (var file in new[] { "server.db", "server.db-wal", "server.db-shm" })
            Assert.Equal(owner, File.GetUnixFileMode(Path.Combine(ServerFolder, file)));
    }

    [Fact]
    public void What_a_deleted_account_has_written_is_in_no_file_any_more()
    {
        const string secret = "a line that is to be forgotten";
        var player = StartServer(keepsData: true).NewPlayer();
        var teamId = player.Found();
        player.PostForm("/save/ReplaceDataIfNotEqual", ("deviceId", "here"), ("clientData[key]", secret));
        // The text goes into a chat line as well as into the saved copy, so that more than one
        // table has to forget it.
        using (var chat = player.OpenChat())
        {
            chat.Enter(teamId);
            chat.Say(teamId, secret);
            chat.Drain();
        }
        // Without this, a search that finds nothing at the end would prove nothing.
        Assert.Contains(secret, Files());

        Assert.True(player.Post("/account/DeleteId").IsSuccess);

        Assert.DoesNotContain(secret, Files());

        // Takes in the log too, where deleted text can outlive its row.
        static string Files() => string.Concat(Directory.GetFiles(ServerFolder, "server.db*").Select(static path =>
        {
            // The server still has the files open, so writing by others must be allowed here.
            using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            // Latin1 turns each byte into one character, so plain text can be found between binary
            // data.
            using var reader = new StreamReader(file, Encoding.Latin1);
            return reader.ReadToEnd();
        }));
    }

    [Fact]
    public void Half_a_character_in_a_fields_name_is_refused_by_every_call()
    {
        var player = StartServer().NewPlayer();
        string[] paths =
        [
            "/account/auth/Login", "/social/GetSocialId", "/save/LoadDataIfNotEqual", "/board/players/list",
            "/board/players/update", "/board/players/friends", "/board/teams/list", "/band/teams/list", "/band/teams/create",
        ];

        foreach (var answer in paths.Select(path => player.Send(HttpMethod.Post, path, """{"\ud800":1}"""u8.ToArray())))
            Assert.False(answer is { IsSuccess: true } or { Status: 500 }, $"{answer}");
    }

    [Fact]
    public void When_too_much_waits_in_memory_whoever_has_most_there_is_cut_off()
    {
        var (backlog, gone) = (new Backlog(), new List<string>());
        var (game, glutton) = (backlog.Open(() => gone.Add("game")), backlog.Open(() => gone.Add("glutton")));

        game.Add(10);
        // Together with the 10 before, this is exactly the limit, which is still allowed.
        glutton.Add(Limits.Backlog - 10);
        Assert.Empty(gone);
        // One more is too much. The game has caused it with its 11, but the glutton has far more
        // waiting and is the one to go.
        game.Add(1);
        // 11 and this make exactly the limit again. It fits only if what the glutton had is no
        // longer counted.
        game.Add(Limits.Backlog - 11);
        Assert.Equal(["glutton"], gone);
    }

    [Theory]
    [InlineData("/save/LoadDataIfNotEqual", 16)]
    [InlineData("/save/UpdateData", Large + 100_000)]
    public void Whoever_does_not_read_the_answer_or_end_the_request_is_let_go_before_many_fill_the_memory(string path, int length)
    {
        using var server = new TestServer(Time, patience: TimeSpan.FromHours(1)); // it alone would let them go too late
        var player = server.NewPlayer();
        // Makes the answer to a load so large that it can't disappear into the buffers of the
        // connection.
        player.PostForm("/save/ReplaceDataIfNotEqual", ("deviceId", "a"), ("clientData[large]", new('x', Large)));
        var head = $"POST {path} HTTP/1.1\r\nHost: x\r\nContent-Length: {length}\r\nAuthorization: Bearer {player.Token}\r\n\r\n";
        // The JSON has 16 bytes, so the first request is complete and its answer goes unread. The
        // second gets 4,000,000 spaces as well but promises 4,100,000 bytes, so the server waits
        // for an end that doesn't come.
        var request = Encoding.UTF8.GetBytes($$"""{{head}}{"deviceId":"a"}""" + new string(' ', Math.Max(0, length - 100_000)));

        var clients = Enumerable.Range(0, 20).Select(_ =>
        {
            // A small buffer on this side leaves the unread answer with the server.
            var client = new TcpClient { ReceiveBufferSize = 4 << 10 };
            client.Connect("127.0.0.1", new Uri(server.Address).Port);
            Send(client, request);
            return client;
        }).ToList();

        // A closed connection shows only when writing to it fails, and not always at the first
        // attempt, so each round sends one more byte.
        RealWait.Until("one to be let go", () => clients.Exists(static client => !Send(client, "\n"u8)));
        clients.ForEach(static client => client.Dispose());
        // Others are still served after the slow ones have been let go.
        Assert.True(player.Login().IsSuccess);

        static bool Send(TcpClient client, ReadOnlySpan<byte> bytes)
        {
            try
            {
                client.GetStream().Write(bytes);
                return true;
            }
            catch (IOException)
            {
                return false;
            }
        }
    }

    [Fact]
    public void Connections_have_a_limit_and_the_next_game_comes_in_when_others_have_gone()
    {
        var server = StartServer();
        var port = new Uri(server.Address).Port;
        // One more than the limit. Connecting may succeed even for that one, as the system accepts
        // it before the server decides.
        var clients = Enumerable.Range(0, Limits.Connections + 1).Select(_ => new TcpClient("127.0.0.1", port)).ToList();

        // The server sends nothing unasked, so a socket that is readable here has been closed from
        // the other side.
        RealWait.Until("one to be refused", () => clients.Exists(static client => client.Client.Poll(0, SelectMode.SelectRead)));
        clients.ForEach(static client => client.Dispose());
        // The server notices only after a while that the others have left. Until then a new player
        // may be refused, which shows as an exception and is tried again.
        RealWait.Until("a free place", () =>
        {
            try
            {
                return server.NewPlayer().Token != "";
            }
            catch (HttpRequestException)
            {
                return false;
            }
        });
    }

    [Fact]
    public void Ten_thousand_malformed_requests_change_nothing()
    {
        var server = StartServer();
        var player = server.NewPlayer();
        var before = server.Dump();
        // DeleteId is left out because it needs nothing from the body: it would succeed and take
        // the player with it.
        string[] paths = ["/account/auth/Login", .. guarded[1..], "/api/time.php", "/no/such/path"];
        // Among them are a number beyond the range of a double, half a surrogate pair, an attempt
        // at SQL and a text of 300 letters.
        string[] values =
            ["null", "1e999", "[]", "{}", "\"\"", "\"\\ud800\"", "\"' OR 1=1 --\"", $"\"{new string('x', 300)}\"", "\"GOOGLE\""];
        string[] names = ["userId", "password", "socialType", "socialId", "socialToken", "previousId", "\\udc00"];

        // The seed decides everything that is sent in a round, so a failing request can be built
        // again from its number.
        Parallel.For(0, 10_000, new() { MaxDegreeOfParallelism = 4 }, seed =>
        {
            var luck = new Random(seed);
            // The names are drawn with repetition, so the same one can occur twice in an object.
            var members = luck.GetItems(names, 6).Select(name => $"\"{name}\":{values[luck.Next(values.Length)]}");
            var text = $"{{{string.Join(',', members)}}}";
            var body = Encoding.UTF8.GetBytes(text);
            // Every third body has one byte overwritten, which can break the JSON or the UTF-8.
            if (seed % 3 == 0)
                body[luck.Next(body.Length)] = (byte)luck.Next(256);
            if (seed % 50 == 0)
                SendRubbish(server, body);
            // The player's token lets the requests past the first check. One in twenty claims to
            // be packed although it isn't.
            var answer = player.Send(HttpMethod.Post, paths[luck.Next(paths.Length)], body, seed % 20 == 0 ? "gzip" : null);
            // A refusal must be deliberate: neither a success nor an error of the server's own
            // will do.
            Assert.False(answer.IsSuccess || answer.Status >= 500, $"{text} got {answer}");
        });

        Assert.Equal(before, server.Dump());
        Assert.True(player.Login().IsSuccess);
    }

    /// <summary>
    /// The hash of the code is the id and the code itself the proof. By default the proof is right
    /// and no previous account is named.
    /// </summary>
    static object SignIn(string? proof = Code, string previousId = "") =>
        new { socialType = "GOOGLE", socialId = Secrets.Hash(Code), socialToken = proof, previousId };

    /// <summary>What is no request at all, or one whose sender leaves in the middle of it.</summary>
    static void SendRubbish(TestServer server, byte[] bytes)
    {
        using var client = new TcpClient("127.0.0.1", new Uri(server.Address).Port);
        // A body of even length gets a correct head that promises 9999 bytes, and the connection
        // closes long before that. No account may come of it, which the comparison of the dumps
        // would show. With an odd length there is no head at all.
        if (bytes.Length % 2 == 0)
            client.GetStream().Write("POST /account/auth/CreateId HTTP/1.1\r\nHost: x\r\nContent-Length: 9999\r\n\r\n"u8);
        client.GetStream().Write(bytes);
    }
}
