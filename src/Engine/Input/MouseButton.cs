namespace Cellora.Engine;

public enum MouseButton { Left, Right, Middle }
