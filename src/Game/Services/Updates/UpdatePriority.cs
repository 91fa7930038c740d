namespace Cellora.Services;

enum UpdatePriority
{
    NearlyNoNeed,
    Minor,
    Flexible,
    Recommended,
    StronglyRecommended,

    /// <summary>The player can't go on without it.</summary>
    MustImmediately,
}
