/*
 * Checks that the conflict popup shows each copy's figures above the button that keeps it, and
 * that the confirmed copy ends up on both sides. The test runs a real sync on the title page with
 * the game's own resolver instead of a scripted one.
 */
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Settings;

namespace Cellora.Game.Tests;

/// <summary>The question itself, on the title page: whoever can't tell whose progress is whose gives up the wrong one.</summary>
public sealed class ChoiceTests : CloudTest
{
    [Theory]
    [InlineData(DataSyncDataInfo.DeviceTitle, "Keep device")]
    [InlineData(DataSyncDataInfo.ServerTitle, "Keep server")]
    public void Each_copy_stands_above_its_button_and_what_is_confirmed_is_what_stays(string title, string button)
    {
        Begin();
        UploadOtherCopy();
        ImprintaHelper.SetDataConflictResolver(new DataConflictResolver());
        SceneBridge.ChangeTo(Director.TitlePage);
        StepUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging);
        // The question must appear even though another part holds the screen lock. The test
        // releases the lock before it clicks.
        ScreenLock.Lock(); // a button that takes a moment
        var sync = StartSync();
        StepUntil(static () => Sight.Reach("Keep server") is not null);
        ScreenLock.Unlock();

        ShownCopy device = new(DataSyncDataInfo.DeviceTitle, new(Own.Item1, Own.Item2));
        ShownCopy server = new(DataSyncDataInfo.ServerTitle, new(Other.Item1, Other.Item2));
        Assert.Equal([device, server], ShownCopy.AllOn(PopupManager.CurrentPopup!));
        // Title and button must share a column to within one unit, or a player could read one copy
        // and keep the other.
        Assert.Equal(Sight.PointOf(title).X, Sight.PointOf(button).X, tolerance: 1);

        Click(button);
        StepUntil(static () => Sight.Reach("Confirm") is not null);
        var (chosen, winner) = title == device.Title ? (device, Own) : (server, Other);
        Assert.Equal([chosen], ShownCopy.AllOn(PopupManager.CurrentPopup!));
        Click("Confirm");
        Finish(sync);
        Assert.Equal((winner, winner), (OnDevice, OnServer()));
        // The sync and both popups must have released whatever locks they took.
        Assert.False(ScreenLock.IsLock);
    }
}
