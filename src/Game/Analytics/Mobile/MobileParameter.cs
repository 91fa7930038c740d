namespace Cellora.Analytics;

/// <summary>The mobile analytics service knows two kinds of values: a parameter has a text or a number.</summary>
sealed record MobileParameter(string Name, string? Text = null, double? Number = null);
