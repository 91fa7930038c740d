namespace Cellora;

/// <summary>A catalogue entry with the player's record beside it.</summary>
abstract class ContextHolder : IMessage
{
    /// <summary>The entry's path in the catalogue, such as "packages.Basic.levels.0": the record is stored under it.</summary>
    public string? key;

    public abstract void LoadContext();

    public abstract void SaveContext();

    public virtual void Read(WireReader reader)
    {
        while (reader.Next(out var field))
            if (field == 100)
                key = reader.Text();
            else
                reader.Skip();
    }

    public virtual void Write(WireWriter writer) => writer.Text(100, key);
}
