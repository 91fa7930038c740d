using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Cellora.Engine.Tests;

public sealed class PreferencesTests : EngineTest
{
    const string FolderVariable = "CELLORA_TEST_FOLDER";

    readonly string folder = Directory.CreateTempSubdirectory("cellora-").FullName;
    readonly List<string> errors = [];

    string FilePath => Path.Combine(folder, "preferences.db");

    public PreferencesTests()
    {
        Log.ToConsole = false;
        Log.Written += (_, line) => errors.Add(line);
    }

    [Fact]
    public void Writes_that_belong_together_are_taken_back_together_even_after_a_save()
    {
        Preferences.UseFolder(folder);
        Preferences.Set("kept", 1);

        Assert.Throws<IOException>(static () => Preferences.AllOrNothing(static () =>
        {
            Preferences.Delete("kept");
            Preferences.Set("new", 2);
            Preferences.Save();
            throw new IOException();
        }));

        Preferences.UseFolder(folder);
        Assert.Equal((1, false), (Preferences.GetInt("kept"), Preferences.Has("new")));
    }

    [Theory]
    [InlineData("whole", 7, -1f, null)]
    [InlineData("float", -1, 7f, null)]
    [InlineData("text", -1, -1f, "7")]
    [InlineData("none", -1, -1f, null)]
    public void A_missing_key_or_one_of_another_kind_gives_the_fallback(string key, int whole, float single, string? text)
    {
        Preferences.Set("whole", 7);
        Preferences.Set("float", 7f);
        Preferences.Set("text", "7");

        Assert.Equal(whole, Preferences.GetInt(key, -1));
        Assert.Equal(single, Preferences.GetFloat(key, -1));
        Assert.Equal(text, Preferences.GetText(key, null));
    }

    [Fact]
    public void What_a_closing_game_writes_last_is_still_stored()
    {
        Preferences.UseFolder(folder);
        App.Quitting.Add(static _ => Preferences.Set("last", 1));
        App.End();
        Preferences.UseFolder(folder);
        Assert.Equal(1, Preferences.GetInt("last"));
    }

    [Fact]
    public void Everything_returns_exactly_after_a_restart()
    {
        float[] floats = [0.1f, -0f, float.MaxValue, float.Epsilon, 1f / 3, float.NaN, float.NegativeInfinity, 16777216];
        int[] wholes = [0, int.MinValue, int.MaxValue];
        string[] texts = ["", "Daily107/04/2025", "two\nlines", "é 한국어 🧩", "a\0b", "'; DROP TABLE preferences"];
        Preferences.UseFolder(folder);
        for (var i = 0; i < floats.Length; i++)
            Preferences.Set($"float {i}", floats[i]);
        foreach (var whole in wholes)
            Preferences.Set($"whole {whole}", whole);
        foreach (var text in texts)
            Preferences.Set(text, text);
        Restart();

        for (var i = 0; i < floats.Length; i++)
            Assert.Equal(BitConverter.SingleToInt32Bits(floats[i]), BitConverter.SingleToInt32Bits(Preferences.GetFloat($"float {i}")));
        Assert.All(wholes, whole => Assert.Equal(whole, Preferences.GetInt($"whole {whole}", 1)));
        Assert.All(texts, text => Assert.Equal(text, Preferences.GetText(text, null)));
    }

    [Fact]
    public void What_was_deleted_stays_away_and_what_was_not_saved_never_comes()
    {
        Preferences.UseFolder(folder);
        Preferences.Set("kept", 1);
        Preferences.Set("deleted", 1);
        Preferences.Save();
        Preferences.Delete("deleted");
        Restart();
        Preferences.Set("late", 1);
        Preferences.UseFolder(folder);

        Assert.True(Preferences.Has("kept"));
        Assert.False(Preferences.Has("deleted"));
        Assert.False(Preferences.Has("late"));

        Preferences.DeleteAll();
        Preferences.Set("new", 1);
        Restart();

        Assert.False(Preferences.Has("kept"));
        Assert.True(Preferences.Has("new"));
    }

    [Fact]
    public void A_killed_process_loses_nothing_that_was_saved()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "only", "-method", $"*.{nameof(Saves_and_is_killed)}"])
        {
            RedirectStandardOutput = true,
            Environment = { [FolderVariable] = folder },
        };
        using (var process = Process.Start(start)!)
            process.WaitForExit();
        Preferences.UseFolder(folder);

        Assert.Equal(2999, Preferences.GetInt("step"));
        Assert.Equal("stars of 2999", Preferences.GetText("record 2999"));
        Assert.False(Preferences.Has("unsaved"));
    }

    [Fact(Explicit = true)] // run by the test above, as a process of its own
    public void Saves_and_is_killed()
    {
        Preferences.UseFolder(Environment.GetEnvironmentVariable(FolderVariable)!);
        for (var step = 0; step < 3000; step++)
        {
            Preferences.Set("step", step);
            Preferences.Set($"record {step}", $"stars of {step}");
            Preferences.Save();
        }
        Preferences.Set("unsaved", 1);
        Process.GetCurrentProcess().Kill();
    }

    [Theory]
    [InlineData("no database")]
    [InlineData("overwritten")]
    [InlineData("another table")]
    public void A_damaged_file_is_kept_and_a_fresh_one_takes_its_place(string damage)
    {
        Fill();
        Damage(damage);
        var damaged = File.ReadAllBytes(FilePath);
        Preferences.UseFolder(folder);

        Assert.Equal(0, Preferences.GetInt("number 1"));
        Assert.Contains("preferences.db.damaged-", Assert.Single(errors), StringComparison.Ordinal);
        Assert.Equal(damaged, File.ReadAllBytes(Directory.GetFiles(folder, "*.damaged-*").First(path => !path.EndsWith("-wal", StringComparison.Ordinal))));

        Preferences.Set("number 1", 5);
        Restart();

        Assert.Equal(5, Preferences.GetInt("number 1"));
    }

    [Theory]
    [InlineData(0, 4096, 2000)] // the head
    [InlineData(4096, 4096, 1980)] // the page that leads to all others
    [InlineData(20_000, 4096, 1450)] // the end of one page and the beginning of the next
    [InlineData(20_480, 0, 500)] // cut off
    public void Every_row_that_can_still_be_read_is_carried_over(int at, int length, int least)
    {
        Fill();
        var bytes = File.ReadAllBytes(FilePath);
        new Random(1).NextBytes(bytes.AsSpan(at, length));
        File.WriteAllBytes(FilePath, length > 0 ? bytes : bytes[..at]);
        Preferences.UseFolder(folder);
        Preferences.Has(""); // the first look reads the file
        Assert.Equal(1, AlertsShown());
        Preferences.UseFolder(folder); // without a save

        var found = Enumerable.Range(0, 2000).Where(static i => Preferences.Has($"number {i}")).ToList();
        Assert.InRange(found.Count, least, 2000);
        Assert.All(found, static i => Assert.Equal(i, Preferences.GetInt($"number {i}")));
        Assert.NotEmpty(Directory.GetFiles(folder, "*.damaged-*"));
        Assert.Equal(0, AlertsShown());
    }

    [Fact]
    public void A_salvage_reads_what_the_database_would_with_the_saves_that_are_still_in_its_journal()
    {
        var (random, written) = (new Random(2), new Dictionary<string, object>());
        object[] values =
            [0, 1, -2, 300, -70_000, int.MinValue, 0.1f, float.NaN, "", "é 한국어", new string('x', 1500), new string('y', 9000)];
        using var table = new PreferenceTable(FilePath);
        for (var save = 0; save < 3000; save++)
        {
            var key = $"key {random.Next(300)}";
            written[key] = values[random.Next(values.Length)];
            if (save > 2500 || random.Next(4) == 0)
                written.Remove(key);
            table.Store(written, [key]);
        }

        var read = new Dictionary<string, object>();
        PreferenceSalvage.Read(FilePath, read);
        Assert.Equal(written, read);
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_reads_says_so_once_and_saves_when_it_can()
    {
        Fill();
        var obstacle = File.CreateSymbolicLink(FilePath + "-wal", Path.Combine(folder, "nowhere", "at all"));
        Preferences.UseFolder(folder);
        Assert.Equal(1999, Preferences.GetInt("number 1999"));
        Preferences.Set("number 1", 100);
        Preferences.Save();
        Assert.Equal(1, AlertsShown());

        obstacle.Delete();
        App.Step(6);
        Preferences.UseFolder(folder);
        Assert.Equal((100, 1999), (Preferences.GetInt("number 1"), Preferences.GetInt("number 1999")));
    }

    [Fact]
    public void A_disk_that_fills_during_play_is_told_once_and_loses_nothing()
    {
        Fill();
        Preferences.UseFolder(folder);
        for (var time = 0; time < 2; time++)
        {
            Execute(FilePath, "CREATE TRIGGER no_room BEFORE INSERT ON preferences BEGIN SELECT RAISE(FAIL, 'full'); END");
            Preferences.Set($"late {time}", 1);
            Preferences.Save();
            Assert.Equal(1 - time, AlertsShown());
            Execute(FilePath, "DROP TRIGGER no_room");
            App.Step(6);
        }
        Preferences.UseFolder(folder);
        Assert.True(Preferences.Has("late 0") && Preferences.Has("late 1"));
    }

    [Fact]
    public void A_file_that_breaks_while_the_game_runs_is_written_anew()
    {
        Fill();
        Preferences.UseFolder(folder);
        Preferences.Set("number 1", 100);
        Damage("no database");
        Preferences.Save();
        Restart();

        Assert.Equal(100, Preferences.GetInt("number 1"));
        Assert.Equal(1999, Preferences.GetInt("number 1999"));
    }

    [Fact]
    public void A_locked_file_is_left_alone()
    {
        Fill();
        using (var other = new SqliteConnection($"Data Source={FilePath};Pooling=False"))
        {
            other.Open();
            var command = other.CreateCommand();
            command.CommandText = "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE; DELETE FROM preferences WHERE key = ''";
            command.ExecuteNonQuery();
            Preferences.UseFolder(folder);

            Assert.False(Preferences.Has("number 1"));
            Assert.Contains("locks", Assert.Single(errors), StringComparison.Ordinal);
            Assert.Equal(1, AlertsShown());
        }
        Restart();

        Assert.Equal(1, Preferences.GetInt("number 1"));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_costs_only_the_memory()
    {
        File.WriteAllText(Path.Combine(folder, "file"), "");
        Preferences.UseFolder(Path.Combine(folder, "file"));
        Preferences.Set("number", 3);
        Preferences.Save();

        Assert.Equal(3, Preferences.GetInt("number"));
        Assert.Single(errors);
    }

    public override void Dispose()
    {
        base.Dispose(); // closes the file
        Directory.Delete(folder, true);
    }

    void Restart()
    {
        Preferences.Save();
        Preferences.UseFolder(folder);
    }

    void Fill()
    {
        Preferences.UseFolder(folder);
        for (var i = 0; i < 2000; i++)
            Preferences.Set($"number {i}", i);
        Preferences.Save();
        GC.Collect(); // closing the file must not depend on what the collector has got to
        Preferences.UseMemory();
    }

    void Damage(string how)
    {
        var bytes = File.ReadAllBytes(FilePath);
        switch (how)
        {
            case "no database": bytes = [.. Enumerable.Repeat((byte)'x', 5000)]; break;
            case "overwritten": bytes.AsSpan(4096).Clear(); break;
            case "another table": bytes = OtherTable(); break;
        }
        File.WriteAllBytes(FilePath, bytes);
    }

    byte[] OtherTable()
    {
        var path = Path.Combine(folder, "other");
        Execute(path, "PRAGMA journal_mode = WAL; CREATE TABLE preferences (name TEXT)");
        return File.ReadAllBytes(path);
    }

    static void Execute(string path, string text)
    {
        using var other = new SqliteConnection($"Data Source={path};Pooling=False");
        other.Open();
        using var command = other.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    /// <summary>Closes one alert after the other with the back key, and counts them.</summary>
    static int AlertsShown()
    {
        var count = 0;
        for (App.Step(0.02f); Alerts.IsOpen; count++)
        {
            Input.KeyDown(Key.Escape);
            Input.KeyUp(Key.Escape);
            App.Step(0.02f);
        }
        return count;
    }
}
