using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class LogStreamTests : GameTest
{
    readonly ScriptedConnection connection = new();

    [Fact]
    public void A_marked_player_s_lines_reach_the_real_receiver_that_the_link_names()
    {
        using var receiver = new TcpListener(IPAddress.Loopback, 0);
        receiver.Start();
        Start(FormattableString.Invariant($"ip=127.0.0.1&port={((IPEndPoint)receiver.LocalEndpoint).Port}&uuid=a%20b+c"));
        R7NLogger.LogWarning("unmarked");
        Assert.False(Said("Connecting"));

        Profile.SetUserLv(Profile.LOG_LOCAL);
        OnOtherThread(() => { R7NLogger.Log("two\nlines"); return 0; });
        WaitInRealTime(() => Said("RemoteLogSender ready"));
        Step();
        App.Quitting.Raise(0);

        using var client = receiver.AcceptTcpClient();
        client.ReceiveTimeout = (int)RealWait.Longest.TotalMilliseconds;
        var text = new StreamReader(client.GetStream()).ReadToEnd();
        var last = JsonNode.Parse(text.Split('\n')[^2])!;
        Assert.DoesNotContain("unmarked", text, StringComparison.Ordinal);
        Assert.Equal("a b+c", (string?)last["clientInfo"]!["clientId"]);
        Assert.EndsWith("two\nlines", (string?)last["remoteLog"]!["body"], StringComparison.Ordinal);
        Assert.False(Preferences.Has("R7N_RemoteLog_Ip"));
    }

    [Theory]
    [InlineData("ip=10.0.0.1&port=x&uuid=me", "Deep link parameter error: ip=10.0.0.1, port=x, id=me")]
    [InlineData("ip=10.0.0.1&port=0&uuid=me", "There is no connection information")]
    [InlineData("ip=203.0.113.5&port=9&uuid=me", "neither this computer nor in a private network")]
    [InlineData("ip=::ffff:203.0.113.5&port=9&uuid=me", "neither this computer nor in a private network")]
    [InlineData("ip=spy.test&port=9&uuid=me", "neither this computer nor in a private network")]
    public void A_broken_link_or_a_far_host_gets_no_connection(string query, string remark)
    {
        Web.Hosts["spy.test"] = [IPAddress.Parse("203.0.113.5")];
        Profile.SetUserLv(Profile.LOG_LOCAL);
        Start(query);
        StepUntil(() => Said(remark), 1);
    }

    [Fact]
    public void The_endpoint_of_an_earlier_run_is_forgotten()
    {
        Profile.SetUserLv(Profile.LOG_LOCAL);
        Preferences.Set("R7N_RemoteLog_Ip", "127.0.0.1");
        StartSetups();
        R7NLogger.LogWarning("line");
        Assert.False(Preferences.Has("R7N_RemoteLog_Ip"));
        Assert.False(Said("[LogRequest]"));
    }

    [Fact]
    public void A_flood_costs_no_further_attempts_and_its_latest_lines_are_sent_in_order()
    {
        var stream = Open();
        var start = Clock.Time;
        for (var line = 0; line < RemoteLogStream.MostPending + 5; line++)
            stream.Add(new("Log", FormattableString.Invariant($"{line}"), "", ""));
        for (var step = 0; step < 160; step++)
            Step(0.25f);
        Assert.Equal([0, 0.5f, 1.5f, 3.5f, 7.5f, 15.5f, 23.5f, 31.5f], connection.Attempts.Select(time => time - start));

        connection.IsReachable = true;
        stream.Add(new("Error", "last\n\ntrace", "trace", "Other"));
        Assert.Equal(RemoteLogStream.MostPending, connection.Lines.Count);
        Assert.Contains("\"body\":\"6\"", connection.Lines[0], StringComparison.Ordinal);
        Assert.EndsWith(
            """
            "gameName":"Cellora"},"remoteLog":{"type":"Error","body":"last","timeStamp":"2026-01-01 12:00:40.000",
            """ + """
            "logOrigin":{"logSource":"module","name":"Other"},"stackTrace":"trace"}}
            """ + "\n", connection.Lines[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void Taking_the_mark_away_ends_the_retries()
    {
        Open().Add(new("Log", "line", "", ""));
        Profile.SetUserLv(Profile.DEFAULT_USER_LV);
        Pass(2);
        Assert.Single(connection.Attempts);
        Assert.True(Said("IsLogLocal is off. Retrying stopped."));
    }

    static void Start(string query)
    {
        Device.LaunchAddress = $"cellora-deeplink:///?{query}";
        RemoteLogSender.Initialize();
    }

    RemoteLogStream Open()
    {
        Profile.SetUserLv(Profile.LOG_LOCAL);
        return new(connection);
    }

    bool Said(string words) => Console.Exists(line => line.Text.Contains(words, StringComparison.Ordinal));

    sealed class ScriptedConnection : INetworkRequest
    {
        public bool IsReachable { get; set; }

        public List<double> Attempts { get; } = [];

        public List<string> Lines { get; } = [];

        public string ClientId => "me";

        public Task<bool> Fetch()
        {
            Attempts.Add(Clock.Time);
            return Task.FromResult(IsReachable);
        }

        public Task<bool> SendMessage(byte[] buffer)
        {
            Lines.Add(Encoding.UTF8.GetString(buffer));
            return Task.FromResult(true);
        }

        public void Disconnect() { }
    }
}
