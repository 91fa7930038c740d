/*
 * Lets many clients sync with one server at the same moment and counts how many succeed. Run
 * prepares a copy for each game, then Crowd starts the server and one task per copy. TrySync gives
 * each its own HttpClient and turns a failed request into false, while Sync plays the exchange of
 * two devices and compares what comes back. Requests go through Post, which adds their times to a
 * bag shared by all tasks; its maximum is judged after the last task has ended.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Cellora.CloudSave;
using Cellora.Net;
using Cellora.Server;
using static Cellora.CloudSave.ImprintaBackend;

namespace Cellora.Bench;

/// <summary>
/// Many games sync with one server at once, which keeps its data on the disk. A process holds only one game, so each is a client
/// that sends the game's requests, with a copy of a real one's size.
/// </summary>
static class SyncCrowd
{
    const int Games = 200;
    /// <summary>
    /// Both the limit of a client and the aim for the slowest answer, 15,000 ms.
    /// </summary>
    const int TimeOutSeconds = 15;

    /// <summary>
    /// Filled by many tasks at once, hence a concurrent bag. It is not emptied between runs.
    /// </summary>
    static readonly ConcurrentBag<double> answerTimes = [];

    public static void Run()
    {
        // Built in full before the first task starts, so the making of copies does not spread out
        // the crowd.
        var copies = Enumerable.Range(0, Games).Select(CopyOf).ToList();
        Task.Run(() => Crowd(copies)).GetAwaiter().GetResult();
    }

    static async Task Crowd(List<Dictionary<string, string>> copies)
    {
        var folder = Directory.CreateTempSubdirectory("cellora-");
        using (var door = new Door())
        await using (await ServerHost.Start(door, new() { Folder = folder.FullName }))
        {
            // Task.Run puts the work before a client's first wait on the pool as well; otherwise
            // the games would begin one after another.
            var succeeded = await Task.WhenAll(copies.Select(copy => Task.Run(() => TrySync(door, copy))));
            Measure.AtLeast(Games, $"of {Games} games syncing at once succeed", succeeded.Count(static ok => ok), "games");
            Measure.AtMost(TimeOutSeconds * 1000, "their slowest answer", answerTimes.Max(), "ms");
        }
        folder.Delete(recursive: true);
    }

    static async Task<bool> TrySync(Door door, Dictionary<string, string> copy)
    {
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false })
        {
            BaseAddress = new(door.Address),
            Timeout = TimeSpan.FromSeconds(TimeOutSeconds),
        };
        try
        {
            // Awaited here, because a task handed back directly would fail outside this try block
            // and after the client is disposed.
            return await Sync(http, copy);
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }

    /// <summary>A first sync and an upload; then a second device takes the copy over, and must find all of it.</summary>
    static async Task<bool> Sync(HttpClient http, Dictionary<string, string> copy)
    {
        var account = await Post(http, "/account/auth/CreateId", null);
        // The later requests of this client carry the token, so the account must come first.
        http.DefaultRequestHeaders.Authorization = new("Bearer", $"{account["accessToken"]}");
        var first = await Load(http, "first");
        await Post(http, "/save/ReplaceDataIfNotEqual", Form(new ReplaceDataIfNotEqualParam("first", "NONE", copy)));
        // Sets the wallet in the copy too: the server gets it as a change, and the comparison
        // below then expects the uploaded copy with this change in it.
        var change = new Dictionary<string, string> { [SnapshotKeys.Wallet] = copy[SnapshotKeys.Wallet] = """["coin",7]""" };
        await Post(http, "/save/UpdateData", Form(new UpdateDataParam("first", change)));
        var found = (await Load(http, "second"))["serverData"];
        var takeover = await Post(http, "/save/UpdateDeviceId", JsonContent.Create(new UpdateDeviceIdParam("second")));
        // Both answers must have the expected result, and the data must match by content; the
        // order of the keys does not count.
        return $"{first["result"]} {takeover["result"]}" == "firstSync success"
            && JsonNode.DeepEquals(found, JsonNode.Parse(Json.Write(copy)));
    }

    /// <summary>
    /// One entry for each package, with the game's number as its count: game 7 has 7 everywhere.
    /// Copies thus differ between games, and data from another account would fail the comparison.
    /// </summary>
    static Dictionary<string, string> CopyOf(int game) => Enumerable.Range(0, DataContainer.Data.packages.Length).ToDictionary(
        static index => DataObjectBase.KeyOf(SnapshotKeys.Package, index),
        _ => new PackageLevelData { clearCount = game }.ToJsonStr()!);

    static Task<JsonNode> Load(HttpClient http, string device) =>
        Post(http, "/save/LoadDataIfNotEqual", JsonContent.Create(new LoadDataIfNotEqualParam(device, "NONE", 0)));

    /// <summary>
    /// The header must go with the compressed body, as it tells the server to unpack it.
    /// </summary>
    static ByteArrayContent Form(object param) =>
        new(Compressor.CompressFromString(param.ToUriString()!)) { Headers = { ContentEncoding = { "gzip" } } };

    static async Task<JsonNode> Post(HttpClient http, string path, HttpContent? body)
    {
        var start = Stopwatch.GetTimestamp();
        try
        {
            using var response = await http.PostAsync(path, body);
            return JsonNode.Parse(await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync())!;
        }
        finally
        {
            // Runs for failures as well, so a request that timed out counts among the slowest
            // answers. The time includes reading and parsing the body.
            answerTimes.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
