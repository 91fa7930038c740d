namespace Cellora;

/// <summary>Who plays, and on which device.</summary>
public static partial class Profile
{
    static string? vid;

    static Profile() => App.Resetting += () => (vid, Prefix, OnSetPrefix) = (null, "", null);

    /// <summary>Stays the same on this device; empty when it has none.</summary>
    public static string VID => vid ??= Device.Id;
}
