/*
 * Runs WebRequestHelper and SocketTransport over real connections to a listener on this computer,
 * to check what is sent and how answers, silence, failures and redirects are told to the caller.
 * Listen takes a function that plays the server for each call and keeps the calls for later
 * comparison. Timeouts and waiting periods follow game time, which Pass, Step and Time.Advance
 * move, while WaitInRealTime is for effects that arrive through the socket or another thread.
 */
using System.Net;
using Cellora.Net;

namespace Cellora.Game.Tests;

/// <summary>Against a real listener on this computer.</summary>
public sealed class SocketTests : GameTest
{
    /// <summary>
    /// The head names neither a length nor chunks, so the body goes on until the server closes the
    /// connection. The tests can thus send as much as they like and decide when it ends.
    /// </summary>
    const string EndlessHead = "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n";

    [Fact]
    public void The_code_of_requests_is_made_ready_without_a_failure_and_without_sending()
    {
        var warming = SocketTransport.Instance.WarmUp();
        WaitInRealTime(() => warming.IsCompletedSuccessfully);
        Assert.Empty(SocketTransport.Instance.Open);
    }

    [Fact]
    public void A_request_carries_its_own_headers_and_no_others()
    {
        var server = Listen(call => call.Answer("grüß"));
        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json", ["userId"] = "7" };

        // The umlauts show that text goes out and comes back as UTF-8, and the small letters in
        // %2b%2f%3d that the address is not rewritten on its way.
        var (error, text) = Finish(WebRequestHelper.Post($"{server.Address}/a?b=%2b%2f%3d", "ü", 1, headers));
        Finish(WebRequestHelper.Post(server.Address, "", 1));

        Assert.Equal((null, 200, "grüß"), (error.text, error.responseCode, text));
        var call = server.Calls[0];
        Assert.Equal(("POST", "/a?b=%2b%2f%3d", "ü"), (call.Method, call.Target, call.Text));
        // The whole list is compared, so a header added by the transport itself would fail here.
        // Ordinal order puts capitals first, which is why userId comes last.
        Assert.Equal(["Content-Length", "Content-Type", "Host", "userId"], call.Headers.Keys.Order(StringComparer.Ordinal));
        Assert.Equal("application/json", call.Headers["Content-Type"]);
        Assert.Equal(("", "text/plain"), (server.Calls[1].Text, server.Calls[1].Headers["Content-Type"]));
    }

    [Fact]
    public void A_dripping_answer_never_times_out()
    {
        var server = Listen(call => call.Write(EndlessHead));
        var (answer, progress) = ("", new List<float>());
        WebRequestHelper.Get(server.Address, 1, (error, text) => answer = error.text ?? text, progress.Add);

        for (var piece = 0; piece < 5; piece++)
        {
            // The limit is one second and each pause lasts 0.9, so the whole answer takes 4.5
            // seconds. It succeeds only because every piece starts the limit anew: what is
            // measured is silence, not the total time.
            Pass(0.9f);
            server.Calls[0].Drip("x");
        }
        // Gives the last piece a frame of its own before the end of the body, so that progress is
        // told five times with five different values.
        Step();
        server.Calls[0].Close();
        Step();

        Assert.Equal(("xxxxx", 5), (answer, progress.Distinct().Count()));
    }

    [Fact]
    public void A_silent_server_times_out_and_is_hung_up_on()
    {
        var server = Listen(_ => { });
        var asking = WebRequestHelper.Get(server.Address, 1);

        Pass(0.9f);
        // A single frame of 30 seconds must not use up the remaining tenth of a second, since the
        // server had no chance to be heard during the pause. Only the frames that Finish runs
        // afterwards bring the timeout.
        Step(30); // the game was paused
        Assert.False(asking.IsCompleted);

        var (error, text) = Finish(asking);
        Assert.Equal((true, "timeout", null), (error.isNetworkError, error.text, text));
        // Giving up must also close the connection, which the server notices a little later in
        // real time.
        WaitInRealTime(() => server.Calls[0].IsClosed);
    }

    /// <summary>
    /// In turn: nothing at all, no status line, 7 of 100 promised bytes, a chunk size that is no
    /// hexadecimal number, a promised length of about 100 billion bytes, and 17 MiB without any
    /// length. The server hangs up each time, so the failure has to be noticed from the answer and
    /// not by the timeout.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no HTTP at all\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\ncut off")]
    [InlineData("HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\nzz\r\nbroken")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 99999999999\r\n\r\n")]
    [InlineData(EndlessHead, 17 << 20)]
    public void A_bad_answer_is_a_failure(string answer, int filling = 0)
    {
        var server = Listen(call =>
        {
            call.Write(answer + new string('x', filling));
            call.Close();
        });

        var (error, text) = Finish(WebRequestHelper.Get(server.Address, 1));

        Assert.False(string.IsNullOrEmpty(error.text));
        Assert.NotEqual("timeout", error.text);
        Assert.Null(text);
    }

    [Fact]
    public void A_host_in_maintenance_is_left_alone_until_its_date()
    {
        // The ten minutes are the distance between the two headers. Both dates lie far in the
        // past, so comparing retry-after with the game's clock would block nothing.
        var server = Listen(call => call.Answer("later", 503,
            ("date", "Sun, 06 Nov 1994 08:00:00 GMT"), ("retry-after", "Sun, 06 Nov 1994 08:10:00 GMT")));
        var (error, text) = Finish(WebRequestHelper.Get(server.Address, 1));
        Assert.Equal((true, "later"), (error.isServiceUnavailable, text));

        Time.Advance(599);
        // The block belongs to the host and not to the port, and the refusal is complete without a
        // single frame. At 599 of 600 seconds it still holds.
        var refused = WebRequestHelper.Get("http://127.0.0.1:1/other/port", 1);
        Assert.True(refused.IsCompleted);
        Assert.Equal("service unavailable", Finish(refused).error.text);
        Assert.False(WebRequestHelper.IsServiceUnavailable("https://example.com"));

        Time.Advance(1);
        Finish(WebRequestHelper.Get(server.Address, 1));
        // The first request and the one after the full 600 seconds; the refused one never got
        // here.
        Assert.Equal(2, server.Calls.Count);
    }

    /// <summary>OTHER stands for another server, which is told nothing of the player.</summary>
    [Theory]
    [InlineData(302, "OTHER/a", "GET /a")]
    [InlineData(302, "OTHER/on", "GET /on, GET /a")]
    [InlineData(307, "OTHER/a", null)]
    [InlineData(302, "http://192.0.2.1/", null)]
    [InlineData(302, "file:///etc/passwd", null)]
    [InlineData(307, "/again", "POST /again id 7")]
    [InlineData(303, "/again", "GET /again 7")]
    public void A_redirect_passes_the_check_of_addresses_and_takes_nobodys_id_along(int status, string location, string? next)
    {
        // "/on" sends the caller one step further to "/a", so the row with two calls shows that a
        // second redirect is followed as well.
        var other = Listen(static call => call.Answer("other", call.Target == "/on" ? 302 : 200, ("Location", "/a")));
        location = location.Replace("OTHER", other.Address, StringComparison.Ordinal);
        var server = Listen(call => call.Answer("own", call.Target == "/" ? status : 200, ("Location", location)));
        var headers = new Dictionary<string, string> { ["userId"] = "7" };

        var (error, _) = Finish(WebRequestHelper.Post(server.Address, "id", 1, headers));

        var calls = server.Calls.Skip(1).Concat(other.Calls)
            .Select(static call => $"{call.Method} {call.Target} {call.Text} {call.Headers.GetValueOrDefault("userId")}")
            .Select(static call => call.Replace("  ", " ", StringComparison.Ordinal).TrimEnd());
        Assert.Equal(next ?? "", string.Join(", ", calls));
        Assert.Equal(next == null ? status : 200, error.responseCode);
    }

    [Fact]
    public void This_computer_is_never_called_through_the_proxy()
    {
        var (server, proxy) = (Listen(call => call.Answer("direct")), Listen(call => call.Answer("by proxy")));
        var usual = HttpClient.DefaultProxy;
        // BypassOnLocal is off, so the proxy itself would take calls to this computer too; passing
        // it by has to be the work of the code under test. The second assertion shows that the
        // proxy does apply to other hosts.
        HttpClient.DefaultProxy = new WebProxy(proxy.Address, BypassOnLocal: false);
        try
        {
            Assert.Equal("direct", Finish(WebRequestHelper.Get(server.Address, 1)).text);
            Assert.Equal(new Uri(proxy.Address), new SystemProxy().GetProxy(new Uri("https://example.com")));
        }
        finally
        {
            // DefaultProxy is shared by the whole process, so it has to be put back even when an
            // assertion fails.
            HttpClient.DefaultProxy = usual;
        }
    }
}
