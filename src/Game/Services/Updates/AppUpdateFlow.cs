namespace Cellora.Services;

enum AppUpdateFlow
{
    /// <summary>The player plays on while it loads.</summary>
    Flexible,
    Immediate,
}
