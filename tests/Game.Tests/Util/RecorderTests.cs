namespace Cellora.Game.Tests;

public sealed class RecorderTests : GameTest
{
    static readonly DateTime date = new(2024, 3, 5, 7, 8, 9);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_kind_of_value_comes_back(bool inMemory)
    {
        IRecorder recorder = inMemory ? new MemoryRecorder() : new PreferenceRecorder();
        Assert.True(recorder.Set("int", 5) && recorder.Set("flag", true));
        Assert.True(recorder.Set("float", 0.1f) && recorder.Set("text", "a"));
        Assert.True(recorder.Set("date", date) && recorder.Set("list", new[] { 1, 2 }) && recorder.Set<string>("null", null));

        Assert.Equal((5, true), (recorder.Get("int", 0), recorder.Get("flag", false)));
        Assert.Equal((0.1f, "a"), (recorder.Get("float", 0f), recorder.Get("text", "")));
        Assert.Equal(date, recorder.Get("date", DateTime.MinValue));
        Assert.Equal([1, 2], recorder.Get<int[]>("list", null)!);
        Assert.Null(recorder.Get<string>("null", null));
        Assert.Equal(7, recorder.Get("missing", 7));
        Assert.Empty(Console);
    }

    [Fact]
    public void What_does_not_fit_reads_as_the_default()
    {
        var recorder = new PreferenceRecorder();
        recorder.Set("text", "plain");
        Assert.Null(recorder.Get<int[]>("text", null));
        Assert.Equal(date, recorder.Get("text", date));
        Assert.Equal(2, Console.Count);
        Assert.Equal("plain", recorder.Get("text", ""));
    }

    [Fact]
    public void Nobody_deletes_the_players_progress_by_the_way()
    {
        Preferences.Set("progress", 5);
        Assert.Throws<NotSupportedException>(new PreferenceRecorder().DeleteAll);
        Assert.Equal(5, Preferences.GetInt("progress"));
    }

    [Fact]
    public void A_document_keeps_a_list_of_its_keys()
    {
        Preferences.Set("progress", 5);
        var document = new PreferenceDocument("A");
        document.Set("K", 5);
        document.SaveAll();
        document.SaveAll();
        const string keys = """["K","APreferenceDocument_Version","APreferenceDocument_Keys"]""";
        Assert.Equal(keys, Preferences.GetText("APreferenceDocument_Keys"));

        document = new PreferenceDocument("A");
        Assert.Equal((2, 3), (document.Version, document.GetKeys().Count()));
        document.DeleteAll();
        Assert.Equal((false, 0, 5), (Preferences.Has("K"), document.Version, Preferences.GetInt("progress")));
    }

    [Fact]
    public void A_document_travels_as_json()
    {
        var document = new MemoryDocument();
        document.Set("volume", 0.5f);
        document.SaveAll();
        document.SaveAll();

        var text = DocumentJsonSerializer.Serialize(document);
        Assert.Equal("""{"volume":0.5,"MemoryDocument_Version":2}""", text);
        var copy = DocumentJsonSerializer.Deserialize<MemoryDocument>(text)!;
        Assert.Equal((2, 0.5f), (copy.Version, copy.Get("volume", 0f)));
        Assert.Null(DocumentJsonSerializer.Deserialize<MemoryDocument>("null"));
    }

    [Fact]
    public void A_record_begins_new_and_is_stored_when_told_to()
    {
        var recorder = new PreferenceRecorder();
        var settings = new SettingsRecord(recorder);
        settings.Record.volume = 5;
        Assert.False(recorder.HasKey("settings"));
        settings.Save();
        Assert.Equal(5, new SettingsRecord(recorder).Record.volume);
    }

    sealed class Settings
    {
        public int volume;
    }

    sealed class SettingsRecord(IRecorder recorder) : RecordBase<Settings>(recorder)
    {
        protected override string Key => "settings";
    }
}
