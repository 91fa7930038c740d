namespace Cellora.Settings;

/// <summary>What <see cref="DataSyncFailPopupHandler"/> is to tell.</summary>
enum SYNC_MESSAGE
{
    NONE = -1,
    CONNECTION_FAIL,
    NO_NETWORK,
    SAVE_FAIL,
    LOAD_FAIL,
    SAVE_SUCCESS,
    LOAD_SUCCESS,
    RECONNECT,
}
