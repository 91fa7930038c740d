/*
 * Maps what the bar asks for, standing, walking or fidgeting, to named animations that change the
 * body's picture and height. Pose sets a still picture and returns no tween; Hop and Stride build
 * on it and fall back to it when the player prefers less motion.
 */
namespace Cellora.Play;

/// <summary>The little tile on the brain bar. He only moves his legs: the bar carries him along.</summary>
sealed class Walker : Element
{
    const float StrideSeconds = 0.11f;

    readonly Icon body = new("walker_idle", 72);
    readonly Animator animator;

    public Walker() : base("walker")
    {
        Add(body);
        Add(animator = new Animator()
            .With("idle", () => Pose("walker_idle"))
            .With("exact_walk", () => Hop("walker_joy", 16, 4))
            .With("good_walk1", () => Stride("walker_step", "walker_idle"))
            .With("good_walk2", () => Stride("walker_idle", "walker_step"))
            .With("back_walk", () => Pose("walker_back"))
            .With("idle_weird1", LookBack, then: "idle")
            .With("idle_weird2", () => Hop("walker_idle", 6, 2), then: "idle"));
    }

    public void Stand() => animator.Play("idle");

    /// <summary>
    /// Backwards wins over exact. The two good walks differ only in the picture they begin with,
    /// and chance picks one.
    /// </summary>
    public void Walk(bool forward, bool exact) =>
        animator.Play(!forward ? "back_walk" : exact ? "exact_walk" : Either("good_walk1", "good_walk2"));

    public void Fidget() => animator.Play(Either("idle_weird1", "idle_weird2"));

    static string Either(string one, string other) => Chance.ForLooks.Next(2) == 0 ? one : other;

    /// <summary>
    /// Also puts the body back on the ground, in case a hop was cut short in the air.
    /// </summary>
    Tween? Pose(string picture)
    {
        (body.Picture, body.Y) = (picture, 0);
        return null;
    }

    Tween? Hop(string picture, float height, int upsAndDowns)
    {
        Pose(picture);
        return Device.PrefersLessMotion ? null : body.MoveYTo(height, 1 / 6f).Loop(upsAndDowns, yoyo: true);
    }

    /// <summary>
    /// One round lasts 0.22 seconds and repeats until another animation takes over.
    /// </summary>
    Tween? Stride(string first, string second) => Device.PrefersLessMotion ? Pose(first) : new Sequence(this)
        .Call(() => Pose(first)).Pause(StrideSeconds)
        .Call(() => Pose(second)).Pause(StrideSeconds)
        .Loop();

    /// <summary>
    /// Doesn't loop, so that idle can follow after 0.7 seconds.
    /// </summary>
    Sequence LookBack() => new Sequence(this).Call(() => Pose("walker_back")).Pause(0.7f);
}
