namespace Cellora.Engine;

enum InputKind { Move, Press, Release, Cancel, Scroll, KeyDown, KeyRepeat, KeyUp, Type, Compose }
