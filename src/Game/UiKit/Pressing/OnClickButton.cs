namespace Cellora;

/// <summary>Holds what the buttons of the shop share: one callback, and the coin bar that they pay into.</summary>
sealed class OnClickButton : Component
{
    static OnClickButton() => App.Resetting += () => onClickEvent = null;

    public static Action<string>? onClickEvent { get; set; }

    /// <summary>Its type belongs to the shop, which stands on a higher floor.</summary>
    public Component? shopCoinUI { get; set; }
}
