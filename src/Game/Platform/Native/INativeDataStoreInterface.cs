namespace Cellora;

/// <summary>Where a system keeps what other parts of a program than the game have stored.</summary>
interface INativeDataStoreInterface
{
    int GetInt(string key, int defaultValue);

    float GetFloat(string key, float defaultValue);

    string GetString(string key, string defaultValue);
}
