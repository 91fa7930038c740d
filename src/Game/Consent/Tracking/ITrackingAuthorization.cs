namespace Cellora.Consent;

/// <summary>The system's own question whether the game may track the player.</summary>
interface ITrackingAuthorization
{
    static ITrackingAuthorization() => App.Resetting += () => Current = new NoTrackingAuthorization();

    static ITrackingAuthorization Current { get; set; } = new NoTrackingAuthorization();

    /// <summary>Raised once for each request, on any thread.</summary>
    event Action<TrackingStatus>? RequestDone;

    Version SystemVersion { get; }

    TrackingStatus Status { get; }

    void Request();
}
