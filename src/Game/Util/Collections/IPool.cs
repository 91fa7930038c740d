namespace Cellora;

/// <summary>Takes objects back from those who don't know their type.</summary>
interface IPool
{
    void Abandon(object used);
}
