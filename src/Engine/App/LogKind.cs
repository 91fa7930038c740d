namespace Cellora.Engine;

public enum LogKind { Info, Warning, Error }
