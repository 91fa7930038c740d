namespace Cellora.Engine;

/// <summary>The line that an alert asks for.</summary>
/// <param name="Hint">Stands there while the line is empty.</param>
/// <param name="Text">What it begins with.</param>
public sealed record AlertInput(string Hint, int MaxLength, string Text = "");
