namespace Cellora.Server;

/// <summary>One of the server's services: its tables, and what it answers.</summary>
abstract class Service
{
    /// <summary>
    /// Runs at every start, so it says IF NOT EXISTS, and never changes a table that is there. A column that names a player
    /// REFERENCES accounts ON DELETE CASCADE: then a deleted account leaves nothing behind.
    /// </summary>
    public virtual string Tables => "";

    public abstract void Map(Routes routes);

    /// <summary>Right before an account's rows go, in the same transaction: for what must change besides.</summary>
    public virtual void BeforeDeleting(Call call) { }
}
