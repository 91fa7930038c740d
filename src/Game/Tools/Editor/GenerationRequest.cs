namespace Cellora.Tools;

/// <summary>What a generation needs besides the settings of the panel.</summary>
/// <param name="Position">Where the levels go, from 0; -1 is the end of the package.</param>
/// <param name="Board">Without one the generator makes up boards.</param>
readonly record struct GenerationRequest(int Position, int[][]? Board)
{
    /// <summary>The new level takes the place of the one at the position.</summary>
    public bool Replaces { get; init; }

    /// <summary>Otherwise one plain level is made.</summary>
    public bool FollowsCountAndDouble { get; init; }
}
