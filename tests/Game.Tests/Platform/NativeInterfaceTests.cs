using System.Globalization;

namespace Cellora.Game.Tests;

public sealed class NativeInterfaceTests : GameTest
{
    readonly List<bool> answers = [];

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    public void An_alert_answers_once_before_anything_else_has_started(string button, bool answer)
    {
        Platform.SystemAlert("Leave?", "Your team will miss you.", "Yes", "No", answers.Add);
        Step();
        Assert.Empty(answers);

        Click(button);
        Step();
        Assert.Equal([answer], answers);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_the_terms_unanswered_is_no_agreement(bool agrees)
    {
        NativeInterface.ShowAlertWithLinks("Notice", "Our Terms", "OK", ["Terms"], ["https://example.com"], answers.Add);
        Step();
        if (agrees)
            Click("OK");
        else
            PressEscape();
        Assert.Equal([agrees], answers);
    }

    [Fact]
    public void A_birthday_is_a_day_that_there_was()
    {
        DateOnly? birthday = null;
        NativeInterface.ShowDateOfBirthPicker("Birthday", "When were you born?", "OK", date => birthday = date);
        Type("20010229\n");
        Assert.Null(birthday);
        Type("20000229\n");
        Assert.Equal(new DateOnly(2000, 2, 29), birthday);
    }

    [Fact]
    public void A_number_has_to_be_given_unless_the_player_leaves()
    {
        var numbers = new List<int?>();
        NativeInterface.ShowAlertWithNumberInput("Age", "How old are you?", "OK", numbers.Add);
        Click("OK");
        Assert.Empty(numbers);
        Type("1x2\n");
        NativeInterface.ShowAlertWithNumberInput("Age", "How old are you?", "OK", numbers.Add);
        PressEscape(); // out of the field
        PressEscape();
        Assert.Equal([12, null], numbers);
    }

    [Fact]
    public void Questions_that_fail_or_that_the_system_lacks_are_answered_too()
    {
        ExpectError("NotSupportedException");
        var none = 0;
        NativeInterface.SelectAlbum(100, 100, "me.png", file => none += file == null ? 1 : 0);
        NativeInterface.ChoosePhotoAlbum(picture => none += picture == null ? 1 : 0);
        Assert.Equal(2, none);

        NativeInterface.Use(new FakeSystem());
        NativeInterface.ShowShare("Cellora", "Play with me!", callback: answers.Add);
        Assert.Equal([true], answers);
    }

    [Theory]
    [InlineData("https://example.com/", true)]
    [InlineData("mailto:help@example.com", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calc.exe", false)]
    [InlineData("", false)]
    public void Only_web_and_mail_addresses_are_opened(string address, bool isOpened)
    {
        AllowErrors("url instance is null or empty");
        Assert.Equal(isOpened, NativeInterface.CanOpenURL(address));
        NativeInterface.OpenURL(address);
        NativeInterface.ShowWebPage(address);
        Assert.Equal(isOpened ? address : "", Device.OpenedAddress);
    }

    [Theory]
    [InlineData("pt-BR", "BR")]
    [InlineData("de-AT", "AT")]
    public void The_country_is_the_one_of_the_system(string culture, string country)
    {
        CultureInfo.CurrentCulture = new(culture);
        Assert.Equal(country, NativeInterface.GetCurrentLocaleID());
    }

    [Fact]
    public void The_installation_keeps_its_id()
    {
        var id = NativeInterface.VendorIdentifier();
        Assert.Matches("^[0-9a-f]{32}$", id);
        Assert.EndsWith("_GUID", Preferences.GetText("DeviceUniqueId"));
        Assert.Equal(id, NativeInterface.VendorIdentifier());
    }

    [Theory, InlineData("empty"), InlineData("00000000-0000-0000-0000-000000000000")]
    public void What_names_no_installation_is_replaced(string stored)
    {
        Preferences.Set("DeviceUniqueId", stored);
        NativeInterface.VendorIdentifier();
        Assert.EndsWith("_GUID", Preferences.GetText("DeviceUniqueId"));
    }

    [Fact]
    public void A_system_that_can_do_nothing_answers_at_once()
    {
        NativeInterface.Use(new DummyExt());
        NativeInterface.SystemAlert("Leave?", "Now?", "Yes", "No", answers.Add);
        NativeInterface.ShowAlertWithLinks("Notice", "Our Terms", "OK", [], [], answers.Add);
        NativeInterface.ShowAlert("Hello", "World", "OK", answers.Add);
        Assert.Equal([false, false, false], answers);
        Assert.Contains((LogKind.Info, "SystemAlert Leave? Fail : Not Impl."), Console);
        Assert.Equal(("KR", "empty", 1e9f, false), (
            NativeInterface.GetCurrentLocaleID(), NativeInterface.VendorIdentifier(), NativeInterface.GetUsedMemoryByMegabytes(),
            NativeInterface.IsTablet()));
    }

    [Fact]
    public void A_mac_is_known_by_its_own_id_or_by_the_players()
    {
        Preferences.Set("UUID", "abc");
        foreach (var id in new[] { "abc", "", null })
            Assert.Equal("900150983cd24fb0d6963f7d28e17f72", new MacExt(id).VendorIdentifier());
    }

    [Fact]
    public void Scarce_memory_is_reported_once_until_there_is_room_again()
    {
        var system = new FakeSystem();
        NativeInterface.Use(system);
        MemoryReporter.StartReporting();
        foreach (var free in new[] { 50, 40, 500, 60 })
        {
            system.FreeMemory = free;
            Pass(11);
        }
        Assert.Equal(
            ["MemoryReporter.OnTrimMemory(95) : 100/1000mb", "MemoryReporter.OnTrimMemory(94) : 100/1000mb"],
            Console.Select(line => line.Text).Where(text => text.StartsWith("MemoryReporter", StringComparison.Ordinal)));
    }
}
