/*
 * Covers which configured addresses are accepted, what happens when there is none, when the device
 * counts as online, and how text is escaped for a query. Addresses.UseServer sets the server that
 * later calls to Addresses.Of put in place of {server}, so it has to run first.
 */
using System.Net.NetworkInformation;
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class AddressTests : GameTest
{
    [Theory]
    [InlineData("https://example.com/", "off", "https://example.com", 0)]
    [InlineData("wss://example.com/chat", null, "wss://example.com/chat", 0)]
    [InlineData("{server}/account", "http://127.0.0.1:7420/", "http://127.0.0.1:7420/account", 0)]
    [InlineData("ws://[::1]:1", null, "ws://[::1]:1", 0)]
    [InlineData("{server}/account", "off", "", 0)]
    [InlineData(" ", null, "", 0)]
    [InlineData("{server}/account", "http://example.com", "", 1)]
    [InlineData("http://127.0.0.1.example.com", null, "", 1)]
    [InlineData("http://localhost@example.com", null, "", 1)]
    [InlineData("file:///etc/passwd", null, "", 1)]
    [InlineData("example.com", null, "", 1)]
    public void Only_safe_addresses_are_called(string setting, string? server, string address, int warnings)
    {
        Addresses.UseServer(server);
        // The address is asked for twice while at most one warning is expected, so a repeated
        // question must not warn again.
        Assert.Equal((address, address), (Addresses.Of(setting), Addresses.Of(setting)));
        Assert.Equal(warnings, Warnings.Count());
    }

    [Fact]
    public void Without_addresses_nothing_is_sent_and_nobody_waits()
    {
        StartPlatform();
        Platform.InvokeOnEnterFromApplicationPause();
        var asking = WebRequestHelper.Post(Addresses.Of("") + "/auth/Login", "{}", 15);
        Assert.True(asking.IsCompleted);
        // Time passes so that a request sent late would still show up in Web.Sent.
        Pass(10);

        Assert.True(Finish(asking).error.isNetworkError);
        Assert.Empty(Web.Sent);
        Assert.DoesNotContain(Warnings, line => line.Contains("address") || line.Contains("Request"));
    }

    [Theory]
    [InlineData("http://localhost:7420", true)]
    [InlineData("https://example.com", false)]
    public void A_server_on_this_computer_needs_no_network(string server, bool isLocal)
    {
        App.Reset(); // tests are online by decree
        Addresses.UseServer(server);
        Assert.Equal(isLocal, Device.HasLocalServer);
        Assert.Equal(isLocal || NetworkInterface.GetIsNetworkAvailable(), Device.IsOnline);
    }

    [Fact]
    public void The_escape_has_its_own_set_of_characters()
    {
        // A space becomes a plus and hex digits are lower case, unlike with Uri.EscapeDataString.
        // The é becomes %c3%a9, its two UTF-8 bytes.
        const string text = "a b+/='!é\n~*()-._";
        Assert.Equal("a+b%2b%2f%3d%27%21%c3%a9%0a~*()-._", UrlEscape.Escape(text));
        Assert.Equal(text, UrlEscape.Unescape(UrlEscape.Escape(text)));
    }
}
