using Cellora.Flow;

namespace Cellora.Game.Tests;

/// <summary>The whole game, as it would start on a phone.</summary>
public sealed class PhoneStartTests : GameTest
{
    [Theory]
    [InlineData("OK", true)]
    [InlineData(null, false)]
    public void The_phone_asks_for_the_terms_and_the_game_comes_to_its_title(string? button, bool isAgreed)
    {
        var phone = ScriptedAndroid.Use();
        StartWholeGame();
        StepUntil(() => phone.Calls.Exists(static call => call.StartsWith("showAlertWithLinks Notice|", StringComparison.Ordinal)));
        Pass(5);
        Assert.Equal((nameof(EmptyScene), false), (Scenes.Current.Name, Alerts.IsOpen));

        OnOtherThread(() =>
        {
            if (button == null)
                phone.Listener.alertButtonCanceled();
            else
                phone.Listener.alertButtonClicked(button);
            return true;
        });
        StepUntil(static () => Platform.IsInitialized && SceneBridge.CurrentSceneName() == Director.TitlePage);
        Assert.Equal((isAgreed, phone.AdvertisingId), (Platform.IsTOSAgreed, Preferences.GetText("DeviceUniqueId")));
    }
}
