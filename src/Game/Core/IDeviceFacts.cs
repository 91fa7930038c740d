namespace Cellora;

/// <summary>What the ground floor needs to know of the platform.</summary>
interface IDeviceFacts
{
    static Link<IDeviceFacts> Link { get; } = new();

    /// <summary>The same for this player in every run.</summary>
    string VID { get; }

    /// <summary>The player listens to other music.</summary>
    bool IsMusicPlaying { get; }

    /// <summary>The aids of developers are on.</summary>
    bool IsEnableCheat => false;
}
