namespace Cellora.Ads;

/// <summary>Those who are told when the zones have changed. One that fails keeps no other from hearing.</summary>
sealed class ZoneUpdaterList : BaseInterfaceList<IZoneUpdater>
{
    public void UpdateZones() => Traverse(static updater => updater.UpdateZone());
}
