/*
 * Lets 50 members of one team write 20 lines each at the same time, and checks that all of them
 * hear the same 1,000 lines in the same order. Each member has a thread that writes first and then
 * listens; the results are compared after all threads have ended.
 */
using System.Diagnostics;
using Cellora.Gallery;

namespace Cellora.Bench;

/// <summary>A full team whose members all write at once, on a server that keeps its log on the disk.</summary>
static class ChatCost
{
    const int Members = 50;
    const int LinesEach = 20;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("cellora-chat");
        // The braces end the server's life before its folder is deleted.
        using (var server = new TestServer(TimeProvider.System, folder.FullName))
            AllWrite(server);
        folder.Delete(recursive: true);
    }

    static void AllWrite(TestServer server)
    {
        var players = Enumerable.Range(0, Members).Select(_ => server.NewPlayer()).ToList();
        var teamId = players[0].Found();
        players[1..].ForEach(player => player.Join(teamId));
        var chats = players.ConvertAll(player => player.OpenChat());
        // Everyone enters before the first thread starts, so that no member misses early lines.
        chats.ForEach(chat => chat.Enter(teamId));

        var heard = new List<string>[Members];
        // Each thread fills only its own slot, and the slots are read after the joins, so no lock
        // is needed.
        var threads = chats.Select((chat, i) => new Thread(() => heard[i] = WriteAndListen(chat, teamId))).ToList();
        var watch = Stopwatch.StartNew();
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        var seconds = watch.Elapsed.TotalSeconds;

        // A member counts if its list equals the first member's and holds the lines of each writer
        // complete and in the order written.
        var inOrder = heard.Count(lines => lines.SequenceEqual(heard[0]) && chats.All(chat => HasAllOf(chat, lines)));
        Measure.AtLeast(Members, "members who heard all lines of 50 writers in one order", inOrder, "members");
        Measure.Print("lines stored and told to 50 members", Members * LinesEach / seconds, "a second");
        chats.ForEach(static chat => chat.Dispose());
    }

    static List<string> WriteAndListen(BareChat chat, string teamId)
    {
        foreach (var line in LinesOf(chat))
            chat.Say(teamId, line);
        // A member waits for its own lines too: 50 * 20 = 1,000.
        return [.. Enumerable.Range(0, Members * LinesEach).Select(_ => (string)chat.Next("chat")["context"]!)];
    }

    /// <summary>
    /// The space after the id keeps one writer's id from matching a longer one that begins alike.
    /// </summary>
    static bool HasAllOf(BareChat writer, List<string> lines) =>
        lines.Where(line => line.StartsWith(writer.UserId + ' ', StringComparison.Ordinal)).SequenceEqual(LinesOf(writer));

    static IEnumerable<string> LinesOf(BareChat writer) =>
        Enumerable.Range(0, LinesEach).Select(number => FormattableString.Invariant($"{writer.UserId} {number}"));
}
