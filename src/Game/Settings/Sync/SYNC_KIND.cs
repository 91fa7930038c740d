namespace Cellora.Settings;

/// <summary>What a transfer by hand moves, and which way.</summary>
enum SYNC_KIND
{
    SYNC_NONE = -1,
    SYNC_SAVE_PACKAGE,
    SYNC_SAVE_PACKAGEALL,
    SYNC_SAVE_QUESTALL,
    SYNC_SAVE_PURCHASE,
    SYNC_SAVE_INFO,
    SYNC_SAVE_HINTCOUNT_REMOVED,
    SAVE,
    SYNC_LOAD_PACKAGEALL,
    SYNC_LOAD_QUESTALL,
    SYNC_LOAD_PURCHASE,
    SYNC_LOAD_PACKAGE,
    SYNC_LOAD_HINTCOUNT_REMOVED,
    LOAD,
}
