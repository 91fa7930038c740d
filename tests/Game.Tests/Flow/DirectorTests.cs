using Cellora.Ads;
using Cellora.CloudSave;
using Cellora.Consent;
using Cellora.Flow;
using Cellora.Services;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class DirectorTests : StoreTest
{
    [Fact]
    public void An_item_named_like_a_package_opens_it_and_no_later_change_takes_that_back()
    {
        this.StartDirector();
        var pack = DataContainer.Data.packages[5];
        var uploads = new List<string>();
        ImprintaExtern.OnUploadClientData += snapshots => uploads.Add(string.Join(' ', snapshots.Keys));
        var item = new InventoryItem { id = "offer", name = pack.name };

        Wallet.FireItemChangedEvent(item, -1);
        Assert.True(pack.record.isLocked);
        Wallet.FireItemChangedEvent(item, 2);
        Assert.Equal((false, 2, 3), (pack.record.isLocked, pack.ClearCount(-1), pack.OpenCount()));
        Wallet.FireItemChangedEvent(item, pack.levels.Length);
        Wallet.FireItemChangedEvent(item, 1);
        Wallet.Use(ItemIds.Coin, 25, "test");

        pack.LoadContext();
        Assert.True(pack.record.isClear);
        Assert.Equal(["userwalletdata usergamedata packageleveldata@5", "userwalletdata usergamedata"], uploads[^2..]);
    }

    [Fact]
    public void Ads_outlast_an_empty_restore_and_end_with_a_purchase()
    {
        StartSetups();
        IAPHelper.Instance.Service = Store;
        this.StartDirector();
        StepUntil(() => AdManager.Instance!.Running && Ledgerwick.IsInitialized);
        Finish(Director.Restore());
        Assert.Equal((true, false), (AdManager.Instance!.Running, Scene.IsLocked));

        Finish(Ledgerwick.Purchase("coin120"));
        Assert.Equal((false, false), (AdManager.Instance.Running, BannerAnchor.BannerActive));
        Finish(Director.RunAdManagerAsync());
        Assert.False(AdManager.Instance.Running);
    }

    [Theory]
    [InlineData(3073, false, 60)]
    [InlineData(3073, true, 30)]
    [InlineData(3072, false, 30)]
    public void The_frame_rate_follows_device_and_battery(int memory, bool conservesBattery, int rate)
    {
        StartSetups();
        (Device.Memory, DataContainer.Data.options.record.conserveBattery) = (memory, conservesBattery);
        this.StartDirector();
        Assert.Equal(rate, Window.FrameRate);
    }

    [Theory]
    [InlineData("Samsung GALAXY A12", true)]
    [InlineData("Samsung Galaxy S21", false)]
    [InlineData("vivo X90", true)]
    public void Weak_phones_are_known_by_the_words_of_their_names(string model, bool isWeak) =>
        Assert.Equal(isWeak, QualitySettingHandler.IsWeakModel(model));

    [Fact]
    public void Short_memory_stops_the_uploads_and_asks_once_for_fewer_ads()
    {
        this.StartDirector();
        var uploads = 0;
        ImprintaExtern.OnUploadClientData += _ => uploads++;
        App.LowMemory.Raise(new(50, 50));
        Wallet.Use(ItemIds.Coin, 1, "test");
        Assert.Equal((30, 0, false), (Window.FrameRate, uploads, LowMemoryHandler.SetProhib));

        foreach (var isAsked in (bool[])[true, false])
        {
            Pass(11);
            App.LowMemory.Raise(new(50, 50));
            Assert.Equal(isAsked, LowMemoryHandler.SetProhib);
            LowMemoryHandler.SetProhib = false;
        }
    }

    [Theory]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 1)]
    [InlineData(false, false, 0)]
    public void Quitting_leaves_a_reminder_only_where_build_and_player_want_one(bool isDisabled, bool notice, int alarms)
    {
        Configuration.Set("DisableLocalComeback", isDisabled);
        this.StartDirector();
        DataContainer.Data.options.record.notice = notice;
        App.Quitting.Raise(0);
        Assert.Equal(alarms, Alarm.AlarmCount);
    }

    [Fact]
    public void A_turned_window_is_told_once_and_the_rotation_lock_keeps_it_upright()
    {
        var told = new List<ScreenOrientation>();
        var rotation = new LockableRotation();
        OrientationObserver.OnChange += told.Add;
        Scenes.Add(new SceneObject { new OrientationObserver { Rotation = rotation } });
        Screen.Resize(1400, 900);
        Pass(3);
        rotation.IsRotationLock = true;
        App.Focused.Raise(true);
        Pass(3);
        Assert.Equal([ScreenOrientation.LandscapeLeft, ScreenOrientation.Portrait], told);
        Assert.False(rotation.AllowsLandscape);
    }

    sealed class LockableRotation : IScreenRotation
    {
        public ScreenOrientation Orientation => new WindowRotation().Orientation;

        public bool AllowsLandscape { get; private set; } = true;

        public bool IsRotationLock { get; set; }

        public void AllowAutoRotation(bool isAllowed) => AllowsLandscape = isAllowed;

        public void TurnTo(ScreenOrientation orientation) => Screen.Resize(640, 960);
    }
}
