/*
 * Checks that preferences come back from their database file exactly as written, through restarts,
 * failed groups of writes, copies of the file and a killed process. A test points the static
 * Preferences at its own temporary folder with UseFolder, writes, and calls UseFolder again on the
 * same folder, which drops what was not saved and shows what is really stored. For the killed
 * process the test program starts itself again with one explicit test, and hands its folder over
 * in an environment variable.
 */
using System.Diagnostics;
using Cellora.Gallery;
using Microsoft.Data.Sqlite;

namespace Cellora.Engine.Tests;

public sealed partial class PreferencesTests : EngineTest
{
    /// <summary>
    /// Set only for the child process that A_killed_process_loses_nothing_that_was_saved starts.
    /// Its own instance of this class then works in the folder of the waiting test instead of
    /// creating a new one.
    /// </summary>
    const string FolderVariable = "CELLORA_TEST_FOLDER";

    /// <summary>A process that is killed gets that of its test, which deletes it.</summary>
    readonly string folder =
        Environment.GetEnvironmentVariable(FolderVariable) ?? Directory.CreateTempSubdirectory("cellora-").FullName;

    readonly List<string> errors = [];

    string FilePath => Path.Combine(folder, "preferences.db");

    public PreferencesTests()
    {
        Log.ToConsole = false;
        Log.Written += (_, line) => errors.Add(line);
    }

    /// <summary>
    /// The exception has to undo the block although Save was called inside it, and still reach the
    /// caller. The value of "kept" was set before the block, so it must survive the deletion in it.
    /// </summary>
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

        // Opening the folder again makes the check look at what is stored, not only at what is in
        // memory.
        Preferences.UseFolder(folder);
        Assert.Equal((1, false), (Preferences.GetInt("kept"), Preferences.Has("new")));
    }

    /// <summary>
    /// Each row names a key and what the three getters give for it, with -1 or null as the
    /// fallback. Nothing is converted: 7f is no whole number for GetInt, and the text "7" is no
    /// number for either of the others.
    /// </summary>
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
    public void A_copy_of_the_one_file_that_a_closed_game_leaves_holds_everything()
    {
        Preferences.UseFolder(folder);
        Preferences.Set("stars", 54);
        // There is no Save before this, so ending the game has to store the value itself.
        App.End();

        var backup = Directory.CreateDirectory(Path.Combine(folder, "backup")).FullName;
        // Only the main file is copied. A value that still lay in a journal beside it would be
        // missing from the backup.
        File.Copy(FilePath, Path.Combine(backup, "preferences.db"));
        Preferences.UseFolder(backup);
        Assert.Equal(54, Preferences.GetInt("stars"));
    }

    [Fact]
    public void What_is_saved_for_good_has_left_the_journal()
    {
        Preferences.UseFolder(folder);
        Preferences.Set("coins", 1);
        Preferences.Save();
        // Without pooling, disposing of the connection really closes it. A pooled one could stay
        // open and keep hold of the file.
        using (var reader = new SqliteConnection($"Data Source={FilePath};Pooling=False"))
        {
            reader.Open();
            // A deferred transaction takes no snapshot until its first read, so the query below is
            // needed to make it hold the journal back.
            using var view = reader.BeginTransaction(deferred: true);
            using var look = reader.CreateCommand();
            (look.Transaction, look.CommandText) = (view, "SELECT value FROM preferences");
            look.ExecuteScalar();
            Preferences.Set("coins", 2);
            // The open reader still needs the older state, in which the coins are 1, so the
            // journal can't be emptied completely and the answer is false.
            Assert.False(Preferences.SaveForGood());
        }
        Assert.True(Preferences.SaveForGood()); // though there is nothing new to write

        var copy = Directory.CreateDirectory(Path.Combine(folder, "copy")).FullName;
        File.Copy(FilePath, Path.Combine(copy, "preferences.db"));
        Preferences.UseFolder(copy);
        Assert.Equal(2, Preferences.GetInt("coins"));
    }

    /// <summary>
    /// The handler runs while the game is ending, and no Save follows it. Its write is kept only if
    /// the file is closed after the handlers have run.
    /// </summary>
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
        // Covers the values that a detour through text or another number type would spoil: the
        // sign of zero, the smallest and largest steps, NaN, and 16777216, a whole number that
        // must still come back as a float.
        float[] floats = [0.1f, -0f, float.MaxValue, float.Epsilon, 1f / 3, float.NaN, float.NegativeInfinity, 16777216];
        int[] wholes = [0, int.MinValue, int.MaxValue];
        // Each text also serves as its own key, so empty, multi-line, zero-containing and quoted
        // strings are tested in both places.
        string[] texts = ["", "Daily107/04/2025", "two\nlines", "é 한국어 🧩", "a\0b", "'; DROP TABLE preferences"];
        Preferences.UseFolder(folder);
        for (var i = 0; i < floats.Length; i++)
            Preferences.Set($"float {i}", floats[i]);
        foreach (var whole in wholes)
            Preferences.Set($"whole {whole}", whole);
        foreach (var text in texts)
            Preferences.Set(text, text);
        Restart();

        // Compared by bits, because -0f equals 0f and a lost sign would go unnoticed.
        for (var i = 0; i < floats.Length; i++)
            Assert.Equal(BitConverter.SingleToInt32Bits(floats[i]), BitConverter.SingleToInt32Bits(Preferences.GetFloat($"float {i}")));
        // The fallback 1 is none of the stored numbers, so a lost key can't pass for a stored 0.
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
        // Not Restart, which would save "late" first.
        Preferences.UseFolder(folder);

        Assert.True(Preferences.Has("kept"));
        Assert.False(Preferences.Has("deleted"));
        Assert.False(Preferences.Has("late"));

        // The order counts: what is set after DeleteAll must outlive it.
        Preferences.DeleteAll();
        Preferences.Set("new", 1);
        Restart();

        Assert.False(Preferences.Has("kept"));
        Assert.True(Preferences.Has("new"));
    }

    [Fact]
    public void A_killed_process_loses_nothing_that_was_saved()
    {
        // Runs this same program with explicit tests only, narrowed down to the one method. With
        // nameof the filter follows a renaming.
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "only", "-method", $"*.{nameof(Saves_and_is_killed)}"])
        {
            Environment = { [FolderVariable] = folder },
        };
        // The file is opened only after the child has ended, so its last step is there to be read.
        using (var player = new StartedProgram(start))
            player.WaitForEnd();
        Preferences.UseFolder(folder);

        // The child counts from 0 to 2999 and saves after each step. Both keys of the last step
        // must be there, but not the one set after the last Save.
        Assert.Equal(2999, Preferences.GetInt("step"));
        Assert.Equal("stars of 2999", Preferences.GetText("record 2999"));
        Assert.False(Preferences.Has("unsaved"));
    }

    [Fact(Explicit = true)] // run by the test above, as a process of its own
    public void Saves_and_is_killed()
    {
        Preferences.UseFolder(folder);
        for (var step = 0; step < 3000; step++)
        {
            Preferences.Set("step", step);
            Preferences.Set($"record {step}", $"stars of {step}");
            Preferences.Save();
        }
        Preferences.Set("unsaved", 1);
        // Ends the process at once, so Dispose never runs here. It would delete the folder that
        // the waiting test is about to read.
        Process.GetCurrentProcess().Kill();
    }

    public override void Dispose()
    {
        base.Dispose(); // closes the file
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Stands for a regular end and a new start. Tests that want to lose unsaved values call
    /// UseFolder alone.
    /// </summary>
    void Restart()
    {
        Preferences.Save();
        Preferences.UseFolder(folder);
    }
}
