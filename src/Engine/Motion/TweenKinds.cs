namespace Cellora.Engine;

/// <summary>What a tween changes about its target, so that a new effect ends only those that would fight with it.</summary>
[Flags]
public enum TweenKinds
{
    None = 0,

    /// <summary>Place, turn, scale and size.</summary>
    Placement = 1,

    /// <summary>The colour of one picture, with its alpha.</summary>
    Color = 2,

    Opacity = 4,

    /// <summary>Whatever it changes: it was given the object as its <see cref="Tween.Key"/>.</summary>
    Keyed = 8,
}
