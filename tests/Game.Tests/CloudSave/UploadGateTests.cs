/*
 * Walks one gate from undecided through in step to taken over, checking after each move which
 * account may upload.
 */
using Cellora.CloudSave;

namespace Cellora.Game.Tests;

public sealed class UploadGateTests
{
    [Fact]
    public void Pieces_go_only_into_the_account_that_was_compared_and_until_another_game_takes_over()
    {
        var gate = new UploadGate();
        Assert.Equal((false, true, false), (gate.MayUpload("ada"), gate.IsUndecided, gate.IsTakenOver));
        gate.SetInStep("ada");
        Assert.Equal((true, false, false), (gate.MayUpload("ada"), gate.IsUndecided, gate.IsTakenOver));
        Assert.Equal((false, false), (gate.MayUpload("bob"), gate.MayUpload(null)));
        gate.SetTakenOver();
        // A takeover withdraws the permission given to ada and leaves the gate undecided again, so
        // both flags hold together.
        Assert.Equal((false, true, true), (gate.MayUpload("ada"), gate.IsUndecided, gate.IsTakenOver));
    }
}
