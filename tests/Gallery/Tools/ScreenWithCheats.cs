namespace Cellora.Gallery;

/// <summary>Stands for a screen whose developer has marked some methods.</summary>
sealed class ScreenWithCheats
{
    public int Coins { get; private set; }

    [Cheat("Add 100 coins")]
    public void AddCoins() => Coins += 100;

    [Cheat("Lose all coins")]
    public void LoseCoins() => Coins = 0;
}
