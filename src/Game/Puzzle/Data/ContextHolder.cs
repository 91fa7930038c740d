namespace Cellora;

/// <summary>A catalogue entry with the player's record beside it.</summary>
public abstract class ContextHolder<T> : IMessage where T : class, new()
{
    /// <summary>The entry's path in the catalogue, such as "packages.Basic.levels.0": the record is stored under it.</summary>
    public string? key;

    T? loaded;

    public T record
    {
        get => loaded ??= new();
        set => loaded = value;
    }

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
