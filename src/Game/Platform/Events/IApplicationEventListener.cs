namespace Cellora;

/// <summary>Hears what happens to the whole game, without being part of a scene.</summary>
interface IApplicationEventListener
{
    /// <summary>Smaller ones are called earlier.</summary>
    int CallbackOrder { get; }

    void OnApplicationFocus(bool focused);

    /// <summary>True when the game goes out of sight, false when it is back.</summary>
    void OnApplicationPause(bool paused);

    void OnApplicationQuit();
}
