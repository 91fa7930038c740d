/*
 * Checks how the game learns the time from a server and keeps it running apart from the device's
 * clock. The clock tests prepare an answer through Web or a local listener, point ServerTime at a
 * source, let game time pass with Step, StepUntil or Pass, and compare the reported states or the
 * resulting time. The constructor subscribes before a test body runs, so states holds the changes
 * in order from the first one on. The SNTP test uses a real UDP socket and therefore waits in real
 * time.
 */
using System.Net;
using System.Net.Sockets;
using Cellora.Net;
using static Cellora.Net.ServerTimeState;

namespace Cellora.Game.Tests;

public sealed class ServerTimeTests : GameTest
{
    const string Url = "https://example.com/time";

    /// <summary>
    /// The same moment as the text 20240131235959 that the listener below sends.
    /// </summary>
    static readonly DateTime served = new(2024, 1, 31, 23, 59, 59);

    readonly List<ServerTimeState> states = [];

    public ServerTimeTests() => ServerTime.onServerTimeStateChangedHandler += states.Add;

    [Fact]
    public void Asking_out_of_turn_does_not_end_a_fetch_that_is_under_way()
    {
        Addresses.UseServer("https://clock.test");
        Web.Answer("clock.test", "no time");
        StepUntil(static () => ServerTime.Instance.State == ServerTimeState.Receiving);
        // "no time" cannot be read, so the clock is still Receiving when Refresh is called. The
        // task of that call has to end by itself, and the fetch already running must still pick up
        // the good answer set next; otherwise the last wait is never met.
        Finish(ServerTime.Instance.Refresh());

        Web.Answer("clock.test", "20300101000000");
        StepUntil(static () => ServerTime.Instance.IsValidServerTime);
    }

    [Fact]
    public void The_game_starts_the_clock_and_the_device_cannot_move_it()
    {
        var (server, device) = (Listen(call => call.Answer("20240131235959")), new SettableClock(Time));
        Clock.Wall = device;
        Addresses.UseServer(server.Address);
        new NetSetup().AfterFirstScene();
        StepUntil(() => states.Contains(Valid));

        // Shift moves only GetUtcNow, not the timestamps, so the server time may grow by the ten
        // seconds of Time and by nothing of the 400 days.
        device.Shift = TimeSpan.FromDays(400);
        Time.Advance(10);

        Assert.True(ServerTime.Instance.TryGetServerTime(out var now));
        Assert.Equal(served.AddSeconds(10), now, TimeSpan.FromMilliseconds(1));
        Assert.Equal(["HEAD /api/time.php", "GET /api/time.php"], server.Calls.Select(call => $"{call.Method} {call.Target}"));
    }

    /// <summary>
    /// The rows fail in different ways: no JSON, no object, text in place of a number, a number far
    /// beyond the range of DateTime, a time with less than a second left in that range, and an
    /// answer without "now".
    /// </summary>
    [Theory]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("""{"now":"soon"}""")]
    [InlineData("""{"now":999999999999999999}""")]
    [InlineData("""{"now":253402300799000}""")] // the last second of the year 9999
    [InlineData("""{"diff":5000}""")]
    public void After_four_bad_answers_the_clock_goes_on_untrusted(string answer)
    {
        Web.Answer(Url, answer);
        ServerTime.Instance.SwitchToCustomAPI(Url);
        Pass(10);

        // Receiving is reported for each attempt although the state has not changed in between,
        // hence four of them before Invalid. From then on GetServerTime follows the game's own
        // clock.
        Assert.Equal([Receiving, Receiving, Receiving, Receiving, Invalid], states);
        Assert.Equal(Clock.UtcNow, ServerTime.Instance.GetServerTime(), TimeSpan.FromMilliseconds(1));
    }

    [Fact]
    public void The_time_is_fetched_again_after_being_offline_and_shifts_are_for_testers()
    {
        var clock = ServerTime.Instance;
        PlatformContext.ConfigurationTable.time_function_address = "https://example.com";
        Web.Answer("/getTime?dbUrl=db&bundleId=cellora&dbName=", $$"""{"now":{{served.ToTimestamp()}},"diff":5000}""");
        clock.SwitchToFirebaseAPI("db", "");
        // Going offline in the middle makes a valid time Invalid, and coming back starts a new
        // fetch without another call to the clock. The steps have length zero, so the time is
        // still exactly the served one afterwards.
        foreach (var isOnline in new[] { true, true, false, true, true })
        {
            Device.IsOnline = isOnline;
            Step(0);
        }
        Assert.Equal([Receiving, Valid, Invalid, Receiving, Valid], states);

        ClientTime.JumpSec = 60;
        Assert.Equal(served, ServerTime.GetClientTime());
        clock.IsCheater = true;
        // 65 is the jump of 60 seconds plus the "diff" of 5000 milliseconds. Both count only once
        // IsCheater is set, and withoutJump leaves both out.
        Assert.Equal((served.AddSeconds(65), served), (ServerTime.GetClientTime(), clock.GetServerTime(withoutJump: true)));
    }

    [Fact]
    public void A_replaced_source_is_not_heard()
    {
        Web.KeepSilent(Url);
        ServerTime.Instance.SwitchToCustomAPI(Url);
        Step();
        ServerTime.Instance.SwitchToCorvane();
        // The answer belongs to the source that was replaced. It is well formed, so it would make
        // the clock valid if anything still listened to it.
        Web.Sent[0].Finish(ScriptedWeb.Reply("""{"now":0}"""));
        Pass(3);

        Assert.Equal((false, 1), (ServerTime.Instance.IsValidServerTime, Web.Sent.Count));
    }

    [Fact]
    public void An_sntp_server_tells_the_time()
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        Web.Hosts["time"] = [IPAddress.Loopback];
        using var source = new GoogleNTPTimeGetter("time", ((IPEndPoint)server.Client.LocalEndPoint!).Port);
        var asking = source.GetTime();
        WaitInRealTime(() => server.Available > 0);

        IPEndPoint? client = null;
        byte[] question = [0x1B, .. new byte[47]];
        Assert.Equal(question, server.Receive(ref client));
        // The last eight of the 48 bytes are the transmit time of NTP: seconds since 1900, then a
        // binary fraction. 0x83AA7E80 is 2208988800, the seconds from 1900 to 1970, and 0x80000000
        // is half of 2^32, so the result is 0.5 seconds after the Unix epoch.
        server.Send([.. new byte[40], 0x83, 0xAA, 0x7E, 0x80, 0x80, 0, 0, 0], client);
        WaitInRealTime(() => asking.IsCompleted);

        Assert.Equal((true, DateTime.UnixEpoch.AddSeconds(0.5), 0), Finish(asking));
        Assert.False(GoogleNTPTimeGetter.ParseNetworkTime(new byte[48]).isSuccess);
    }

    /// <summary>
    /// One full day already reads as "2 days", so the number is the whole days plus one; a second
    /// less still reads as a clock. At zero the end text is shown, and where that is empty a
    /// negative rest reads as 00:00:00.
    /// </summary>
    [Theory]
    [InlineData(86400, "over", "2 days")]
    [InlineData(86399, "over", "23:59:59")]
    [InlineData(0, "over", "over")]
    [InlineData(-5, "", "00:00:00")]
    public void A_countdown_reads_as_days_or_as_a_clock(int seconds, string end, string text) =>
        Assert.Equal(text, TimeSpan.FromSeconds(seconds).ToRemainTimeText("{0} days", end));

    /// <summary>A device whose player sets the date; its real time goes on as before.</summary>
    sealed class SettableClock(TimeProvider time) : TimeProvider
    {
        public TimeSpan Shift { get; set; }

        public override long TimestampFrequency => time.TimestampFrequency;

        public override long GetTimestamp() => time.GetTimestamp();

        public override DateTimeOffset GetUtcNow() => time.GetUtcNow() + Shift;
    }
}
