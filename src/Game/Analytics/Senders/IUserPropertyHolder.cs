namespace Cellora.Analytics;

/// <summary>Marks those who read the one table of what is known about the player in this run.</summary>
interface IUserPropertyHolder
{
    static IUserPropertyHolder() => App.Resetting += UserProperty.Clear;

    static Dictionary<string, string> UserProperty { get; } = [];
}
