/*
 * Takes the game through its start, one phase after another. Each public method stands for a
 * moment of the start and hands its phases to Pass, which calls them on the shared array in order.
 * A phase has returned for the whole array before the next one begins.
 */
using Cellora.Account;
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.CloudSave;
using Cellora.Consent;
using Cellora.Flow;
using Cellora.Leaderboard;
using Cellora.Net;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Services;
using Cellora.Settings;
using Cellora.Shop;
using Cellora.Store;
using Cellora.Teams;
using Cellora.Tools;

namespace Cellora;

/// <summary>The composition root: all folders, from the ground floor upwards, and the phases of the start that each of them passes.</summary>
static class RuntimeGeneratedInitializer
{
    static readonly FolderSetup[] folders =
    [
        new CoreSetup(), new UtilSetup(), new PlatformSetup(),
        new NetSetup(), new ScreensSetup(), new UiKitSetup(), new PuzzleSetup(),
        new AnalyticsSetup(), new StoreSetup(), new AdsSetup(), new AccountSetup(), new CloudSaveSetup(), new ConsentSetup(),
        new ServicesSetup(), new TeamsSetup(),
        new QuestsSetup(), new ShopSetup(), new SettingsSetup(), new TeamScreensSetup(), new LeaderboardSetup(),
        new PlaySetup(), new FlowSetup(),
        new ToolsSetup(),
    ];

    public static void SubsystemRegistration() => Pass(static folder => folder.Register());

    public static void AfterAssembliesLoaded()
    {
        // Two passes, not one: the last folder has added its templates before the first
        // AssembliesLoaded runs, so that step doesn't depend on the folder's place in the array.
        Pass(static folder => folder.AddTemplates());
        Pass(static folder => folder.AssembliesLoaded());
    }

    /// <summary>The platform starts its modules in the order in which they stand here.</summary>
    public static void BeforeSceneLoad()
    {
        // The folders go first, so their BeforeFirstScene has returned before the modules below
        // are constructed.
        Pass(static folder => folder.BeforeFirstScene());
        Module.AddModuleContext(new AppsFlyerManager());
        Module.AddModuleContext(new PlatformContext());
        Module.AddModuleContext(new AdManager());
        Module.AddModuleContext(new LedgerwickInstance());
    }

    public static void AfterSceneLoad() => Pass(static folder => folder.AfterFirstScene());

    static void Pass(Action<FolderSetup> phase) => Array.ForEach(folders, phase);
}
