using System.Globalization;
using Cellora.Account;
using Cellora.Server;
using Cellora.Teams;

namespace Cellora.Playing;

/// <summary>
/// The server runs as a program of its own, is killed under Ann's chat, and is started again. She plays the second game; the
/// first only minds the server.
/// </summary>
sealed class ServerCrash : TeamJourney
{
    protected override void Prepare() => SkipWelcome();

    protected override async Task Play()
    {
        var door = new Door();
        door.Dispose(); // it has only found a free port
        Task ann;
        using (await RunServer(door))
        {
            ann = StartSecondGame(Chat, ("CELLORA_SERVER", door.Address));
            await Hear("at the title");
            await Hear("said");
        }
        await Hear("offline");
        using (await RunServer(door))
            await ann;
    }

    async Task Chat()
    {
        await WaitUntil(() => TaloranHelper.IsReady);
        await ReachTitle();
        Tell("at the title");
        await Found();
        await Say("before");
        await WaitUntil(() => Lines().Contains("before"));
        Tell("said");

        await WaitFor("No connection");
        foreach (var screen in new[] { "Ranking", "Team" })
        {
            await Click("back");
            await ReachTitle();
            await Click(screen);
            await WaitFor("No connection");
            await Photograph($"offline-{screen}");
        }
        Tell("offline");

        await WaitFor("before");
        await Say("after");
        await Type("and again\n");
        await WaitUntil(() => Lines().Contains("and again"));
        Check(Lines().SequenceEqual(["Ann joined the guild!", "before", "after", "and again"]));
        await Photograph("back");

        static IEnumerable<string?> Lines() => TeamDBController.Instance.Chats.Select(static line => line.Message);
    }

    /// <summary>Ends when it listens. Disposed, it gets no chance to tidy up.</summary>
    static async Task<StartedProgram> RunServer(Door door)
    {
        string[] arguments =
        [
            typeof(Door).Assembly.Location, "--port", door.EndPoint.Port.ToString(CultureInfo.InvariantCulture),
            "--data", Path.Combine(Device.DataFolder, "crashing-server"),
        ];
        var server = new StartedProgram(new("dotnet", arguments));
        Check(await Task.Run(server.ReadLine) is not null, "the server has started");
        return server;
    }
}
