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
    public void Questions_that_fail_or_that_the_system_lacks_are_answered_too()
    {
        var none = 0;
        NativeInterface.ShowDateOfBirthPicker("Birthday", "When?", "OK", date => none += date == null ? 1 : 0);
        NativeInterface.ShowAlertWithNumberInput("Age", "How old?", "OK", number => none += number == null ? 1 : 0);
        NativeInterface.SelectAlbum(100, 100, "me.png", file => none += file == null ? 1 : 0);
        NativeInterface.ChoosePhotoAlbum(picture => none += picture == null ? 1 : 0);
        Assert.Equal(4, none);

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
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new(culture);
        try { Assert.Equal(country, NativeInterface.GetCurrentLocaleID()); }
        finally { CultureInfo.CurrentCulture = before; }
    }

    static void PressEscape()
    {
        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        App.Step(0.1f);
    }

    static void Click(string text)
    {
        App.Step(1); // until the alert has come to rest
        var button = Scenes.FindAll<Button>().Find(button => button.Name == text)!;
        Input.Press(button.ToScreen(default));
        Input.Release(button.ToScreen(default));
        App.Step(0.1f);
    }
}
