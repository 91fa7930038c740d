namespace Cellora.Engine;

/// <summary>The shape that a <see cref="Cover"/> leaves open.</summary>
public enum Hole { None, Disc, Hexagon, Star, Picture }
