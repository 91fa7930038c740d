using System.Numerics;

namespace Cellora;

/// <summary>The game's screen on an Android phone. The system talks only to programs that have one.</summary>
interface IActivity
{
    string PackageName { get; }

    DisplayMetrics DisplayMetrics { get; }

    /// <summary>In pixels.</summary>
    Vector2 RootViewSize { get; }

    /// <summary>From the service of the Google store. All zeros when the player allows none.</summary>
    string? GetAdvertisingId();

    string? GetSecureSetting(string name);

    bool HasSystemFeature(string feature);

    /// <summary>Private ones of the game. They are opened anew, so they hold what others have just stored there.</summary>
    ISharedPreferences OpenSharedPreferences(string name);

    /// <summary>The player sends text and picture with any program that takes them. The phone lends it the file.</summary>
    void Share(string title, string message, string picturePath);

    /// <summary>Is told from now on when the system's memory runs short.</summary>
    void SetListener(IMemoryListener listener);
}
