namespace Cellora;

/// <summary>A phone's store of small values. Reading one as another type than it has throws.</summary>
interface ISharedPreferences : IDisposable
{
    int GetInt(string key, int defaultValue);

    float GetFloat(string key, float defaultValue);

    string GetString(string key, string defaultValue);
}
