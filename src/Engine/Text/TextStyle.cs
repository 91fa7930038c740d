namespace Cellora.Engine;

/// <summary>What the tags around a stretch of text ask for.</summary>
readonly record struct TextStyle(bool Bold, Color? Color, string? Link, SpriteImage? Icon);
