/*
 * Checks how a deep link is read, from the command line or from the device's launch address, and
 * how one is made for another game. The receiver calls back only for a sound link with this game's
 * scheme; a foreign one is passed over in silence, and a broken one leaves an error.
 */
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class DeepLinkTests : GameTest
{
    [Fact]
    public void A_link_on_the_command_line_arrives()
    {
        IDeviceFacts.Link.Replace(null);
        // A name given twice has its values joined by a comma, and %C3%A4 and + are decoded to ä
        // and a space.
        App.Start(new CelloraGame { Arguments = ["--other", "cellora-deeplink://open?a=1&name=%C3%A4+b&a=2"] });
        var heard = "";
        Assert.True(DeepLinkReceiver.CallIfActivated((host, parameters) => heard = host + string.Concat(parameters)));
        Assert.Equal("open[a, 1,2][name, ä b]", heard);
    }

    [Fact]
    public void A_broken_link_on_the_command_line_is_told_though_nobody_asks_for_it()
    {
        IDeviceFacts.Link.Replace(null);
        App.Start(new CelloraGame { Arguments = ["cellora-deeplink://open?x"] });
        ExpectError("must read name=value");
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("other-deeplink://open?a=1", null)]
    [InlineData("cellora-deeplinked://open?a=1", null)]
    [InlineData("cellora-deeplink://open?a=1&x", "must read name=value")]
    [InlineData("cellora-deeplink://open:port?a=1", "it is no address")]
    public void A_foreign_or_broken_link_calls_nobody(string link, string? error)
    {
        Device.LaunchAddress = link;
        Assert.False(DeepLinkReceiver.CallIfActivated((_, _) => Assert.Fail("It was called.")));
        Assert.Null(DeepLinkReceiver.UrlParamDict);
        if (error != null)
            ExpectError(error);
    }

    [Fact]
    public void A_link_to_another_game_carries_its_parameters_and_leads_nowhere_else()
    {
        // Put in front of the rest of the link, this name would make the address of a file, with #
        // cutting off what follows.
        DeepLinkCaller.OpenApp("file:///bin/sh#", []);
        Assert.Equal("", Device.OpenedAddress);
        ExpectError("is not the name of a game");

        // The & and = inside a value must be escaped, or the receiver would read it as two
        // parameters.
        DeepLinkCaller.OpenApp("cellora", [new("from", "a&b=c"), new("level", "7")]);
        Device.LaunchAddress = Device.OpenedAddress;
        Assert.Equal("[from, a&b=c][level, 7]", string.Concat(DeepLinkReceiver.UrlParamDict!));
    }
}
