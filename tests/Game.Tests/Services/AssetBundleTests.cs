/*
 * Checks how asset bundles, which are zip files, are chosen, downloaded and loaded, with a local
 * folder or a scripted object as the cloud. The constructor lays down the shipped bundle and the
 * static state that the helper works on. Publish then uploads an edition and overwrites the
 * catalogue, Update runs the start-up that fetches a newer edition, and Note tells by its text
 * which bundle is in use. Real files are handled on other threads, so those results are fetched
 * with Await, while Finish alone serves for the scripted cloud.
 */
using System.IO.Compression;
using Cellora.Analytics;
using Cellora.Services;
using static Cellora.Services.AssetBundleHelper;

namespace Cellora.Game.Tests;

/// <summary>The game is version 1.2.3, and has shipped with edition 2 of "ui/icons".</summary>
public sealed class AssetBundleTests : PlatformTest
{
    const string Icons = "ui/icons";
    const string Shipped = """{"versionDict": {"ui/icons": [{"version": 2, "minAppVersion": "1.0"}]}}""";

    readonly ResourceFolder resources =
        new(("AssetBundle/Android/version.json", Shipped), ("r7nplatform.configuration.json", "{}"));
    readonly ScriptedCloud scripted = new();

    public AssetBundleTests()
    {
        ApplicationUtil.PretendedSystem = "Android";
        WholeFile.Write(GetLocalPath("Android", Icons), Bundle("shipped"));
        (Storage, Database) = (new FirebaseStorage(), new FirebaseDatabase());
        ICloudService.Current = new FolderCloud(CloudFolder);
        Directory.CreateDirectory(CloudFolder);
    }

    static string CloudFolder => Path.Combine(Device.DataFolder, "cloud");

    /// <summary>
    /// Unloads the bundle after each read, so that the next read opens the file that is current
    /// then.
    /// </summary>
    static string? Note => LoadAsset<string>(Icons, "note.txt", autoUnload: true);

    [Theory]
    [InlineData("2:1.0 5:1.0:test 4:1.0", false, 4)]
    [InlineData("2:1.0 5:1.0:test 4:1.0", true, 5)]
    [InlineData("9:1.0:test 3:1.2.3", false, 3)]
    [InlineData("9:1.10 3:1.2", true, 3)]
    [InlineData("9:1.2.3.0", true, 0)]
    public void The_highest_edition_that_this_game_may_use_is_chosen(string editions, bool isTester, int chosen)
    {
        var list = editions.Split(' ').Select(edition => edition.Split(':'))
            .Select(parts => new { version = parts[0], minAppVersion = parts[1], isTestVersion = parts.Length > 2 });
        var catalog = Json.Convert<AssetBundleVersionCatalog>(new { versionDict = new { a = list } })!;
        Assert.Equal(chosen, catalog.GetHighestAvailableVersion("a", isTester));
    }

    [Fact]
    public void A_published_edition_is_downloaded_once_and_used_until_the_cache_is_removed()
    {
        (ICloudService.Current, PlatformContext.ConfigurationTable.cloud_folder) = (null, CloudFolder);
        new ServicesSetup().AfterFirstScene();
        // Edition 2 is what the game has shipped with, so it isn't fetched, although it lies in
        // the cloud.
        Publish(2, Bundle("same"));
        Assert.Empty(Update());
        Assert.Equal("shipped", Note);

        Publish(4, Bundle("newer"));
        Assert.Equal([Icons], Update());
        Assert.Equal(("newer", 4), (Await(LoadAssetAsync<string>(Icons, "note.txt", false)), GetAssetBundleVersion(Icons)));
        Assert.Empty(Update());

        RemoveCache();
        Assert.Equal(("shipped", 2), (Note, GetAssetBundleVersion(Icons)));
        Assert.False(File.Exists(GetCachePath(Icons)));
    }

    /// <summary>
    /// The rows are no JSON, an unreadable game version, an edition that was never uploaded, a
    /// bundle cut short, a type name that must not be followed, and a bundle name that leads out of
    /// the folder. The catalogue writes | for the / in a bundle's name.
    /// </summary>
    [Theory]
    [InlineData("<html>", "Json Deserialize Error!!")]
    [InlineData("""{"versionDict": {"ui|icons": [{"version": 5, "minAppVersion": "soon"}]}}""", "must read like 1.4.2")]
    [InlineData("""{"versionDict": {"ui|icons": [{"version": 6, "minAppVersion": "1.0"}]}}""", "There is no object")]
    [InlineData("""{"versionDict": {"ui|icons": [null, {"version": 5, "minAppVersion": "1.0"}]}}""", "is no bundle")]
    [InlineData("""{"$type": "System.IO.FileInfo", "versionDict": null}""", null)]
    [InlineData("""{"versionDict": {"..|x": [{"version": 5, "minAppVersion": "1.0"}], "ui|icons": null}}""", null)]
    public void A_broken_catalogue_or_bundle_changes_nothing(string catalog, string? error)
    {
        Publish(3, Bundle("cached"));
        Update();
        // A zip file keeps its directory at the end, so without its last 30 bytes it can't be
        // opened.
        Publish(5, Bundle("cut off")[..^30]);
        // Has to come after Publish, which writes a sound catalogue to the same place.
        File.WriteAllText(Path.Combine(CloudFolder, "storage_metadata/version_data/Android.json"), catalog);
        Assert.Empty(Update());
        Assert.Equal(("cached", 3), (Note, GetAssetBundleVersion(Icons)));
        if (error != null)
            ExpectError(error);
    }

    [Fact]
    public void Without_a_cloud_the_shipped_bundles_are_there_at_once()
    {
        ICloudService.Current = null;
        Assert.Throws<InvalidOperationException>(() => Note);
        Assert.True(InitializeAsync(Storage, false, null, 5).IsCompletedSuccessfully);
        Assert.Equal("shipped", Note);
    }

    [Theory]
    [InlineData(false, 3, "FirebaseStorage init timeout!!")]
    [InlineData(true, 2, "Get version data timeout!!")]
    public void A_silent_cloud_is_given_up_in_time(bool hasStorage, float seconds, string error)
    {
        FirebaseInitializer.FinishCheck(false);
        (ICloudService.Current, scripted.HasStorage) = (scripted, hasStorage);
        Assert.Empty(Finish(InitializeAsync(Storage, false, null, 2.5f)));
        // The lower bound shows that the cloud got its time, the upper one that the wait ended.
        Assert.InRange(Clock.Time, seconds - 0.01f, seconds + 0.2f);
        Assert.Equal("shipped", Note);
        ExpectError(error);
    }

    [Fact]
    public void A_download_lives_while_bytes_come_and_a_dead_one_leaves_the_old_file()
    {
        ICloudService.Current = scripted;
        Finish(Storage.InitializeAsync(default));
        WholeFile.Write(GetCachePath(Icons), "old"u8);
        var download = Storage.DownloadFileAsync("any", GetCachePath(Icons), 1, null);
        // Three waits of 0.8 make 2.4, more than the limit of 1, yet the download lives: each
        // progress starts the limit anew. Then the bytes stop and it is given up.
        for (var bytes = 1; bytes <= 3; bytes++)
        {
            Pass(0.8f);
            scripted.Progress(bytes, 9);
        }
        Assert.False(download.IsCompleted);
        Assert.False(Finish(download));
        Assert.Equal("old", File.ReadAllText(GetCachePath(Icons)));
        ExpectError("Operation Canceled!!");
    }

    [Fact]
    public void A_tool_writes_also_after_a_refused_sign_in()
    {
        ICloudService.Current = scripted;
        Assert.True(Finish(Database.SetValueAsyncEditorOnly("key", 1)));
        Assert.Equal(["storage_metadata/key"], scripted.Written);
        ExpectError("No strangers");
    }

    [Fact]
    public void A_thing_comes_only_as_what_it_is_and_a_missing_bundle_is_tried_once()
    {
        InitializeOffline();
        Assert.Equal(30, LoadAsset<SpriteImage>(Icons, "star.svg", false)!.Size.X);
        Assert.Null(LoadAsset<SpriteImage>(Icons, "note.txt", true));
        // The first load left the bundle open; the second, with auto-unload, closes it even though
        // it found nothing of the type asked for.
        Assert.Empty(AssetBundles);
        ExpectError("loaded asset is null!!");

        for (var attempt = 0; attempt < 2; attempt++)
            Assert.Throws<InvalidOperationException>(() => Await(LoadAssetAsync<string>("other", "note.txt", true)));
        // Both attempts fail, but the file is tried only for the first.
        Assert.Single(Console, line => line.Text.Contains("from file async", StringComparison.Ordinal));
        ExpectError("return null!!");
    }

    [Theory]
    [InlineData("../preferences")]
    [InlineData("/etc/x")]
    [InlineData("a\\..\\..\\x")]
    [InlineData("C:x")]
    public void No_name_leads_out_of_the_cache(string name) => Assert.Throws<ArgumentException>(() => GetCachePath(name));

    public override void Dispose()
    {
        base.Dispose();
        resources.Dispose();
    }

    static byte[] Bundle(string note)
    {
        using var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so the block must end before the
        // bytes are taken.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, text) in new[] { ("note.txt", note), ("star.svg", """<svg viewBox="0 0 30 20"/>""") })
            {
                // Closed at the end of each round, because an archive being created allows one
                // open entry at a time.
                using var entry = new StreamWriter(archive.CreateEntry(name).Open());
                entry.Write(text);
            }
        return bytes.ToArray();
    }

    void Publish(int version, byte[] bundle)
    {
        var file = Path.Combine(Device.DataFolder, "built");
        File.WriteAllBytes(file, bundle);
        Await(Storage.InitializeAsync(default));
        var upload = Storage.UploadFile(GetRemotePath(Icons, "Android", version), file, "application/zip");
        WaitInRealTime(() => upload.IsCompleted);
        // Replaces the catalogue, so just the last published edition is offered; 1.2 is below the
        // game's 1.2.3.
        var catalog = new AssetBundleVersionCatalog { versionDict = new() { ["ui|icons"] = [new(version, "1.2")] } };
        Assert.True(Await(Database.SetValueAsyncEditorOnly("version_data/Android", catalog)));
    }

    List<string> Update()
    {
        FirebaseInitializer.FinishCheck(false);
        return Await(InitializeAsync(Storage, isTest: true, null, 5));
    }

    /// <summary>Files are read and written on other threads.</summary>
    T Await<T>(Task<T> task)
    {
        WaitInRealTime(() => task.IsCompleted);
        return Finish(task);
    }
}
