namespace Cellora.Ads;

sealed class ZoneUpdaterList : BaseInterfaceList<IZoneUpdater>
{
    public void UpdateZones() => Traverse(static updater => updater.UpdateZone());
}
