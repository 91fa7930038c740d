/*
 * Shows the privacy popup over a listener for the back key and leaves it in each possible way. The
 * popup reports through the callback given to Show, which collects the answers in a list, so a
 * missing or a second answer shows up as a wrong list. The second test turns off closing by the
 * back key and checks that reading the policy is no answer.
 */
using Cellora.Ads;

namespace Cellora.Game.Tests;

public sealed class PrivacyPolicyPopupTests : GameTest
{
    readonly List<PrivacyPolicyPopupResult> results = [];

    public PrivacyPolicyPopupTests() => StartSetups();

    [Theory]
    [InlineData("Got it!", PrivacyPolicyPopupResult.Accept)]
    [InlineData("close", PrivacyPolicyPopupResult.Close)]
    [InlineData("back key", PrivacyPolicyPopupResult.Close)]
    [InlineData("destroyed", PrivacyPolicyPopupResult.None)]
    internal void It_answers_once_and_keeps_the_back_key_from_what_lies_below(string how, PrivacyPolicyPopupResult expected)
    {
        var below = new Below();
        var popup = PrivacyPolicyPopup.Show(results.Add)!;
        // Pushed after the popup is shown, yet in the back key row the first press has to close
        // the popup. Only the press at the end may arrive here, which makes one escape in each
        // row.
        EscapeButtonHandler.Instance.PushListener(below);
        // A second Show while the popup is open returns the same one, and its callback must not
        // add a second answer.
        Assert.Same(popup, PrivacyPolicyPopup.Show(results.Add));
        Step();

        if (how == "back key")
            PressEscape();
        else if (how == "destroyed")
            popup.Owner.Destroy();
        else
            Click(how);
        Pass(0.1f);
        PressEscape();

        Assert.Equal([expected], results);
        Assert.False(PrivacyPolicyPopup.IsShowing);
        Assert.Equal(1, below.Escapes);
    }

    [Theory]
    [InlineData("https://example.org/privacy", true)]
    [InlineData("mailto:somebody@example.org", false)]
    public void A_notice_that_must_be_accepted_stays_and_opens_only_a_safe_address(string address, bool opens)
    {
        AllowErrors("Opening the URL failed");
        var views = new List<int>();
        PrivacyPolicyPopup.Show(new() { PolicyUrl = address, OnViewPolicy = views.Add, CloseOnEscapeKey = false }, results.Add);

        Click("View Privacy Policy");
        Click("View Privacy Policy");
        Click(new System.Numerics.Vector2(5, 5));
        PressEscape();

        Assert.Empty(results);
        Assert.Equal([1, 2], views);
        // The callback counts both clicks in either row, so a refused address shows only in what
        // the device opened.
        Assert.Equal(opens ? address : "", Device.OpenedAddress);
    }

    sealed class Below : IEscapeListener
    {
        public int Escapes { get; private set; }

        public void OnEscape() => Escapes++;
    }
}
