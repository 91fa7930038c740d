namespace Cellora;

interface IProbabilityItem
{
    /// <summary>Its weight among the other candidates.</summary>
    int Probability { get; }
}
