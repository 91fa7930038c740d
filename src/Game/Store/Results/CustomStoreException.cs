namespace Cellora.Store;

/// <summary>A request that the store can't take as things stand. The message is the name of the reason.</summary>
sealed class CustomStoreException(Reason reason) : Exception(reason.ToString());
