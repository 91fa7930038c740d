/*
 * Compares how long the server takes to answer a ranking request with few and with many players.
 * For each size, Milliseconds starts a server on an empty folder, Populate fills its database with
 * SQL, and MedianAnswer signs in over HTTP and times repeated requests. Run does this twice for
 * both sizes, keeps the better median of each and judges their ratio, so the aim does not depend
 * on the speed of the machine alone.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Cellora.Server;

namespace Cellora.Bench;

/// <summary>
/// The answer to a request for the ranking, out of 100,000 players against 1,000. They live in five countries, so both answers
/// hold two full lists, and every second one is in a team.
/// </summary>
static class RankingCost
{
    const int Few = 1000;
    const int Many = 100_000;
    const int Requests = 200;

    /// <summary>
    /// Counts from 0 to $1 - 1: 0, 1, 2 for $1 = 3. The first row comes without a test, so even $1
    /// = 0 gives one.
    /// </summary>
    const string Numbers = "WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i + 1 < $1)";

    public static void Run() => Task.Run(async () =>
    {
        var (few, many) = (double.MaxValue, double.MaxValue);
        for (var turn = 0; turn < 2; turn++) // in turns, so that neither has the cold start to itself
            (few, many) = (Math.Min(few, await Milliseconds(Few)), Math.Min(many, await Milliseconds(Many)));
        Measure.Print("a ranking out of 1,000 players", few, "ms");
        Measure.AtMost(3, "a ranking out of 100,000 players", many / few, "times that of 1,000");
    }).GetAwaiter().GetResult();

    static async Task<double> Milliseconds(int players)
    {
        var folder = Directory.CreateTempSubdirectory("cellora-");
        try
        {
            // Disposed in reverse order, the host before its door, and both before the folder is
            // deleted in the finally block.
            using var door = new Door();
            await using var host = await ServerHost.Start(door, new() { Folder = folder.FullName });
            await host.Database.Transact(() => Populate(host.Database, players));
            return await MedianAnswer(door.Address);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// With 1,000 players there are 50 teams, t0 to t49. Only odd players join, by whole division:
    /// p41 goes to t2, so each team gets ten. Scores are scattered by the remainder: p1 has 2916
    /// and p2 has 829. They repeat after 5,003 players, so the large ranking has many ties. The
    /// doubled braces insert Numbers, while single ones stay as JSON.
    /// </summary>
    static int Populate(Database database, int players) => database.Execute($$"""
        {{Numbers}} INSERT INTO accounts (id) SELECT 'p' || i FROM n;
        {{Numbers}} INSERT INTO scores SELECT 'p' || i, 'Player ' || i, i * 7919 % 5003, 0, 'C' || (i % 5), i FROM n;
        {{Numbers}} INSERT INTO teams
            SELECT 't' || i, 'Team ' || i, '', 'C0', '', 0, 0, '{"badgeIndex":"3"}', 0, 0, i, i FROM n WHERE i * 20 < $1;
        {{Numbers}} INSERT INTO team_members SELECT 'p' || i, 't' || (i / 20), 2, 'Member ' || i, 1, 0, i, i FROM n WHERE i % 2;
        """, players);

    static async Task<double> MedianAnswer(string address)
    {
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new(address) };
        var account = JsonNode.Parse(await Post("/account/auth/CreateId"))!;
        http.DefaultRequestHeaders.Authorization = new("Bearer", $"{account["accessToken"]}");
        // This request also serves as an untimed warm-up. A short list would be cheaper to answer
        // and spoil the comparison.
        if (JsonNode.Parse(await Post("/board/players/list"))!["local"]!.AsArray().Count != Rankings.Places)
            throw new InvalidOperationException("The ranking is not full, so its time would say nothing.");

        var times = new List<double>();
        while (times.Count < Requests)
        {
            var start = Stopwatch.GetTimestamp();
            await Post("/board/players/list");
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // Place 100 of 200 sorted times, the upper of the two middle ones.
        return times.Order().ElementAt(Requests / 2);

        async Task<string> Post(string path)
        {
            // The whole body is read, so the timed span covers the full answer. An error status
            // throws and ends the measurement rather than passing as a quick answer.
            using var response = await http.PostAsJsonAsync(path, new { country = "C0" });
            return await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
        }
    }
}
