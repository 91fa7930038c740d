using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class LevelLinkTests : GameTest
{
    const string Address = "https://levels.test";
    const string Unreadable = "Deserialize Exception";

    [Fact]
    public void The_level_comes_from_a_real_server_and_the_link_adds_nothing_to_the_question()
    {
        var server = Listen(call => call.Answer("""{"tag": "3", "data": {"cells": [1, 2.5], "name": null}}"""));
        Link(server.Address, "level=12&version=3%26admin%3D1");
        Finish(DeepLinkLevelHelper.Initialize());
        Assert.Equal("/?repoid=cellora&level=12&version=3%26admin%3d1", server.Calls[0].Target, ignoreCase: true);
        Assert.Equal("""{"cells":[1,2.5],"name":null}""", DeepLinkLevelHelper.LevelData);
    }

    [Theory]
    [InlineData(Address, "level=12")]
    [InlineData(Address, "level=12&version=current")]
    [InlineData(Address, "version=3")]
    [InlineData("", "level=12&version=3")]
    public void Nothing_is_asked_without_a_level_another_version_and_an_address(string address, string query)
    {
        Link(address, query);
        Assert.True(DeepLinkLevelHelper.Initialize().IsCompletedSuccessfully);
        Assert.Empty(Web.Sent);
    }

    [Theory]
    [InlineData(403, "", "Please check the VPN settings.")]
    [InlineData(500, """{"detail": "No such level"}""", "No such level")]
    [InlineData(500, "<html>", null)]
    [InlineData(200, "<html>", null)]
    [InlineData(200, """{"data": [1]}""", Unreadable)]
    [InlineData(200, "{}", Unreadable)]
    public void A_failure_is_told_and_keeps_the_earlier_level(int status, string body, string? alert)
    {
        Link(Address, "level=twelve&version=3");
        DeepLinkLevelHelper.LevelData = "earlier";
        Web.Answer("level=0&", body, status);
        Assert.Equal("", Finish(DeepLinkLevelHelper.GetLevelDataFromServer()));
        Assert.Equal("earlier", DeepLinkLevelHelper.LevelData);
        Pass(0.5f);
        Assert.True(alert == null ? Sight.Texts.Count == 0 : Sight.Shows(alert));
    }

    [Fact]
    public void A_silent_server_is_given_up()
    {
        Link(Address, "level=1&version=3");
        Web.KeepSilent(Address);
        Assert.Equal("", Finish(DeepLinkLevelHelper.GetLevelDataFromServer()));
    }

    static void Link(string address, string query)
    {
        PlatformContext.ConfigurationTable.leveldata_address = address;
        Device.LaunchAddress = $"cellora-deeplink://open?{query}";
    }
}
