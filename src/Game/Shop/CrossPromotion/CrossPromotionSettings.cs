namespace Cellora.Shop;

/// <summary>The other games of ours that this one points to. Without any, nothing of the promotion is made.</summary>
sealed class CrossPromotionSettings : SingletonScriptableBase<CrossPromotionSettings>
{
    /// <summary>Begins the store ids of all our games.</summary>
    public const string IdPrefix = "com.corvane.";

    /// <summary>This game, as the attribution service knows it.</summary>
    public string RepositoryName { get; set; } = "";

    /// <summary>The game that <see cref="CPPopupHandler"/> offers.</summary>
    public string SiblingPackage { get; set; } = "";

    public List<PromotedApp> Apps { get; set; } = [];

    /// <summary>Above 0, only so many apps at the head of the line-up take turns.</summary>
    public int RotatingCount { get; set; }

    protected override bool IsOptional => true;

    public override string GetPathUnderResourcesFolder() => "CrossPromotion";

    /// <param name="Id">In the store.</param>
    /// <param name="Ad">The name under which a tap is reported.</param>
    /// <param name="Picture">A square sprite.</param>
    public sealed record PromotedApp(string Id, string Ad, string Picture);
}
