using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

public class PrivacyPolicyNoticeTests : GameTest
{
    const string Accepted = "PrivacyPolicyNoticeVersion";

    [Fact]
    public void A_new_player_sees_no_notice_and_none_after_an_update()
    {
        Assert.Equal(R7NConstants.Fail, Finish(PrivacyPolicyNotice.ShowIfNeededAsync()));
        Preferences.Set("InstallVersion", "0.0.1");
        Assert.Equal(R7NConstants.Fail, Finish(PrivacyPolicyNotice.ShowIfNeededAsync()));
        Assert.Equal(1, Preferences.GetInt(Accepted));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_of_an_earlier_policy_can_read_the_new_one_and_leaves_only_by_accepting(bool isVersionRaised)
    {
        StartSetups();
        if (isVersionRaised)
            Preferences.Set("InstallVersion", "0.0.1");
        else
            Preferences.Set(Accepted, 0);
        var notice = PrivacyPolicyNotice.ShowIfNeededAsync();

        Click("View Privacy Policy");
        Assert.True(Sight.Shows("What stays on your computer"));
        PressEscape();
        PressEscape();
        Assert.False(notice.IsCompleted);
        Click("Got it!");

        Assert.Equal((R7NConstants.Success, 1), (Finish(notice), Preferences.GetInt(Accepted)));
    }

    [Theory]
    [InlineData("PolicyUpdate", "Got it!")]
    [InlineData("AccountSessionExpired", "Quit game")]
    public void A_notice_that_comes_unasked_takes_no_click_that_was_on_its_way(string notice, string button)
    {
        StartSetups();
        Samples.Show(notice, this);
        Step();
        Click(Sight.PointOf(button));
        Assert.True(Sight.Shows(button));
    }

    [Fact]
    public void Somebody_else_s_popup_does_not_hold_the_start()
    {
        StartSetups();
        Preferences.Set("InstallVersion", "0.0.1");
        PrivacyPolicyPopup.Show(null);
        Assert.Equal((R7NConstants.Fail, 0), (Finish(PrivacyPolicyNotice.ShowIfNeededAsync()), Preferences.GetInt(Accepted)));
    }
}
