/*
 * Checks that results keep their type and message when their data is dropped or changes type, and
 * that Assertion.Check logs failed conditions only.
 */
namespace Cellora.Game.Tests;

public sealed class ResultTests : GameTest
{
    [Fact]
    public void Results_keep_their_ending_when_their_data_changes()
    {
        Assert.Equal(new R7NResult<int>(R7NResultType.Success, "", 5), new R7NResult<int>(5));
        var failed = new R7NResult<int>(R7NResultType.Fail, "no network", 5);
        Assert.Equal(new R7NResult(R7NResultType.Fail, "no network"), (R7NResult)failed);
        // The 5 cannot become a string, so the new result equals one made without data.
        Assert.Equal(new R7NResult<string>(R7NResultType.Fail, "no network"), failed.ChangeType<string>());
        Assert.True(new R7NResult<int>(R7NResult.Failure).HasError);
    }

    [Fact]
    public void Only_a_failed_check_is_logged()
    {
        ExpectError("broken");
        Assertion.Check(true, "fine");
        Assertion.Check(false, "broken");
        Assert.StartsWith("M|0|[ERROR]_broken\n", Assert.Single(Console).Text);
    }
}
