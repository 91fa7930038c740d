namespace Cellora;

/// <summary>Where something moves to.</summary>
enum DIRECTION { NONE, UP, DOWN, LEFT, RIGHT, RANDOM }
