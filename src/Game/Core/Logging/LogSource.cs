namespace Cellora;

public enum LogSource
{
    Game,
    Module,
    Unknown,
}
