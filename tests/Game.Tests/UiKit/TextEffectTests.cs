using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class TextEffectTests : GameTest
{
    [Fact]
    public void An_arch_leans_its_ends_outwards_and_down_however_often_it_is_arranged()
    {
        var label = Show("HOH", new ArchText { refreshOnUpdate = true });
        Pass(0.1f);

        Assert.Equal([20, 0, -20],
            Enumerable.Range(0, 3).Select(i => MathF.Round(float.RadiansToDegrees(MathF.Asin(label.BendOf(i).M12)))));
        Assert.True(Lift(label, 0) < -1 && Lift(label, 2) < -1);

        label.Text = "";
        Step();
    }

    [Fact]
    public void A_wave_lifts_only_its_own_letters_and_leaves_none_in_the_air()
    {
        var wave = new WaveText { startIndex = 1, endIndex = 3 };
        var label = Show("ab cde", wave);
        Pass(0.42f);
        Assert.Equal([1, 3], Enumerable.Range(0, 6).Where(i => Lift(label, i) > 5));

        wave.Enabled = false;
        Assert.Equal(0, Lift(label, 1));
    }

    [Fact]
    public void Split_letters_stand_where_the_text_stood_and_stay_whole()
    {
        var splitter = new TextSplitter();
        var label = splitter.originalText = Show("A e\u0301😀", splitter);
        label.Offset = new(30, 40);
        splitter.Split();

        var root = label.Parent!.Children[0];
        Assert.Equal(["Char_A", "Char_ ", "Char_e\u0301", "Char_😀"], root.Children.Select(static letter => letter.Name));
        Assert.Equal((label.WorldPosition, false), (root.WorldPosition, label.Active));
    }

    static Label Show(string text, Component effect)
    {
        var label = new Label(text, Fonts.Headline) { effect };
        Scenes.Add(new Canvas { label });
        return label;
    }

    static float Lift(Label label, int letter) =>
        Vector2.Transform(label.LetterArea(letter).Center, label.BendOf(letter)).Y - label.LetterArea(letter).Center.Y;
}
