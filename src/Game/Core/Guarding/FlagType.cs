namespace Cellora;

/// <summary>The kinds of risky work that <see cref="ErrorTrackedAttribute"/> can name.</summary>
[Flags]
enum FlagType
{
    None = 1,
    MemoryAllocate = 1 << 1,
    FileSystem = 1 << 2,
    Network = 1 << 3,
    UIDraw = 1 << 4,
    Serialization = 1 << 5,
    Reflection = 1 << 6,
    Asynchronous = 1 << 7,
    Unknown = 1 << 30,
}
