using Cellora.CloudSave;

namespace Cellora.Game.Tests;

public sealed class UploadGateTests
{
    readonly UploadGate gate = new();

    [Fact]
    public void Pieces_follow_only_a_whole_copy_and_only_into_the_account_that_was_compared()
    {
        Assert.Equal((false, false, true), (gate.MayReplace("ada"), gate.MayUpdate("ada"), gate.IsUndecided));
        gate.LetDeviceWin("ada");
        Assert.Equal((true, false, true), (gate.MayReplace("ada"), gate.MayUpdate("ada"), gate.IsUndecided));
        gate.SetInStep("ada");
        Assert.Equal((true, true, false), (gate.MayReplace("ada"), gate.MayUpdate("ada"), gate.IsUndecided));
        Assert.Equal((false, false, false), (gate.MayReplace("bob"), gate.MayUpdate("bob"), gate.MayUpdate(null)));
        gate.SetTakenOver();
        Assert.Equal((false, false, true), (gate.MayReplace("ada"), gate.MayUpdate("ada"), gate.IsUndecided));
    }

    [Theory]
    [InlineData("2", 3, 3, true)]
    [InlineData("2", 4, 3, true)]
    [InlineData("2", 3, 4, false)] // a damaged file has lost a level
    [InlineData("2", 3, null, true)]
    [InlineData("1", 4, 3, false)]
    public void A_copy_is_replaced_unasked_only_by_one_that_grew_out_of_it(string agreed, int own, int? theirs, bool isContinued)
    {
        static SnapshotSet Copy(int stars) => new(new PackageLevelData { Key = "packageleveldata@0", clearCount = stars });

        Assert.Equal(isContinued, UploadGate.IsContinued(agreed, "2", Copy(own), theirs is { } stars ? Copy(stars) : null));
    }
}
