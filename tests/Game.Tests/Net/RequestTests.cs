/*
 * Tests the request helpers against scripted answers: how a header set beforehand is used up, what
 * callers get on an error page, and when a silent server is given up. Callbacks and awaited calls
 * are checked side by side because they treat failures differently.
 */
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class RequestTests : GameTest
{
    const string Url = "https://example.com/";

    [Fact]
    public void A_header_goes_with_one_call_only()
    {
        Web.Answer(Url, "");
        ExpectError("same key");
        ExpectError("URI");
        Request.SetHeader("X", "first");
        // The name is taken already, so this is refused with the "same key" error and "first"
        // stays.
        Request.SetHeader("X", "second");
        Request.PUT(Url, "PATCH", [1], null);
        Request.SetHeader("X", "for a bad address");
        // No request goes out, yet the call uses up its header, so the POST after it carries none.
        Request.GET("bad", null);
        Request.POST(Url, new Dictionary<string, string> { ["a b"] = "c&d", ["e"] = "" }, null);

        Assert.Equal([("PATCH", "first", "\u0001"), ("POST", null, "a+b=c%26d&e=")],
            Web.Sent.Select(sent => (sent.Method.Method, sent.Headers.GetValueOrDefault("X"), ScriptedWeb.BodyOf(sent))));
    }

    [Fact]
    public void An_error_page_reaches_a_callback_but_nobody_who_awaits()
    {
        Web.Answer(Url, "missing", 404);
        Web.Answer("/good", "fine");
        string? heard = null;
        ExpectError("HTTP 404");
        Request.GET(Url, text => heard = text);

        Assert.Null(Finish(Request.PostAsync(Url, "{}")));
        // On a 404 PostAsync gives null, but GetAsync gives an empty text, while the callback
        // above receives the page itself.
        Assert.Equal("", Finish(CorvaneRequest.GetAsync(Url + "?data=", [])));
        Assert.Equal(("missing", "fine"), (heard, Finish(Request.PostAsync(Url + "good", "{}"))));
        Assert.Equal("application/json", Web.Sent[^1].Headers["Content-Type"]);
    }

    [Fact]
    public void After_three_seconds_the_request_is_aborted()
    {
        Web.KeepSilent(Url);
        var isCalled = false;
        Request.GET(Url, _ => isCalled = true);
        var asking = CorvaneRequest.GetAsyncWithoutEncrypt(Url);

        // 2.9 and 3.1 seconds enclose the limit, so a timeout that is clearly shorter or longer
        // fails.
        Pass(2.9f);
        Assert.False(asking.IsCompleted);
        Pass(0.2f);
        Assert.All(Web.Sent, request => Assert.True(request.Aborted.IsCancellationRequested));
        Assert.Equal(("", false), (Finish(asking), isCalled));
    }
}
