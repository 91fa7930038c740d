/*
 * Damages, locks, replaces or blocks the database file of Preferences, and checks which values
 * survive and how often the player is told. Most tests begin with Fill, which saves the numbers 0
 * to 1999 and lets go of the file, and reopen it with UseFolder after the harm is done. FillDisk
 * and EmptyDisk play a full disk with a trigger inside the database. AlertsShown closes the alerts
 * it counts, so a second call counts only new ones. App.Step moves the time on which repeated
 * saves and alerts depend.
 */
using Microsoft.Data.Sqlite;

namespace Cellora.Engine.Tests;

// Files that are damaged or locked, and disks that take nothing.
partial class PreferencesTests
{
    [Theory]
    [InlineData("no database")]
    [InlineData("overwritten")]
    [InlineData("page in the wrong place")]
    [InlineData("another table")]
    [InlineData("cut to nothing")]
    public void A_damaged_file_is_kept_and_a_fresh_one_takes_its_place(string damage)
    {
        Fill();
        Damage(damage);
        // Read before Preferences sees the file again, to prove that the copy set aside has the
        // very same bytes.
        var damaged = File.ReadAllBytes(FilePath);
        Preferences.UseFolder(folder);

        // Fill saved 1 here, so 0 shows that a fresh table is in use.
        Assert.Equal(0, Preferences.GetInt("number 1"));
        Assert.Contains("preferences.db.damaged-", Assert.Single(errors), StringComparison.Ordinal);
        // The journal may have been set aside as well, under a name that ends in "-wal".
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
        // The fixed seed gives the same rubbish in each run, so the least counts can be relied on.
        // A length of 0 changes nothing here and has the next line cut the file at that place:
        // 20,480 leaves five pages of 4096 bytes.
        new Random(1).NextBytes(bytes.AsSpan(at, length));
        File.WriteAllBytes(FilePath, length > 0 ? bytes : bytes[..at]);
        Preferences.UseFolder(folder);
        Preferences.Has(""); // the first look reads the file
        Assert.Equal(1, AlertsShown());
        // Opening again must find the rescued rows on disk already, and raise no second alert.
        Preferences.UseFolder(folder); // without a save

        var found = Enumerable.Range(0, 2000).Where(static i => Preferences.Has($"number {i}")).ToList();
        Assert.InRange(found.Count, least, 2000);
        // A row may be missing, but one that is there must have its right value.
        Assert.All(found, static i => Assert.Equal(i, Preferences.GetInt($"number {i}")));
        Assert.NotEmpty(Directory.GetFiles(folder, "*.damaged-*"));
        Assert.Equal(0, AlertsShown());
    }

    [Fact]
    public void A_salvage_reads_what_the_database_would_with_the_saves_that_are_still_in_its_journal()
    {
        var (random, written) = (new Random(2), new Dictionary<string, object>());
        // Integers of several sizes, a float without a value, text outside ASCII, and strings of
        // which the longest doesn't fit into one page of 4096 bytes.
        object[] values =
            [0, 1, -2, 300, -70_000, int.MinValue, 0.1f, float.NaN, "", "é 한국어", new string('x', 1500), new string('y', 9000)];
        // Stays open while the salvage reads, so the latest saves can still be in the journal.
        using var table = new PreferenceTable(FilePath);
        for (var save = 0; save < 3000; save++)
        {
            // Only 300 keys for 3000 saves, so rows are overwritten, removed and written again
            // many times.
            var key = $"key {random.Next(300)}";
            written[key] = values[random.Next(values.Length)];
            // One save in four removes its key, and from 2501 on all of them do, so the table
            // shrinks and old remains lie in its pages.
            if (save > 2500 || random.Next(4) == 0)
                written.Remove(key);
            // The key that changed is named apart from the values; if it is missing among them,
            // its row has to go.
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
        // SQLite needs a file of this name beside a database with a write-ahead journal. A
        // directory in its place keeps it from opening the database in the usual way.
        var obstacle = Directory.CreateDirectory(FilePath + "-shm");
        Preferences.UseFolder(folder);
        Assert.Equal(1999, Preferences.GetInt("number 1999"));
        Preferences.Set("number 1", 100);
        Preferences.Save();
        Assert.Equal(1, AlertsShown());

        obstacle.Delete();
        // No further Save is called: the waiting value has to be written by itself as time passes.
        App.Step(6);
        Preferences.UseFolder(folder);
        Assert.Equal((100, 1999), (Preferences.GetInt("number 1"), Preferences.GetInt("number 1999")));
    }

    [Fact]
    public void A_file_that_could_not_be_read_gets_no_beginners_values_once_it_can()
    {
        Fill();
        var aside = Path.Combine(folder, "aside");
        File.Move(FilePath, aside);
        Directory.CreateDirectory(FilePath); // nobody can read that
        Preferences.UseFolder(folder);
        // This 0 stands for the values a game sets when it finds none. It must not overwrite the
        // real 1, which was merely out of reach.
        Preferences.Set("number 1", 0);
        Assert.Equal(1, AlertsShown());

        Directory.Delete(FilePath);
        // The true file is back before Restart, so whatever the session still wanted to write
        // could now reach it.
        File.Move(aside, FilePath);
        Restart();
        Assert.Equal(1, Preferences.GetInt("number 1"));
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(3600, 2)]
    public void A_disk_that_fills_again_is_told_again_after_an_hour_and_loses_nothing(float pause, int alerts)
    {
        Fill();
        Preferences.UseFolder(folder);
        var told = 0;
        // Twice the disk fills, a save fails and room returns. The pause between them decides
        // whether the second failure is told: after 60 seconds it isn't, after 3600 it is.
        for (var time = 0; time < 2; time++)
        {
            FillDisk();
            Preferences.Set($"late {time}", 1);
            Preferences.Save();
            told += AlertsShown();
            EmptyDisk();
            App.Step(pause);
        }
        Assert.Equal(alerts, told);
        Preferences.UseFolder(folder);
        // Staying quiet must not mean losing: both values are on disk.
        Assert.True(Preferences.Has("late 0") && Preferences.Has("late 1"));
    }

    [Fact]
    public void A_disk_that_stays_full_is_told_an_hour_after_each_answer_and_only_while_something_is_unsaved()
    {
        Fill();
        Preferences.UseFolder(folder);
        FillDisk();
        Preferences.Set("late", 1);
        Preferences.Save();
        App.Step(0.02f);
        // The alert is already open and nobody answers it, so ten hours add no second one. Once
        // AlertsShown has closed it, the next night brings exactly one more.
        Night();
        Assert.Equal(1, AlertsShown());
        Night();
        Assert.Equal(1, AlertsShown());
        Assert.Single(errors);

        EmptyDisk();
        // With room again the value gets saved, and there is nothing left to tell.
        Night();
        Assert.Equal(0, AlertsShown());

        static void Night()
        {
            // Ten hours in steps of one minute, so that whatever is due within an hour gets its
            // turn.
            for (var second = 0; second < 36_000; second += 60)
                App.Step(60);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_closes_the_game_on_a_full_disk_is_asked_once(bool getsRoom)
    {
        Fill();
        Preferences.UseFolder(folder);
        // The test asks whether the app still runs, so it needs one that was started.
        App.Start(new Empty());
        FillDisk();
        Preferences.Set("late", 1);
        Preferences.Save();
        // Answers the alert of the failed save, so that the next count holds only the question
        // about closing.
        Assert.Equal(1, AlertsShown());
        App.Close();
        // Closing twice must not put up a second question.
        App.Close();
        App.Step(3600); // the question stands there overnight
        App.Step(60);
        // AlertsShown is evaluated first and answers the question with the back key; IsRunning
        // then shows what that answer did.
        Assert.Equal((1, true), (AlertsShown(), App.IsRunning)); // the back key plays on

        if (getsRoom)
            EmptyDisk();
        App.Close();
        // With room the value is saved and the game ends. Without it the question returns and the
        // game runs on.
        Assert.Equal(!getsRoom, App.IsRunning);
        Assert.Equal(!getsRoom, Alerts.IsOpen);
    }

    /// <param name="answers">The player plays on before the disk has room again.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_asks_whether_to_lose_progress_closes_once_all_is_saved_unless_the_player_stays(bool answers)
    {
        Fill();
        Preferences.UseFolder(folder);
        App.Start(new Empty());
        FillDisk();
        Preferences.Set("late", 1);
        // Nothing was saved before, so closing itself meets the full disk and opens the question.
        App.Close();
        App.Step(6);
        Assert.True(App.IsRunning && Alerts.IsOpen);
        // The back key withdraws the wish to close. After that the save must still succeed, but
        // the game stays open; without an answer it closes as soon as nothing is unsaved.
        if (answers)
            Assert.Equal(1, AlertsShown());

        EmptyDisk();
        App.Step(6);
        Assert.Equal((false, answers), (Preferences.HasUnsaved, App.IsRunning));
    }

    [Fact]
    public void A_file_that_breaks_while_the_game_runs_is_written_anew()
    {
        Fill();
        Preferences.UseFolder(folder);
        Preferences.Set("number 1", 100);
        // The game has the file open at this moment, unlike in the tests that damage it between
        // two sessions.
        Damage("no database");
        Preferences.Save();
        Restart();

        Assert.Equal(100, Preferences.GetInt("number 1"));
        // Not only the changed value is written but also those that had been read before, as the
        // file no longer has them.
        Assert.Equal(1999, Preferences.GetInt("number 1999"));
    }

    [Fact]
    public void An_empty_file_that_is_alone_comes_from_a_first_start_that_was_killed()
    {
        // Nothing else lies in the folder, so there was nothing to lose and no error is due.
        // Beside other data the same empty file counts as damaged.
        File.WriteAllBytes(FilePath, []);
        Preferences.UseFolder(folder);

        Assert.False(Preferences.Has("number 1"));
        Assert.Empty(errors);
    }

    [Fact]
    public void A_first_start_that_could_write_nothing_leaves_no_file_that_looks_damaged()
    {
        // With something else in the folder, an empty database left behind by the failed start
        // would be taken for a damaged one at the next opening.
        Directory.CreateDirectory(Path.Combine(folder, "server")); // something else found room
        // SQLite wants to create its rollback journal under this name, so a directory there makes
        // the first write fail.
        var obstacle = Directory.CreateDirectory(FilePath + "-journal");
        Preferences.UseFolder(folder);
        Preferences.Set("number 1", 1);
        Preferences.Save();
        Assert.Contains("cannot be saved", Assert.Single(errors), StringComparison.Ordinal);

        obstacle.Delete();
        Preferences.UseFolder(folder); // without another save
        Assert.False(Preferences.Has("number 1"));
        // Still the one error from before: the second opening found nothing to complain about.
        Assert.Single(errors);
    }

    [Fact]
    public void A_journal_whose_file_was_cut_to_nothing_stays_until_its_saves_are_carried_over()
    {
        Preferences.UseFolder(folder);
        Preferences.Set("number 1", 1);
        Preferences.Save();
        // Copied while the file is open, since closing a database moves its journal into the main
        // file and removes it.
        var journal = File.ReadAllBytes(FilePath + "-wal");
        Preferences.UseMemory();
        Damage("cut to nothing");
        File.WriteAllBytes(FilePath + "-wal", journal);
        // Blocks the name under which the replacement is written, so the rescued value can be read
        // but not saved.
        var obstacle = Directory.CreateDirectory(FilePath + ".new");
        Preferences.UseFolder(folder);
        Assert.Equal(1, Preferences.GetInt("number 1"));
        Assert.False(Preferences.SaveForGood());

        // Opened once more while the obstacle is still there. The value can come only from the
        // journal, which must have outlived the failed attempt.
        Preferences.UseFolder(folder);
        obstacle.Delete();
        Assert.Equal(1, Preferences.GetInt("number 1"));
    }

    [Fact]
    public void A_locked_file_is_left_alone()
    {
        Fill();
        using (var other = new SqliteConnection($"Data Source={FilePath};Pooling=False"))
        {
            other.Open();
            var command = other.CreateCommand();
            // With a write-ahead journal an exclusive transaction still lets others read; the
            // exclusive locking mode shuts them out too. Nothing is committed, so the rows are
            // back when the connection closes.
            command.CommandText = "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE; DELETE FROM preferences WHERE key = ''";
            command.ExecuteNonQuery();
            Preferences.UseFolder(folder);

            Assert.False(Preferences.Has("number 1"));
            Assert.Contains("locks", Assert.Single(errors), StringComparison.Ordinal);
            Assert.Equal(1, AlertsShown());
        }
        // Once the lock is gone the old values return, which shows that the file was not set aside
        // or replaced.
        Restart();

        Assert.Equal(1, Preferences.GetInt("number 1"));
    }

    /// <summary>As a cloud drive does. If the same lies there, only the file's number is new, as on some network drives.</summary>
    [Theory]
    [InlineData(200, true)]
    [InlineData(2, false)]
    public void A_file_that_is_replaced_while_the_game_runs_is_told_once_and_keeps_no_purchase(int saved, bool isLost)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There nobody can replace an open file.");
        Fill();
        var other = Path.Combine(folder, "other");
        File.Copy(FilePath, other);
        Preferences.UseFolder(folder);
        // The value it already has, so the game's file and the copy still say the same.
        Preferences.Set("number 1", 1);
        Preferences.Save();
        // Puts another file under the same name while the game still has the former one open.
        File.Move(other, FilePath, overwrite: true);

        for (var time = 0; time < 2; time++)
        {
            // The replacement has 2 here. Saving 200 would differ from it and must be reported as
            // not saved; saving 2 loses nothing.
            Preferences.Set("number 2", saved);
            Assert.Equal(!isLost, Preferences.SaveForGood());
            // An hour would be enough for a full disk to be told again, but this alert comes only
            // once.
            App.Step(3600);
        }
        Assert.Equal(isLost ? 1 : 0, AlertsShown());

        // A copy of the files as they are now, as they would remain if the game were killed here.
        var killed = Directory.CreateDirectory(Path.Combine(folder, "killed")).FullName;
        foreach (var file in Directory.GetFiles(folder, "preferences.db*"))
            File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));
        Preferences.Close();
        // Set after closing. It reaches the folder only if the replaced file had the same content;
        // otherwise the 3 from Fill stays.
        Preferences.Set("number 3", 300);
        Preferences.Save();

        foreach (var (place, third) in new[] { (killed, 3), (folder, isLost ? 3 : 300) })
        {
            Preferences.UseFolder(place);
            // In both places number 2 is 2, so the 200 that was refused has not slipped in.
            Assert.Equal((2, third), (Preferences.GetInt("number 2"), Preferences.GetInt("number 3"))); // and no mixture
        }
    }

    [Fact]
    public void A_folder_that_cannot_be_written_costs_only_the_memory()
    {
        File.WriteAllText(Path.Combine(folder, "file"), "");
        // A file stands where the folder should be, so nothing can be created in it. The value is
        // still kept for this session.
        Preferences.UseFolder(Path.Combine(folder, "file"));
        Preferences.Set("number", 3);
        Preferences.Save();

        Assert.Equal(3, Preferences.GetInt("number"));
        Assert.Single(errors);
    }

    sealed class Empty : Setup
    {
        public override string Name => "Test";

        public override void OpenFirstScene() { }
    }

    void Fill()
    {
        Preferences.UseFolder(folder);
        for (var i = 0; i < 2000; i++)
            Preferences.Set($"number {i}", i);
        Preferences.Save();
        GC.Collect(); // closing the file must not depend on what the collector has got to
        // Lets go of the file, so that a test can change it before the next UseFolder.
        Preferences.UseMemory();
    }

    void Damage(string how)
    {
        // Writes into the existing file instead of replacing it, so a connection that has it open
        // meets the damage.
        using var file = new FileStream(FilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite); // the game may have it open
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        switch (how)
        {
            case "no database": bytes = [.. Enumerable.Repeat((byte)'x', 5000)]; break;
            // Keeps the first page and clears all others.
            case "overwritten": bytes.AsSpan(4096).Clear(); break;
            // Puts the fifth page over the third. It is sound in itself and only in the wrong
            // place.
            case "page in the wrong place": bytes.AsSpan(4 * 4096, 4096).CopyTo(bytes.AsSpan(2 * 4096)); break;
            // A sound database whose table has the right name but other columns.
            case "another table": bytes = OtherTable(); break;
            case "cut to nothing":
                bytes = [];
                // Something else in the folder, without which an empty file would pass for a first
                // start.
                Directory.CreateDirectory(Path.Combine(folder, "other data"));
                break;
        }
        // Cutting the file to nothing also takes the position back to the start, so the new bytes
        // begin there.
        file.SetLength(0);
        file.Write(bytes);
    }

    /// <summary>
    /// The trigger is stored in the file and lets inserts into the table fail until EmptyDisk drops
    /// it. Reading goes on as usual.
    /// </summary>
    void FillDisk() =>
        Execute(FilePath, "CREATE TRIGGER no_room BEFORE INSERT ON preferences BEGIN SELECT RAISE(FAIL, 'full'); END");

    void EmptyDisk() => Execute(FilePath, "DROP TRIGGER no_room");

    byte[] OtherTable()
    {
        var path = Path.Combine(folder, "other");
        Execute(path, "PRAGMA journal_mode = WAL; CREATE TABLE preferences (name TEXT)");
        // The connection is closed by now, so SQLite has moved the journal into the main file and
        // these bytes are complete.
        return File.ReadAllBytes(path);
    }

    static void Execute(string path, string text)
    {
        // Without pooling the file is really closed on return and doesn't stay open behind the
        // test.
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
        // The first step lets an alert that is due open. After that each round presses the back
        // key and needs a step for it to take effect, after which the next alert may stand open.
        for (App.Step(0.02f); Alerts.IsOpen; count++)
        {
            Input.KeyDown(Key.Escape);
            Input.KeyUp(Key.Escape);
            App.Step(0.02f);
        }
        return count;
    }
}
