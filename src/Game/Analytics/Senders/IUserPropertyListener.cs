namespace Cellora.Analytics;

/// <summary>A sender whose service keeps the user properties itself.</summary>
interface IUserPropertyListener
{
    void OnSetUserProperty(string key, string value);
}
