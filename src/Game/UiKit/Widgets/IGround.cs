namespace Cellora;

/// <summary>Something that other widgets lie on.</summary>
interface IGround
{
    Surface Surface { get; }
}
