namespace Cellora.Engine;

/// <summary>What an object hands down to its children while the list of a frame is made.</summary>
readonly record struct DrawScope(float Opacity, int Clip, bool OnCanvas, Camera? Camera, int Order, ulong Height, int Lift = 0);
