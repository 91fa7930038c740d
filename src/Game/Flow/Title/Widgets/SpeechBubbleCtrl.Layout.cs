namespace Cellora.Flow;

partial class SpeechBubbleCtrl
{
    const string Hidden = "hidden";
    const string CanShowBubble = "CanShowBubble";
    const float ShownSeconds = 4;

    Element bubble = null!;
    Animator animator = null!;
    float shownSeconds;

    /// <summary>For a page's stage: it hangs below the coin counter and points at it.</summary>
    public Element Layout()
    {
        bubble = new Image("menu_bubble_below")
        {
            Name = "bubble", Pivot = new(0.3f, 1), Size = new(204, 88),
            With =
            {
                new Row
                {
                    Y = -4, Spacing = 8,
                    With =
                    {
                        new Icon("icon_video", 30, Palette.Amber),
                        new Label("Free coins", Fonts.Name) { Color = Palette.Cream },
                    },
                },
            },
        };
        animator = new Animator().With(Hidden, Hide).With(CanShowBubble, Pop);
        return new("speech")
        {
            Anchor = Anchor.TopRight, Offset = new(-192, -PageFrame.BarLine - 26), With = { bubble, animator, this },
        };
    }

    void Show(bool isShown, bool alreadyShowBundle)
    {
        shownSeconds = alreadyShowBundle ? ShownSeconds / 2 : ShownSeconds;
        animator.Play(isShown ? CanShowBubble : Hidden);
    }

    Tween? Hide()
    {
        bubble.Active = false;
        return null;
    }

    Tween Pop()
    {
        (bubble.Active, bubble.Scale) = (true, 0);
        var seconds = LessMotion.Shorten(0.28f);
        var sequence = new Sequence(bubble);
        sequence.Append(bubble.ScaleTo(1, seconds, Ease.OutBack));
        sequence.Insert(shownSeconds, bubble.ScaleTo(0, seconds, Ease.InCubic));
        return sequence;
    }
}
