namespace Cellora;

/// <summary>
/// Offers a public method without arguments as a button of the testers' panel, while its page or popup is shown.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class CheatAttribute(string buttonName) : Attribute
{
    public string ButtonName { get; set; } = buttonName;
}
