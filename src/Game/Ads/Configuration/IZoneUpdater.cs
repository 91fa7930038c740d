namespace Cellora.Ads;

/// <summary>Something that is worked out from the zones, and has to be again when they change.</summary>
interface IZoneUpdater
{
    void UpdateZone();
}
