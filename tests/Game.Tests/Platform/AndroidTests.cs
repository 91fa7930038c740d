/*
 * Checks NativeInterface and its helpers against ScriptedAndroid, which stands in for the phone
 * and its plugin. The constructor puts it in place before each test. A test asks something through
 * NativeInterface, reads in phone.Calls what reached the phone, and then plays the player's part
 * through phone.Listener. The callbacks put what they hear into answers, so that list shows both
 * the values and the order of arrival.
 */
using Cellora.Flow;
using SkiaSharp;

namespace Cellora.Game.Tests;

public sealed class AndroidTests : GameTest
{
    const string Zeros = "00000000-0000-0000-0000-000000000000";
    const string Storage = "android.permission.WRITE_EXTERNAL_STORAGE";

    readonly ScriptedAndroid phone;
    /// <summary>
    /// Holds object so that answers of different types can be compared in one sequence; null is an
    /// answer too, namely that of a cancelled album.
    /// </summary>
    readonly List<object?> answers = [];

    public AndroidTests() => phone = ScriptedAndroid.Use();

    [Fact]
    public void The_device_answers_what_the_game_asks()
    {
        Assert.Equal(("US", 77, 34, 300f, 400f, 4096f, 1500f), (
            NativeInterface.GetCurrentLocaleID(), NativeInterface.GetBundleVersionCode(), NativeInterface.GetAndroidAPILevel(),
            NativeInterface.GetUsedMemoryByMegabytes(), NativeInterface.GetRSSMemoryByMegabytes(),
            NativeInterface.GetTotalMemoryByMegabytes(), NativeInterface.GetAvailableMemoryByMegabytes()));
        Assert.Equal((new(1080, 1800), new(1080, 1920), 440f, "Java NotFound", true), (
            NativeInterface.GetContentSize(), NativeInterface.GetDeviceSize(), NativeInterface.ScreenDPI,
            NativeInterface.GetWebViewVersion(), NativeInterface.HasCamera()));

        Assert.True(new WindowRotation().IsRotationLock);
        // Neither an empty country nor a region given as a number is usable, so both end in "en".
        foreach (var none in (string[])["", "419"])
        {
            phone.Country = none;
            NativeInterface.Use(null);
            Assert.Equal("en", NativeInterface.GetCurrentLocaleID());
        }
    }

    /// <summary>
    /// What counts is the diagonal in inches. 1080 by 1920 at 440 dpi gives about 5.0 and 1600 by
    /// 2560 at 320 dpi about 9.4. 360 by 480 at 100 dpi is 3.6 by 4.8 and thus exactly 6, which
    /// already counts as a tablet. A phone that reports only zeros is none.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 440, false)]
    [InlineData(1600, 2560, 320, true)]
    [InlineData(360, 480, 100, true)]
    [InlineData(0, 0, 0, false)]
    public void A_tablet_measures_six_inches_across(int width, int height, float dpi, bool isTablet)
    {
        phone.DisplayMetrics = new(width, height, dpi, dpi);
        Assert.Equal(isTablet, NativeInterface.IsTablet());
    }

    /// <summary>
    /// A stored id comes first unless it is the word "empty" or all zeros. Next comes the
    /// advertising id of the store, again unless it is missing or all zeros. Without a known store,
    /// or when nothing usable is left, a random id with the ending _GUID is made.
    /// </summary>
    [Theory]
    [InlineData(StoreType.GoogleStore, "ad-id", null, "ad-id")]
    [InlineData(StoreType.GoogleStore, "ad-id", "stored", "stored")]
    [InlineData(StoreType.GoogleStore, "ad-id", "empty", "ad-id")]
    [InlineData(StoreType.GoogleStore, "ad-id", Zeros, "ad-id")]
    [InlineData(StoreType.AmazonStore, "ad-id", null, "amazon advertising_id")]
    [InlineData(StoreType.GoogleStore, Zeros, null, "_GUID")]
    [InlineData(StoreType.GoogleStore, null, null, "_GUID")]
    [InlineData(StoreType.None, "ad-id", null, "_GUID")]
    internal void The_first_usable_id_names_the_installation_for_good(
        StoreType store, string? advertisingId, string? stored, string id)
    {
        (PlatformContext.ConfigurationTable.storeType, phone.AdvertisingId) = (store, advertisingId);
        if (stored != null)
            Preferences.Set("DeviceUniqueId", stored);
        // This call also chooses the id and stores it as DeviceUniqueId. The advertising id may
        // therefore change on the next line without any effect on what is kept.
        var vendor = NativeInterface.VendorIdentifier();
        phone.AdvertisingId = "another";

        var kept = Preferences.GetText("DeviceUniqueId");
        Assert.EndsWith(id, kept, StringComparison.Ordinal);
        // 41 is a GUID of 36 characters, dashes included, plus the five of _GUID.
        Assert.Equal(id == "_GUID" ? 41 : id.Length, kept.Length);
        Assert.Matches("^[0-9a-f]{32}$", vendor);
        Assert.Equal((vendor, kept), (NativeInterface.VendorIdentifier(), NativeInterface.StaticAdvertiserIdentifier()));
    }

    [Fact]
    public void Advertisers_get_a_random_text_where_the_player_hides()
    {
        Assert.Equal(phone.AdvertisingId, NativeInterface.AdvertiserIdentifier());
        // Without an activity the phone cannot be asked, so the text of Profile is returned and a
        // warning logged.
        phone.CurrentActivity = null;
        Assert.Equal(Profile.UUID, NativeInterface.AdvertiserIdentifier());
        Assert.Contains("AndroidExt.AdvertiserIdentifier fail : currentActivity is null", Warnings);
    }

    [Fact]
    public void A_plugin_that_failed_is_made_again()
    {
        ExpectError("no such class");
        phone.Failure = new TypeLoadException("no such class");
        Assert.Equal(R7NConstants.Fail, NativeInterface.GetBundleVersionCode());
        // The alert cannot be shown, yet its callback is called at once with false, so that no
        // caller waits forever.
        NativeInterface.ShowAlert("Hello", "World", "OK", Answer);
        Assert.Equal([false], answers);

        // Nothing is reset apart from the failure itself. The next call has to build the plugin
        // again instead of remembering that it was broken.
        phone.Failure = null;
        Assert.Equal(77, NativeInterface.GetBundleVersionCode());
        NativeInterface.ShowAlert("Hello", "World", "OK", Answer);
        phone.Listener.alertButtonClicked("OK");
        Assert.Equal([false, true], answers);
    }

    /// <summary>
    /// The Google store is opened by a call to the plugin, the Amazon store by an address given to
    /// the device, and without a store neither happens.
    /// </summary>
    [Theory]
    [InlineData(StoreType.GoogleStore, "OpenStore other", "")]
    [InlineData(StoreType.AmazonStore, null, "amzn://apps/android?p=other")]
    [InlineData(StoreType.None, null, "")]
    internal void Each_store_has_its_own_way_to_a_page(StoreType store, string? call, string address)
    {
        PlatformContext.ConfigurationTable.storeType = store;
        NativeInterface.OpenStore("other");
        Assert.Equal((call, address), (phone.Calls.LastOrDefault(), Device.OpenedAddress));
    }

    [Fact]
    public void Web_pages_open_outside_and_the_games_own_inside()
    {
        // Only an address registered here is handled by the game; the market address goes to the
        // plugin. The single entry in Calls shows that the game's own page was not passed on to
        // the phone as well.
        OwnPages.Add("cellora:terms", static () => new Canvas());
        NativeInterface.OpenURL("market://details?id=other");
        NativeInterface.OpenURL("cellora:terms");
        Assert.Equal(("OpenURL market://details?id=other", "cellora:terms"), (Assert.Single(phone.Calls), Device.OpenedAddress));
    }

    [Fact]
    public void One_alert_is_open_at_a_time_and_the_next_may_come_from_its_answer()
    {
        // The callback opens the next alert while its own answer is still being delivered. This
        // works only if the place of the open alert is cleared before the callback is called.
        NativeInterface.SystemAlert("Leave?", "Your team will miss you.", "Yes", "No", isYes =>
        {
            Answer(isYes);
            NativeInterface.ShowAlertWithLinks("Notice", "Our Terms", "OK", ["Terms"], ["https://example.com"], Answer);
        });
        // A second alert does not replace the open one: it is answered with false at once and
        // never reaches the phone, as the two calls at the end show.
        NativeInterface.ShowAlert("Sale", "Today only", "OK", Answer);
        Assert.Equal([false], answers);
        Assert.Contains("alertCallBack is not null!! 2nd call is ignored..", Warnings);

        phone.Listener.alertButtonClicked("Yes");
        phone.Listener.alertButtonCanceled();
        // No alert is open any more, so this click must not produce a fourth answer.
        phone.Listener.alertButtonClicked("OK");
        Assert.Equal([false, true, false], answers);
        Assert.Equal(
            ["showAlert Leave?|Your team will miss you.|Yes|No", "showAlertWithLinks Notice|Our Terms|Terms|https://example.com|OK"],
            phone.Calls);
    }

    [Fact]
    public void An_answer_from_another_thread_reaches_the_game_in_its_next_frame()
    {
        var isOnMainThread = false;
        NativeInterface.ShowAlert("Leave?", "Now?", "Yes", "No", isYes =>
        {
            isOnMainThread = Frames.OnMainThread;
            Answer(isYes);
        });
        OnOtherThread(() => Press("No"));
        Assert.Empty(answers);
        // The answer of the first alert is still waiting for its frame, but its place is already
        // free, so this alert is shown and not refused.
        NativeInterface.ShowAlert("Sale", "Today only", "OK", static _ => { });
        Assert.StartsWith("showAlert Sale", phone.Calls[^1], StringComparison.Ordinal);
        // Only a frame hands the answer over, which keeps game code on the main thread even though
        // the click came from another one.
        Step();
        Assert.Equal([false], answers);
        Assert.True(isOnMainThread);
    }

    [Fact]
    public void Questions_of_different_kinds_keep_their_answers_apart()
    {
        NativeInterface.ShowAlert("Hello", "World", "OK", Answer);
        NativeInterface.ShowAlertWithNumberInput("Age", "How old are you?", "OK", Answer);
        NativeInterface.ShowDateOfBirthPicker("Birthday", "When were you born?", "OK", Answer);
        NativeInterface.SelectAlbum(64, 64, "me.png", Answer);
        NativeInterface.GrantPermission("camera", Answer);
        NativeInterface.ShowShare("Cellora", "Play with me!", callback: Answer);

        // The answers come in the reverse order of the questions. Each one has to find its own
        // callback, so the kinds cannot share one place or a queue.
        phone.Listener.showShareClosed(true);
        phone.Listener.OnPermissionGranted(2);
        phone.Listener.selectAlbumSucceeded("/me.png");
        phone.Listener.dateOfBirthSelected(2000, 2, 29);
        phone.Listener.numberInputClicked(12);
        phone.Listener.alertButtonClicked("OK");
        Assert.Equal([true, 2, "/me.png", new DateOnly(2000, 2, 29), 12, true], answers);
    }

    [Fact]
    public void Whoever_is_asked_anew_or_leaves_the_album_has_answered_too()
    {
        NativeInterface.SelectAlbum(64, 64, "first.png", Answer);
        // Unlike a second alert, a second album request takes the place of the first, whose
        // callback then hears null.
        NativeInterface.SelectAlbum(64, 64, "second.png", Answer);
        Assert.Equal([null], answers);
        phone.Listener.selectAlbumCanceled();
        // The question was answered by the first cancel, so the repeated one finds no callback and
        // adds nothing.
        phone.Listener.selectAlbumCanceled();
        Assert.Equal([null, null], answers);
    }

    [Fact]
    public void A_picture_is_shared_once_the_player_allows_it()
    {
        StartPlatform();
        // Drops the calls made while the platform started, so that the list below holds only those
        // of sharing.
        phone.Calls.Clear();
        var entered = 0;
        Platform.OnEnterFromApplicationPause += () => entered++;
        using var picture = new SKBitmap(2, 2);
        NativeInterface.ShowShare("Cellora", "Solved!", picture, Answer);
        // The permission is still missing, so the phone is asked for it and meanwhile only the
        // text is shared, without the picture.
        Assert.Equal([$"grantPermission {Storage}", "showShare Cellora|Solved!"], phone.Calls);
        phone.Listener.OnPermissionGranted(2);
        // From here on the phone reports the permission as given, which the second ShowShare needs
        // to send the picture.
        phone.Permissions[Storage] = 2;
        App.SetPaused(true);
        phone.Listener.showShareClosed(false);
        App.SetPaused(false);

        NativeInterface.ShowShare("Cellora", "Solved!", picture, Answer);
        Step();
        // Sharing a picture brings no closing call from the plugin. The answer is therefore given
        // when the game returns from its pause: still one answer while paused, two after resuming.
        App.SetPaused(true);
        Step();
        Assert.Equal([false], answers);
        App.SetPaused(false);
        Step();
        Assert.Equal([false, false], answers);
        Assert.Equal("Share Cellora|Solved!|shot.png", phone.Calls[^1]);
        using var shot = SKBitmap.Decode(Path.Combine(Device.DataFolder, "shot.png"));
        // The file holds the bitmap that was passed in, 2 pixels wide. Coming back from a share is
        // not told as OnEnterFromApplicationPause, so entered stays 0 after both pauses.
        Assert.Equal((2, 0), (shot.Width, entered));
    }

    [Fact]
    public void A_picture_is_shared_at_once_if_the_phone_allows_it_without_asking()
    {
        // The permission is granted while it is being requested. The picture has to go out within
        // the same ShowShare, without the version that has only text.
        phone.GrantsAtOnce = true;
        using var picture = new SKBitmap(2, 2);
        NativeInterface.ShowShare("Cellora", "Solved!", picture, Answer);
        Assert.Equal([$"grantPermission {Storage}", "Share Cellora|Solved!|shot.png"], phone.Calls);
    }

    [Fact]
    public void Forgotten_texts_are_reported_and_passed_on()
    {
        // The empty title is reported by both layers it passes through, and the empty button
        // likewise, but the call goes on with the empty text. A click on "" does not match "OK"
        // and so counts as false.
        ExpectError("AndroidExt.ShowAlert title instance is null or empty");
        ExpectError("NativeInterface.ShowAlert title instance is null or empty");
        ExpectError("NativeInterfaceManager.alertButtongClicked positiveButton instance is null or empty");
        ExpectError("AndroidExt.alertButtonClickedEvent positiveButton instance is null or empty");
        NativeInterface.ShowAlert("", "World", "OK", Answer);
        phone.Listener.alertButtonClicked("");
        Assert.Equal(("showAlert |World|OK|", false), (Assert.Single(phone.Calls), Assert.Single(answers)));
    }

    [Fact]
    public void An_answer_that_fails_never_reaches_the_plugin()
    {
        ExpectError("InvalidOperationException");
        var listener = new NativeInterfaceManager { onTakePhotoSucceeded = _ => throw new InvalidOperationException() };
        // The plugin calls this method, so the exception of the callback has to be logged here and
        // must not travel back to the caller. The cancel after it has no callback set by the test
        // and must return quietly.
        listener.takePhotoSucceeded("me.png");
        listener.takePhotoCanceled();
    }

    [Fact]
    public void The_consent_form_is_read_from_the_phones_preferences()
    {
        phone.Stored["IABTCF_TCString"] = "CPx";
        Assert.Equal(("CPx", -1, 0.5f), (
            NativeDataStore.GetString("IABTCF_TCString", "none"), NativeDataStore.GetInt("IABTCF_gdprApplies", -1),
            NativeDataStore.GetFloat("none", 0.5f)));
        // The key exists but holds a text, so reading it as a number gives the fallback, just as
        // for a missing key.
        Assert.Equal(-1, NativeDataStore.GetInt("IABTCF_TCString", -1));
        Assert.All(phone.Calls, static call => Assert.Equal("OpenSharedPreferences games.cellora_preferences", call));
    }

    [Fact]
    public void The_phone_says_when_memory_runs_short()
    {
        ExpectError("currentActivity is null");
        phone.CurrentActivity = null;
        // An attempt without an activity fails and must not count as running. The next one
        // therefore starts the reporter, and only the third is met with the warning.
        MemoryReporter.StartReporting();
        phone.CurrentActivity = phone;
        MemoryReporter.StartReporting();
        MemoryReporter.StartReporting();
        phone.MemoryListener!.onTrimMemory(15, "812");
        Assert.Equal(["MemoryReporter already running..."], Warnings);
        // 812 is the text sent with the event, 4096 the total memory the phone reports.
        Assert.Contains((LogKind.Info, "MemoryReporter.OnTrimMemory(15) : 812/4096mb"), Console);
    }

    bool Press(string button)
    {
        phone.Listener.alertButtonClicked(button);
        return true;
    }

    /// <summary>
    /// Being generic, it fits the callbacks of all the questions, whatever type they answer with.
    /// </summary>
    void Answer<T>(T answer) => answers.Add(answer);
}
