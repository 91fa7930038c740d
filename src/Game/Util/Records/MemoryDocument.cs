/*
 * Counts its saves in an ordinary record, so GetKeys lists it and DeleteAll takes it back to 0.
 */
namespace Cellora;

sealed class MemoryDocument : MemoryRecorder, IDocument
{
    const string versionKey = "MemoryDocument_Version";

    public int Version => Get(versionKey, 0);

    public IEnumerable<string> GetKeys() => records.Keys;

    public override void SaveAll() => Set(versionKey, Version + 1);
}
