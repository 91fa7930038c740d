namespace Cellora.Ads;

/// <summary>When a network would like to be started. It is only kept: every network starts with the ad manager.</summary>
enum MediationInitTiming
{
    Awake,
    Start,
}
