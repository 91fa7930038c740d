namespace Cellora;

/// <summary>One record under one key, loaded when it is first needed.</summary>
abstract class RecordBase<TRecord>(IRecorder recorder) where TRecord : class, new()
{
    TRecord? record;

    public IRecorder Recorder { get; protected set; } = recorder;

    public TRecord Record => record ??= Load();

    protected abstract string Key { get; }

    public virtual void Save() => Recorder.Set(Key, Record);

    protected virtual TRecord Load() => Recorder.Get<TRecord>(Key, null) ?? new();
}
