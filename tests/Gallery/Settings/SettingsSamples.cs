/*
 * Shows the settings and the questions and notices around them. Most samples only name a popup for
 * Open, which starts the game out of season before showing it; the others prepare a login or a
 * wallet first.
 */
using Cellora.Settings;
using Cellora.Store;

namespace Cellora.Gallery;

static class SettingsSamples
{
    [Sample]
    static void Settings(SteppedGame game) => Open(game, "SettingPopup");

    [Sample]
    static void SettingsWithEverything(SteppedGame game)
    {
        game.Time.Set(new DateTime(2027, 12, 24));
        game.StartForPlay();
        game.PretendLogin("4f7c20e9b1a35d68");
        // Adds one flag and keeps those already set.
        Profile.SetUserLv(Profile.UserLv | Profile.LOG_REMOTE);
        // Goes through Open, so StartOutOfSeason still runs after the steps above.
        Settings(game);
    }

    [Sample]
    static CheatThemeDropdown ThemesForTesters() => new();

    [Sample]
    static void QuitQuestion(SteppedGame game) => Open(game, "ExitPopup");

    [Sample]
    static void UpdatedNotice(SteppedGame game) => Open(game, "NoticePopup");

    [Sample]
    static void NewVersion(SteppedGame game) => Open(game, "StoreUpdatePopup");

    [Sample]
    static void ReviewRequest(SteppedGame game) => Open(game, "ReviewPopup");

    [Sample]
    static void ReviewThanks(SteppedGame game) => Open(game, "ReviewCompletePopup");

    [Sample]
    static void RotateModeOffer(SteppedGame game) => Open(game, "RotateUnLockPackagePopup");

    [Sample]
    static void HintExchange(SteppedGame game)
    {
        game.StartOutOfSeason();
        Wallet.Gain(ItemIds.Hint, 6, "sample");
        // Both popups are queued, not shown at once, so the second waits for the first.
        // HintsExchanged depends on this order: it clicks OK in the first to reach the second.
        PopupManager.Queue("MigratePopup");
        PopupManager.Queue("MigrateCompletePopup");
    }

    [Sample]
    static void HintsExchanged(SteppedGame game)
    {
        HintExchange(game);
        game.Click("OK");
        game.Pass(2.5f);
    }

    static void Open(SteppedGame game, string popup)
    {
        game.StartOutOfSeason();
        PopupManager.Show(popup);
    }
}
