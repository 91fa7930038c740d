namespace Cellora.Game.Tests;

public sealed class SampleTests : GameTest
{
    /// <summary>
    /// A tall window and a wide one, both at half the scale: that draws four times as fast and lays out the same.
    /// </summary>
    public static MatrixTheoryData<string, string> Cases => new(Samples.Names, ["tall", "wide"]);

    [Theory]
    [MemberData(nameof(Cases))]
    public void Every_sample_opens_and_is_drawn_without_an_error(string sample, string window)
    {
        var (width, height) = window == "tall" ? (320, 640) : (750, 480);
        Screen.Resize(width, height);
        OpenSample(sample);
        using var photo = Photo.Take();
        Assert.Contains(Scenes.FindAll<Graphic>(), static graphic => graphic is not (Canvas or Backdrop));

        // The tests' system is Arabic. Its digits, separators and direction marks would jumble an English line.
        Assert.All(Scenes.FindAll<Label>(), static label => Assert.DoesNotMatch("[\u061C\u0660-\u066C\u200F]", label.Text));
    }

    /// <summary>One routine that asks in every frame keeps the loop at full speed for as long as the game is left open.</summary>
    [Theory]
    [InlineData("Title")]
    [InlineData("Packages")]
    [InlineData("PlayLevel")]
    [InlineData("Shop")]
    [InlineData("TeamChat")]
    public void A_screen_that_is_left_alone_lets_the_loop_rest(string sample)
    {
        OpenSample(sample);
        StepUntil(static () => App.IsCalm);
    }
}
