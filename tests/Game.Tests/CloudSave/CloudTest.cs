/*
 * Tests cloud saving with a game and a server that both really run. Begin comes first: it starts
 * the server, logs in, attaches the chooser and plays the first progress. A test then changes the
 * device with Play and the server with requests of a BareClient, which stands for another device.
 * Sync runs the exchange to its end, with ScriptedChooser answering a conflict, and the result is
 * compared through OnDevice and OnServer.
 */
using System.Text.Json.Nodes;
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>A game with its real data and a real server. The test chooses, and plays the other device.</summary>
public abstract class CloudTest : StoreTest
{
    /// <summary>Stars, coins and cleared quests.</summary>
    protected static readonly (int, int, int) Own = (3, 150, 1), Other = (8, 700, 4);

    private protected TestServer Server { get; private set; } = null!;

    private protected ScriptedChooser Chooser { get; } = new();

    private protected List<(SyncResult, ResolveDataConflictResult)> Outcomes { get; } = [];

    protected static (int Stars, int Coins, int Quests) OnDevice =>
        (DataContainer.Data.StarCount(), Coins, DataContainer.Data.QuestClearCount());

    /// <summary>The player's account, seen from their other device.</summary>
    private protected BareClient Elsewhere => new(Server.Address) { Token = TaloranHelper.AccessToken! };

    /// <summary>Read from three different snapshots, so that a mixture shows.</summary>
    private protected (int Stars, int Coins, int Quests) OnServer(BareClient? account = null)
    {
        var copy = ImprintaHelper.DeserializeWithDataObjects(SavedBy(account ?? Elsewhere))!;
        // The wallet is saved as a flat list such as ["coin",150], so it is turned into an object
        // before the coins can be looked up by their id.
        var wallet = TargetComparison.ConvertToObject(JsonNode.Parse(copy[SnapshotKeys.Wallet].ToJsonStr()!));
        return (copy.Values.OfType<PackageLevelData>().Sum(static package => package.clearCount), (int)wallet[ItemIds.Coin]!,
            ((QuestData)copy[SnapshotKeys.Quests]).records.Count(static quest => quest.isClear));
    }

    private protected static Dictionary<string, string> SavedBy(BareClient account) => Json.Read<Dictionary<string, string>>(
        account.Post("/save/LoadDataIfNotEqual", new { deviceId = "onlooker" })["serverData"]!)!;

    protected void Begin(bool onDisk = false)
    {
        if (onDisk)
            UseDisk();
        Server = StartServer(keepsData: onDisk);
        LogIn();
        this.StartStore();
        ImprintaConfig.Section.Config!.useAnonymousSync = true;
        ImprintaHelper.SetDataConflictResolver(Chooser);
        // Attached before the first sync, because Sync reads the last entry of Outcomes and would
        // fail on an empty list.
        ImprintaHelper.OnCompleteDataSync += (result, choice) => Outcomes.Add((result, choice));
        Play(Own);
    }

    protected static void Play((int Stars, int Coins, int Quests) progress)
    {
        // With 3 stars, levels 0 to 2 are cleared, level 3 is open and those from 4 on are locked.
        // Every record of the package is written, so progress can go down as well as up.
        foreach (var (at, level) in DataContainer.Data.packages[0].levels.Index())
            (level.record.isClear, level.record.locked) = (at < progress.Stars, at > progress.Stars);
        foreach (var (at, quest) in DataContainer.Data.quests.Index())
            quest.record.isClear = at < progress.Quests;
        ContextPool.SaveAllContext();
        Wallet.Get(ItemIds.Coin)!.count = progress.Coins;
        Wallet.Save();
    }

    private protected void UploadOtherCopy(BareClient? account = null, Action<Dictionary<string, string>>? change = null)
    {
        // The other copy is made on this very device: its progress is swapped, serialized and put
        // back before anything is posted. A change by the caller therefore touches only the
        // upload.
        var own = OnDevice;
        Play(Other);
        var copy = ImprintaHelper.SerializeAllClientData()!;
        Play(own);
        change?.Invoke(copy);
        Assert.True((account ?? Elsewhere).PostForm("/save/ReplaceDataIfNotEqual",
            [("deviceId", "other"), .. copy.Select(static entry => ($"clientData[{entry.Key}]", entry.Value))]).IsSuccess);
    }

    /// <returns>A new sync code that leads to this account.</returns>
    private protected static string LinkCode(BareClient account)
    {
        var code = SyncCode.Make();
        // The server gets the hash as the id and the code itself as the token. The test keeps the
        // code, to type it in later.
        account.Post("/social/LinkSocialId", new
        {
            socialType = SyncCodeSignIn.LoginType.ToString(), socialId = Cellora.Server.Secrets.Hash(code), socialToken = code,
        });
        return code;
    }

    private protected static Task<SyncResult> StartSync() =>
        ImprintaHelper.SyncWithInitLoginResult(LoginResult.Success, LoginBridge.TYPE.NONE);

    private protected (SyncResult Result, ResolveDataConflictResult Choice) Sync()
    {
        var result = Finish(StartSync());
        // The last outcome must be the one of this sync, and the screen must be unlocked again by
        // the time it ends.
        Assert.Equal((result, false), (Outcomes[^1].Item1, ScreenMultiLock.IsLock));
        return Outcomes[^1];
    }

    /// <summary>The account and the data stay, and what this run has learned is forgotten.</summary>
    protected static void BeginNextRun() => ImprintaHelper.Gate.Close();

    protected void UploadWallet()
    {
        ImprintaHelper.UploadClientData(SnapshotKeys.Wallet);
        Pass(0.1f);
    }

    protected void EnterCode(string code)
    {
        // The login is only started here, since it can't end before the code is typed. Its result
        // then goes into the sync.
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Click("Enter a code");
        Type(code + "\n");
        Finish(ImprintaHelper.SyncWithSocialLoginResult(Finish(login), SyncCodeSignIn.LoginType));
    }

    private protected sealed class ScriptedChooser : IDataConflictResolver
    {
        public bool IsReadyToResolve { get; set; } = true;

        public ResolveDataConflictResult Choice { get; set; }

        public Func<Task> WhileAsked { get; set; } = static () => Task.CompletedTask;

        public int TimesAsked { get; private set; }

        public async Task<ResolveDataConflictResult> Execute(
            string ours, SnapshotSet client, string? theirs, SnapshotSet server, bool changesAccount)
        {
            TimesAsked++;
            // Runs between question and answer, so a test can change the server meanwhile. Choice
            // is read only afterwards and may still be set in there.
            await WhileAsked();
            return Choice;
        }
    }
}
