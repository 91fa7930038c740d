namespace Cellora;

/// <summary>Follows what happens in the pools.</summary>
interface IPoolEvent : ISubjectEvent
{
    void OnInstantiate(string itemName, InstantiateReason reason);

    void OnGetItem(string itemName);

    void OnAbandon(string itemName);

    void OnClearPool();
}
