/*
 * Builds the speech bubble and plays its two animator states. Layout creates the bubble and the
 * animator, so it has to run before Show, which picks a state by name. The animator then calls
 * Pop, which lets the bubble grow and later shrink, or Hide, which switches it off at once.
 */
namespace Cellora.Flow;

partial class SpeechBubbleCtrl
{
    const string Hidden = "hidden";
    const string CanShowBubble = "CanShowBubble";
    const float ShownSeconds = 4;

    Element bubble = null!;
    Animator animator = null!;
    float shownSeconds;

    /// <summary>It points at the coin counter: from below where the bar has a title, else from beside it.</summary>
    public Element Layout()
    {
        bubble = IsInLevelScene
            ? new Image("menu_bubble_below") { Pivot = new(0.3f, 1), Size = new(184, 76), Offset = new(-192, -26) }
            : new Image("menu_bubble_beside") { Pivot = new(1, 0.5f), Size = new(188, 68), Offset = new(-228, -3) };
        bubble.Name = "bubble";
        bubble.Add(new Row
        {
            Offset = IsInLevelScene ? new(0, -4) : new(-6, 3), Spacing = 8,
            With =
            {
                new Icon("icon_video", 30, Palette.Amber),
                new Label("Free coins", Fonts.Badge) { Color = Palette.Cream },
            },
        });
        animator = new Animator().With(Hidden, Hide).With(CanShowBubble, Pop);
        // The component itself goes in last, when both fields that Show and the states rely on are
        // set.
        return new("speech") { Anchor = Anchor.TopRight, Y = -PageFrame.BarLine, With = { bubble, animator, this } };
    }

    void Show(bool isShown, bool alreadyShowBundle)
    {
        // Stored before Play, because Pop takes no arguments and reads the field: 4 seconds, or 2
        // beside a bundle.
        shownSeconds = alreadyShowBundle ? ShownSeconds / 2 : ShownSeconds;
        animator.Play(isShown ? CanShowBubble : Hidden);
    }

    Tween? Hide()
    {
        bubble.Active = false;
        // There is no motion to wait for.
        return null;
    }

    Tween Pop()
    {
        (bubble.Active, bubble.Scale) = (true, 0);
        var seconds = LessMotion.Shorten(0.28f);
        var sequence = new Sequence(bubble);
        sequence.Append(bubble.ScaleTo(1, seconds, Ease.OutBack));
        // Placed by time and not appended, so shownSeconds includes the growing.
        sequence.Insert(shownSeconds, bubble.ScaleTo(0, seconds, Ease.InCubic));
        return sequence;
    }
}
