namespace Cellora.Ads;

enum MediationInitTiming
{
    Awake,
    Start,
}
