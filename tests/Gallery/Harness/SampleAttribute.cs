namespace Cellora.Gallery;

/// <summary>
/// Marks a static method as a sample: the gallery shows it under the method's name, and tests open it. It runs in the started
/// game, may take the <see cref="SteppedGame"/>, and either returns what is to be shown or opens it itself.
/// </summary>
/// <param name="name">For a sample that can't be named like its method.</param>
[AttributeUsage(AttributeTargets.Method)]
sealed class SampleAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}
