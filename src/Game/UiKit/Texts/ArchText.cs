using System.Numerics;

namespace Cellora;

/// <summary>Bends a text into an arch: its middle stays upright, and towards both ends the letters lean out and drop.</summary>
[Guarded(GuardFamily.Utility)]
sealed class ArchText : Component
{
    /// <summary>Degrees of the first and the last letter.</summary>
    public float maxAngle = 20;

    Matrix3x2[] bends = [];
    Label? bent;

    /// <summary>For a text that changes.</summary>
    public bool refreshOnUpdate { get; set; }

    /// <summary>The label that it sits on, unless another is given.</summary>
    public Label? textComponent { get; set; }

    public void ArrangeText()
    {
        if ((textComponent ??= Owner as Label) is not { } label)
            return;
        bends = label.LetterCount > 1 ? Arch(label) : [];
        bent?.Bend -= BendOf;
        (bent = label).Bend += BendOf;
    }

    protected override void OnStarted() => ArrangeText();

    protected override void OnFrame()
    {
        if (refreshOnUpdate)
            ArrangeText();
    }

    protected override void OnDestroyed() => bent?.Bend -= BendOf;

    /// <summary>
    /// Half-way from the middle of the text to a letter, and one unit further in the direction that this leans.
    /// </summary>
    static Vector2 GetRotatedPosition(Vector2 center, Vector2 edge, float radians) => (center + edge) / 2
        + (Vector2.Distance(center, edge) > 0.00001f
            ? Vector2.Transform(Vector2.Normalize(edge - center), Matrix3x2.CreateRotation(radians))
            : Vector2.Zero);

    Matrix3x2[] Arch(Label label)
    {
        var half = (label.LetterCount - 1) / 2f;
        var center = (label.LetterArea(0).Min + label.LetterArea(label.LetterCount - 1).Max) / 2;
        return
        [
            .. Enumerable.Range(0, label.LetterCount).Select(i =>
            {
                var radians = float.DegreesToRadians(maxAngle / half * (half - i));
                return Matrix3x2.CreateRotation(radians, GetRotatedPosition(center, label.LetterArea(i).Center, radians));
            }),
        ];
    }

    Matrix3x2 BendOf(int letter) => letter < bends.Length ? bends[letter] : Matrix3x2.Identity;
}
