namespace Cellora;

/// <summary>Lets its object bob without end.</summary>
[Guarded]
sealed class AnimateUpAndDown : Component
{
    const float RestSeconds = 0.1f;

    /// <summary>In the units of its parent: on a canvas, 0.1 is too little to see.</summary>
    public float amplitude = 0.1f;

    /// <summary>Seconds of each half.</summary>
    public float duration = 0.45f;

    Tween? seq;
    float orgY;

    /// <summary>Seconds before the first bob.</summary>
    public float delay { get; set; }

    protected override void OnCreated() => orgY = Owner.Y;

    protected override void OnEnabled()
    {
        Owner.Y = orgY;
        if (Device.PrefersLessMotion)
            return;
        seq = new Sequence(Owner)
            .Append(Owner.MoveYTo(orgY + amplitude, duration))
            .Append(Owner.MoveYTo(orgY, duration))
            .Pause(RestSeconds)
            .After(delay).Loop();
    }

    protected override void OnDisabled() => seq?.Kill();
}
