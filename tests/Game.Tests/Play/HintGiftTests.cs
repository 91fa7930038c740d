/*
 * Checks that the popup puts its hints into the wallet as soon as it is shown, while the count on
 * screen starts from the old x7 and reaches the new total only later.
 */
using Cellora.Store;
using KIND = Cellora.Play.GiveHintPopupHandler.KIND;

namespace Cellora.Game.Tests;

public class HintGiftTests : PlayTest
{
    [Theory]
    [InlineData(KIND.AD, "SURPRISE GIFT", "x8")]
    [InlineData(KIND.VIDEOAD_HINT2, "You got 2 hints!", "x9")]
    [InlineData(KIND.FACEBOOKLIKE, "You got 1 hints!", "x12")]
    internal void The_hints_are_given_at_once_and_counted_up_afterwards(KIND kind, string title, string total)
    {
        // Tops the wallet up to exactly 7, so the totals 8, 9 and 12 stand for gifts of 1, 2 and
        // 5.
        Wallet.Gain(ItemIds.Hint, 7 - Wallet.GetItemCount(ItemIds.Hint), "test");
        PopupManager.Show("GiveHintPopup", kind);
        Assert.Equal(total, FormattableString.Invariant($"x{Wallet.GetItemCount(ItemIds.Hint)}"));

        Pass(1);
        Assert.True(Sight.Shows(title) && Sight.Shows("x7"));
        StepUntil(() => Sight.Shows(total));
    }
}
