/*
 * Checks WebRequestHelper against answers prepared in Web, without a network: blocked hosts,
 * cancelling, bad addresses, cached bundles and pings. Web.Answer or Web.KeepSilent decides
 * beforehand what an address replies, the request advances with the frames of Step or Finish, and
 * Web.Sent shows what really went out. A request either calls back or is awaited, and the two ways
 * report a cancelled or impossible request differently.
 */
using System.IO.Compression;
using System.Net;
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class WebRequestHelperTests : GameTest
{
    const string Url = "https://example.com/a";
    const string Eight = "Sun, 06 Nov 1994 08:00:00 GMT";

    /// <summary>
    /// The first row waits 600 seconds because the answer's own Date, not the clock, is what
    /// Retry-After is compared with. Without a Date the clock counts, which starts at 12:00 on that
    /// day, hence 300. A plain number, a date that is not later, one too far away and an empty text
    /// block the host for 1200 seconds instead, with a warning.
    /// </summary>
    [Theory]
    [InlineData("Sun, 06 Nov 1994 08:10:00 GMT", Eight, 600, true)]
    [InlineData(" 2026-01-01T12:05:00Z ", null, 300, true)]
    [InlineData("120", Eight, 1200, false)]
    [InlineData(Eight, Eight, 1200, false)]
    [InlineData("9999-12-31", Eight, 1200, false)]
    [InlineData("", null, 1200, false)]
    public void Only_a_later_date_tells_how_long_a_host_is_blocked(string retryAfter, string? date, int seconds, bool isNamed)
    {
        Web.Answer(Url, "", 503, ("Retry-After", retryAfter), ("Date", date ?? ""));
        var asking = WebRequestHelper.Head(Url, 1);
        // A step of no length lets the answer arrive without moving the clock, which the exact
        // comparison with UtcNow below depends on.
        Step(0);

        Assert.True(Finish(asking).error.isServiceUnavailable);
        // With the fallback no date is given out, although the host is blocked all the same.
        Assert.Equal(isNamed ? Clock.UtcNow.AddSeconds(seconds) : null, WebRequestHelper.GetServiceUnavailableUntilUtc());
        Assert.Equal(isNamed ? 0 : 1, Warnings.Count());
        Time.Advance(seconds - 1);
        Assert.True(WebRequestHelper.IsServiceUnavailable());
        Time.Advance(1);
        Assert.False(WebRequestHelper.IsServiceUnavailable());
    }

    [Fact]
    public void A_stop_wins_over_an_answer_of_the_same_frame_and_aborts_the_rest()
    {
        Web.Answer(Url, "late");
        Web.KeepSilent("/b");
        (WebRequestError error, string? text) heard = default;
        var id = WebRequestHelper.Get(Url, 1, (error, text) => heard = (error, text));
        var awaited = WebRequestHelper.Get("https://example.com/b", 1);

        // The answer is ready for the next frame, but the stop comes before it, so the callback
        // hears "canceled" and never the text "late".
        WebRequestHelper.StopRequest(id);
        Step();
        Assert.Equal((2, true, "canceled", null), (id, heard.error.isNetworkError, heard.error.text, heard.text));
        Assert.False(awaited.IsCompleted);

        ExpectError("Canceled");
        WebRequestHelper.CancelAllRequest();
        // CancelAllRequest gives an awaiting caller the default result, with no error text in it,
        // and tells of the cancelling only in the log.
        Assert.Equal(default, Finish(awaited));
        Assert.True(Web.Sent[1].Aborted.IsCancellationRequested);
    }

    [Fact]
    public void A_bad_address_sends_nothing_and_a_failing_callback_harms_nobody()
    {
        ExpectError("URI");
        ExpectError("callback");
        // The awaited form returns the default result and the form with a callback the id Fail, so
        // a caller has to look at different things.
        Assert.Equal(default, Finish(WebRequestHelper.Get("no address", 1)));
        Assert.Equal(R7NConstants.Fail, WebRequestHelper.Head("no address", 1, null));
        Assert.Empty(Web.Sent);

        // Sends the body back as it came. The byte 255 cannot occur in UTF-8, so it would be
        // damaged if the data passed through text anywhere.
        Web.Answer(Url, request => new NetAnswer(200, request.Body!));
        WebRequestHelper.Post(Url, "a", 1, (_, _) => throw new InvalidOperationException("callback"));
        Assert.Equal([0, 255], Finish(WebRequestHelper.Post(Url, [0, 255], 1)).data);
        Assert.Equal(["text/plain", "application/octet-stream"], Web.Sent.Select(request => request.Headers["Content-Type"]));
    }

    [Fact]
    public void A_bundle_is_downloaded_once_for_each_version()
    {
        using var zip = new MemoryStream();
        // The entry and then the archive must be closed before the bytes are taken, because the
        // directory of a zip is written only on closing. ToArray still works on the closed stream.
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry("level").Open())
            entry.WriteByte(7);
        Web.Answer(Url, _ => new NetAnswer(200, zip.ToArray()));

        // Three downloads but two requests: the second one of version 1 is served from what was
        // kept.
        Assert.Equal(["7", "7", "7"], [Download(1), Download(1), Download(2)]);
        Assert.Equal(2, Web.Sent.Count);

        // Needs a version not used before, or the kept bundle would hide the bad answer.
        Web.Answer(Url, "<html>");
        Assert.Equal("The answer is no asset bundle", Download(3));

        string Download(UInt128 version)
        {
            string? result = null;
            WebRequestHelper.DownloadAssetBundle(Url, version, 1, (error, bundle) =>
            {
                // The bundle may be null when there is an error; using accepts that, and the
                // bundle is read only if there is no error text.
                using (bundle)
                    result = error.text ?? $"{bundle!.Bytes("level")![0]}";
            });
            WaitInRealTime(() => result != null);
            return result!;
        }
    }

    /// <summary>
    /// "echo" lists its IPv6 address first, which would answer in 6, so 12 proves that the first
    /// IPv4 address is taken. An address that does not reply, a host with IPv6 only and a host
    /// without addresses all give -1.
    /// </summary>
    [Theory]
    [InlineData("echo", 12)]
    [InlineData("silent", -1)]
    [InlineData("six", -1)]
    [InlineData("unknown", -1)]
    public void A_ping_goes_to_the_first_address_of_version_four(string host, int milliseconds)
    {
        (Web.Hosts["echo"], Web.Hosts["six"]) = ([IPAddress.IPv6Loopback, IPAddress.Loopback], [IPAddress.IPv6Loopback]);
        Web.Hosts["silent"] = [IPAddress.Broadcast];
        (Web.Echoes[IPAddress.Loopback], Web.Echoes[IPAddress.IPv6Loopback]) = (12, 6);

        Assert.Equal(milliseconds, Finish(WebRequestHelper.CheckPing(host, 2)));
    }
}
