namespace Cellora.Store;

/// <summary>How far the connection to the store is.</summary>
enum InitStateType
{
    None,
    Initializing,
    Initialized,
}
