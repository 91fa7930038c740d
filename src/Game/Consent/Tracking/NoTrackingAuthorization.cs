namespace Cellora.Consent;

/// <summary>A desktop has no such question, so nothing is ever allowed.</summary>
sealed class NoTrackingAuthorization : ITrackingAuthorization
{
    public event Action<TrackingStatus>? RequestDone;

    public Version SystemVersion => Environment.OSVersion.Version;

    public TrackingStatus Status => TrackingStatus.NOT_DETERMINED;

    public void Request() => RequestDone.Raise(Status);
}
