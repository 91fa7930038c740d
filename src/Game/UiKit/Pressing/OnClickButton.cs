namespace Cellora;

/// <summary>Holds a callback that all its kind share, and a coin bar. It does nothing with either by itself.</summary>
sealed class OnClickButton : Component
{
    static OnClickButton() => App.Resetting += () => onClickEvent = null;

    public static Action<string>? onClickEvent { get; set; }

    /// <summary>Its type belongs to the shop, which stands on a higher floor.</summary>
    public Component? shopCoinUI { get; set; }
}
