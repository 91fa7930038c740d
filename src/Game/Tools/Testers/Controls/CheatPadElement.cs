namespace Cellora.Tools;

/// <summary>A control of the testers' panel. With a key, it starts with the value that was saved last.</summary>
abstract class CheatPadElement : Component
{
    /// <summary>In the preferences; without one nothing is loaded or saved.</summary>
    public string? Key { get; set; }

    public abstract bool Interactable { get; set; }

    public void Load()
    {
        if (!string.IsNullOrEmpty(Key) && Preferences.Has(Key))
            Read(Key);
    }

    /// <summary>The view brings the preferences to the disk, once for all its controls.</summary>
    public void Save()
    {
        if (!string.IsNullOrEmpty(Key))
            Write(Key);
    }

    protected override void OnCreated() => Load();

    protected virtual void Read(string key) { }

    protected virtual void Write(string key) { }
}
