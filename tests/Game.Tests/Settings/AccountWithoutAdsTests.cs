/*
 * Checks that an ad which has fallen due is called off once the player signs in or deletes the
 * account. OpenWhileAnAdIsDue brings a popup and a due ad together, with a server that stays
 * silent.
 */
namespace Cellora.Game.Tests;

public sealed class AccountWithoutAdsTests : AdTest
{
    [Fact]
    public void No_ad_interrupts_a_sign_in()
    {
        OpenWhileAnAdIsDue("DataSyncConnectPopup");
        Press("Sync code");
        Assert.False(IsDue);
    }

    [Fact]
    public void No_ad_interrupts_a_deletion()
    {
        OpenWhileAnAdIsDue("SettingPopup");
        Press("Delete account", "data", "purchases", "Continue", "Type it here");
        Type("DELETE");
        // Going through the questions does not call the ad off yet; the final press does.
        Assert.True(IsDue);
        Press("Delete for good");
        Assert.False(IsDue);
    }

    void OpenWhileAnAdIsDue(string popup)
    {
        RunAds();
        PretendLogin();
        Web.KeepSilent("server.test");
        Step(61);
        PopupManager.Show(popup);
        // Without this check the later ones would also pass if no ad had been due at all.
        Assert.True(IsDue);
    }

    void Press(params string[] targets)
    {
        foreach (var target in targets)
        {
            Click(target);
            Pass(0.3f);
        }
    }
}
