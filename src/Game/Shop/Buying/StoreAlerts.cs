using Cellora.Analytics;

namespace Cellora.Shop;

/// <summary>What the player is told when nothing was bought, and after a restore.</summary>
static class StoreAlerts
{
    public static void Offline() => Notice("Please check your connection\nand try again.");

    public static void NoStore() =>
        Notice("Could not connect to the store.\nPlease check your network and store account settings.");

    public static void Failed() => Notice("Purchase could not be completed.\nPlease check your store account and network.");

    /// <param name="isDone">As far as the store tells: goods may have come back all the same.</param>
    public static void Restored(bool isDone, string[] goods) => Notice(
        goods.Length > 0 ? $"{Locale.GetString("restore_message")}\n{string.Join(", ", goods)}"
        : isDone ? "There is nothing to restore."
        : "The store has not restored anything.\nPlease check your store account and network.");

    /// <summary>In Portuguese, since it is Brazil's law that it quotes.</summary>
    public static void AgeRestricted(string bundleName)
    {
        AnalyticsHelper.LogEvent("AgeSignals", "OnSupervised", "AgeRestricted", bundleName);
        NativeInterface.ShowAlert(
            "Aviso: Lei nº 15.211/2025",
            "Em conformidade com a Lei nº 15.211/2025, as compras no jogo estão desativadas para menores de 18 anos no Brasil. "
            + "Priorizamos sua proteção e o seu melhor interesse.",
            "Entendi",
            static _ => AnalyticsHelper.LogEvent("ecaconfirm"));
    }

    static void Notice(string text) => NativeInterface.ShowAlert("Notice", text, "OK", null);
}
