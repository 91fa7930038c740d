namespace Cellora;

/// <summary>The states of the brain mode's <see cref="Animator"/>s: its curtain, and the walker on its bar.</summary>
static class AnimatorConstant
{
    public static readonly int Play = Animator.StringToHash("play");
    public static readonly int Ready = Animator.StringToHash("ready");
    public static readonly int Idle = Animator.StringToHash("idle");
    public static readonly int ExactWalk = Animator.StringToHash("exact_walk");
    public static readonly int BackWalk = Animator.StringToHash("back_walk");
    public static readonly int GoodWalk1 = Animator.StringToHash("good_walk1");
    public static readonly int GoodWalk2 = Animator.StringToHash("good_walk2");
    public static readonly int IdleWeird1 = Animator.StringToHash("idle_weird1");
    public static readonly int IdleWeird2 = Animator.StringToHash("idle_weird2");
}
