/*
 * Overrides Band's hooks so that a test can read from Calls, in order, which of the noted ones ran
 * and for which team or sender, while CanPay turned to false vetoes a creation that the base check
 * allows.
 */
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>A game that notes which of its hooks were called.</summary>
sealed class RecordingBand : Band
{
    public List<string> Calls { get; } = [];

    public bool CanPay { get; set; } = true;

    public override bool BeforeCreateMyTeam(out string failMessage) => base.BeforeCreateMyTeam(out failMessage) && CanPay;

    public override void AfterCreateMyTeam(Team team) => Calls.Add($"pay for {team.Name}");

    public override void AfterLosingTeam() => Calls.Add("lost the team");

    public override void AfterRequestHeart() => Calls.Add("asked");

    public override void AfterSendHeart() => Calls.Add("gave");

    public override void AfterReceiveHeart(Heart heart) => Calls.Add($"life from {heart.SenderName}");
}
