using Cellora.Store;

namespace Cellora.Teams;

/// <summary>Teams as this game has them: always open, without lives, and paid for in coins.</summary>
[Guarded]
sealed class BandCustom : Band
{
    public const int TeamCreatePrice = 150;

    const string Coin = "coin";

    public override bool IsOpen => true;
    public override bool EnableHeartSystem => false;

    /// <summary>Not behind a minimised window, an alert, an ad or a wait.</summary>
    public override bool IsPlayerLooking => !App.IsPaused && !Alerts.IsOpen && !ScreenLock.IsAnyHeld;

    public override bool BeforeRequestHeart(out string failMessage)
    {
        failMessage = "none";
        return false;
    }

    public override bool BeforeCreateMyTeam(out string failMessage)
    {
        var canPay = Wallet.GetItemCount(Coin) >= TeamCreatePrice;
        failMessage = canPay ? "" : FormattableString.Invariant($"You need {TeamCreatePrice} coins\nto create a team.");
        return canPay;
    }

    public override void AfterCreateMyTeam(Team team)
    {
        Wallet.Use(Coin, TeamCreatePrice, "team");
        Wallet.Save();
    }

    public override void AfterPayingLate() => PopupManager.Queue("InstantMessagePopup", FormattableString.Invariant(
        $"The price of your team was still due.\n{TeamCreatePrice} coins have been paid now."));

    /// <summary>On any page, for there the team may be missed next.</summary>
    public override void AfterLosingTeam() => MessageBoxAnim.Show("You are no longer a member of your team.");

    public override string GetTeamCreatePriceText() => FormattableString.Invariant($"Create <sprite=0> {TeamCreatePrice}");
    public override string GetUnlockText() => "Pass <color=yellow>Level 50</color> to unlock";
    public override string GetMemberJoinedSystemMessage(string? userName) => $"{userName} joined the guild!";
    public override string GetMemberLeftSystemMessage(string? userName) => $"{userName} has left the guild!";
    public override string GetJoinRequestSystemMessage(string? userName) => $"{userName} wants to join the guild!";

    public override string GetMemberAcceptedSystemMessage(string? userName, string? allowUserName) =>
        $"{userName} was accepted to the guild by {allowUserName}!";
}
