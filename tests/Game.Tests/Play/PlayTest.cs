using Cellora.Play;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>The play page in a booted game.</summary>
public abstract class PlayTest : GameTest
{
    protected PlayTest() => this.StartForPlay();

    private protected static PlaySceneHandler Page => PlaySceneHandler.Instance!;

    private protected static PuzzleCtrl Board => Page.Board;

    private protected static Data.Root Catalogue => DataContainer.Data;

    protected static string? Popup => PopupManager.CurrentPopup?.GetName();

    protected static int Coins
    {
        get => Wallet.GetItemCount(ItemIds.Coin);
        set => Wallet.Use(ItemIds.Coin, Coins - value, "test");
    }

    /// <summary>Waits for a popup, and until it takes clicks.</summary>
    protected void Await(string popup) => StepUntil(() => Popup == popup && !PopupManager.IsChanging, what: popup);

    /// <summary>Solves the level and clicks the praise to its end.</summary>
    protected void ClearUntil(string popup)
    {
        this.Solve(Board);
        Await(popup);
        Click(Screen.Size * 0.99f);
    }
}
