namespace Cellora.Synthesis;

/// <summary>One sine of an instrument.</summary>
/// <param name="Ratio">Its pitch as a multiple of the note's.</param>
/// <param name="Level">Its height where it begins.</param>
/// <param name="Decay">Seconds until it has fallen to about a third, for the A of the tuning fork.</param>
readonly record struct Partial(double Ratio, double Level, double Decay);
