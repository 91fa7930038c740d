/*
 * Plays the deeds of a player who uses several computers, and keeps the book of expected progress
 * in line with them. Do and Play pick the action, and luck selects among what there is by its
 * remainder. Deeds inside the game go through TryClick and stop where a button can't be reached.
 * Deeds that exchange folders or server data rewrite the book afterwards, as the expected progress
 * has changed with them. All purchases share one counter, which must not pass Copy.MostPurchases,
 * so deeds check how many are left before they begin.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Net;
using Cellora.Play;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

// What the player does. Where the game doesn't let them, the day goes on without it.
partial class Computers
{
    readonly List<string> codes = [];
    /// <summary>
    /// In order of time, which the searches for the latest ones rely on. The book's copy and the
    /// account are kept along, so that files and expectation go back together.
    /// </summary>
    readonly List<(string Computer, string Folder, Copy Copy, string? Account)> backups = [];
    readonly HashSet<string> deleted = [];
    readonly HashSet<string> twins = []; // computers with the same device id
    int purchases;

    void Do(Deed deed, int luck)
    {
        switch (deed)
        {
            case Deed.MakeCode: MakeCode(); break;
            // Without any code no case matches and nothing happens, which also keeps the remainder
            // from dividing by zero.
            case Deed.EnterCode when codes.Count > 0: EnterCode(codes[luck % codes.Count]); break;
            case Deed.Disconnect: Disconnect(); break;
            case Deed.DeleteAccount: DeleteAccount(); break;
            case Deed.ResetServer: ResetServer(); break;
            case Deed.RestoreServer: RestoreServer(); break;
            case Deed.PlayElsewhere: PlayElsewhere(); break;
            case Deed.PlayInCopy: PlayInCopy(); break;
        }
    }

    void Play(Win win, int luck)
    {
        if (win == Win.Star)
            ClearLevel(luck);
        else if (win == Win.Coins && purchases < Copy.MostPurchases)
        {
            // The reward is set right before buying, so that the amount belongs to this purchase's
            // number. The number is used up even if the shop can't be reached.
            StoreHelper.FindItem("coin120")!.rewards[0].count = Copy.CoinsOf(purchases++);
            TryClick("Shop", "buy", "Take it");
        }
    }

    /// <summary>The next one of a package, so that the same star can be won at two computers.</summary>
    void ClearLevel(int luck)
    {
        var root = DataContainer.Data;
        var easy = PackageShelves.Basic.Skip(1).OrderBy(static package => package.levels[0].blockcount).Take(3).ToList();
        root.currentPackage = easy[luck % easy.Count];
        // Levels are won in order, so the count of cleared ones is the index of the next: with 2
        // cleared, it is levels[2].
        root.currentLevel = root.currentPackage.levels[root.currentPackage.ClearCount(-1)];
        SceneBridge.ChangeTo(PlaySceneHandler.PageName, new PlaySceneParameter());
        StepUntil(static () => Alerts.IsOpen || PlaySceneHandler.Instance is { IsPlayerAtBoard: true }, seconds: 10);
        if (Alerts.IsOpen)
            Click("OK");
        Pass(1);
        this.Solve(PlaySceneHandler.Instance!.Board);
        if (Alerts.IsOpen && !PlaySceneHandler.Instance.Board.IsCleared()) // it has taken the block out of the player's hand
        {
            Click("OK");
            this.Solve(PlaySceneHandler.Instance.Board);
        }
        StepUntil(static () => Sight.Shows("Next") || Sight.Shows("Quit game")); // behind an alert, perhaps
    }

    void MakeCode()
    {
        const string hint = "Write it down";
        // The code is the first word of the text that holds the hint, so everything up to the
        // first space is taken.
        if (TryClick("Settings", "Connect", "Sync code", "Make a new code") && TryStepUntil(static () => Sight.Shows(hint), 1))
            codes.Add(Sight.Texts.First(static text => text.Contains(hint, StringComparison.Ordinal)).Split(' ')[0]);
    }

    void EnterCode(string code)
    {
        if (TaloranHelper.IsSocialLoggedIn)
            Disconnect();
        if (App.IsRunning && TryClick("Settings", "Connect", "Sync code", "Enter a code"))
            Type(code + "\n");
    }

    void Disconnect()
    {
        TryClick("Settings", "Disconnect", "Disconnect");
        ComeToRest();
    }

    /// <summary>Every computer with that account will hear of it, and begin anew.</summary>
    void DeleteAccount()
    {
        if (!TryClick("Settings", "Delete account", "data", "purchases", "Continue", "Type it here"))
            return;
        Look(); // what went until now was no part of this
        Type("DELETE");
        var account = accountOf.GetValueOrDefault(Here, "");
        // Given up before the last click, so that data which vanishes during it isn't taken for
        // lost. The account is remembered as well, because a backup from its time may be put back
        // later.
        deleted.Add(account);
        book.GiveUp(account);
        foreach (var (computer, _) in accountOf.Where(one => one.Value == account))
            book.GiveUp(computer);
        TryClick("Delete for good");
    }

    void PlayElsewhere()
    {
        Look();
        // Two purchases must be left, one for the other device and one for this game.
        if (!accounts.Contains(accountOf.GetValueOrDefault(Here, "")) || purchases + 1 >= Copy.MostPurchases)
            return;
        SaveElsewhere();
        Play(Win.Coins, 0);
        ComeToRest();
        VisitTitleAgain();
    }

    void PlayInCopy()
    {
        Look();
        if (!ImprintaHelper.IsInStep || purchases + 2 > Copy.MostPurchases)
            return;
        // Figures and open game are taken while all is in step. The copy's coins are counted from
        // there, so they don't include what the running game buys while the network is down.
        var (before, copy) = (book[Here], new OpenGame(server.Address));
        network.Become(ServerHealth.Down);
        Play(Win.Coins, 0);
        ComeToRest();
        copy.Win(before.Figures.Coins + Copy.CoinsOf(purchases++));
        Look();
        network.Become(ServerHealth.Up);
        App.Quit();
        App.End();
        Look();
    }

    void KeepBackup()
    {
        // The count gives every backup a new name, which CopyFolder needs, as it doesn't overwrite
        // files.
        var copy = FormattableString.Invariant($"{Folder}, backup {backups.Count}");
        CopyFolder(Folder, copy);
        backups.Add((Here, copy, book[Here], accountOf.GetValueOrDefault(Here)));
    }

    void RestoreFolder(int luck)
    {
        var own = backups.FindAll(backup => backup.Computer == Here);
        if (own.Count == 0)
            return;
        PutBack(own[luck % own.Count], "*");
    }

    void TakeOtherFolder()
    {
        // If none is found, FindLast returns an empty tuple, which shows by its Folder being null.
        if (backups.FindLast(backup => backup.Computer != Here) is not { Folder: not null } other)
            return;
        PutBack(other, "*");
        twins.UnionWith([Here, other.Computer]);
    }

    /// <summary>Back to where the run before has ended.</summary>
    void LoseLatestSaves()
    {
        // Needs two backups at least: of 0, 1 and 2 it takes 1. Only the preferences go back, and
        // the other files stay as they are.
        if (backups.FindAll(backup => backup.Computer == Here) is [.., var before, _])
            PutBack(before, "preferences.db*");
    }

    void PutBack((string Computer, string Folder, Copy Copy, string? Account) backup, string files)
    {
        // The folder must exist before it can be searched. The old files go first, since copying
        // over them would fail and newer ones would survive.
        Directory.CreateDirectory(Folder);
        foreach (var file in Directory.GetFiles(Folder, files, SearchOption.AllDirectories))
            File.Delete(file);
        CopyFolder(backup.Folder, Folder, files);
        book.Rewrite(Here, backup.Copy);
        if (deleted.Contains(backup.Account ?? ""))
            book.GiveUp(Here);
    }

    void BreakWallet()
    {
        Preferences.UseFolder(Folder);
        // The list breaks off after the name and can't be parsed, so the book expects no coins but
        // leaves the other figures.
        Preferences.Set(WalletInstance.StorageKey, """["coin",""");
        Preferences.Save();
        book.Rewrite(Here, book[Here].WithCoins(0));
    }

    void ResetServer()
    {
        // Two sets of server data change places by way of a third name. The first time there is no
        // other set, and the server starts without data; the second time the first set returns.
        var (data, other) = (Path.Combine(root, Addresses.BuiltInFolder), Path.Combine(root, "other server"));
        var aside = other + " aside";
        server.Stop();
        Directory.Move(data, aside);
        if (Directory.Exists(other))
            Directory.Move(other, data);
        Directory.Move(aside, other);
        server.Restart();
        isServerNew = true;
        SeeOtherServer();
    }

    void RestoreServer()
    {
        if (purchases == Copy.MostPurchases)
            return;
        var (data, backup) = (Path.Combine(root, Addresses.BuiltInFolder), Path.Combine(root, "server's backup"));
        server.Stop();
        // Copied while the server is stopped. The star won next is missing from this backup, so
        // the server falls behind the device once it is put back.
        CopyFolder(data, backup);
        server.Restart();
        Play(Win.Star, 0);
        ComeToRest();
        Look();

        server.Stop();
        Directory.Delete(data, recursive: true);
        Directory.Move(backup, data);
        server.Restart();
        SeeOtherServer();
        ComeToRest(); // it may have logged in only after the backup
        if (App.IsRunning)
            Play(Win.Coins, 0);
    }

    void SeeOtherServer()
    {
        var saves = OnServer();
        // What the server holds now becomes the expectation, and an account it doesn't know counts
        // as empty.
        foreach (var account in accounts)
            book.Rewrite(account, saves.GetValueOrDefault(account, Copy.Empty));
        ownerOf = Owners();
    }

    /// <summary>One after the other, until one can't be reached.</summary>
    bool TryClick(params string[] targets)
    {
        // Each target gets up to 3 seconds to appear. Clicks already made are not undone when a
        // later target fails, so the game may be left halfway, for ComeToRest to lead back.
        foreach (var target in targets)
        {
            if (!App.IsRunning || !TryStepUntil(() => Sight.Reach(target) is not null, 3))
                return false;
            Click(target);
        }
        return true;
    }

    static void CopyFolder(string from, string to, string files = "*")
    {
        foreach (var file in Directory.EnumerateFiles(from, files, SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
