namespace Cellora.Services;

interface IStoreVersionGetter
{
    /// <summary>The newest version that the store offers.</summary>
    Task<R7NVersion> Get(CancellationToken token);
}
