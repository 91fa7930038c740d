namespace Cellora;

/// <summary>An object that is used again and again.</summary>
interface IPoolable
{
    /// <summary>Somebody is about to use it.</summary>
    void OnPrepared();

    /// <summary>It has been given back.</summary>
    void OnAbandoned();
}
