namespace Cellora.Engine;

/// <summary>A running routine of a component.</summary>
public sealed class Routine
{
}
