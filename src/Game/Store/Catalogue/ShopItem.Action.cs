namespace Cellora.Store;

// The price id of an item that is earned by an action reads "Button@Object.Message".
partial class ShopItem
{
    public string GetBuyButtonName() => ActionPart(productId.Split('@') is [var button, _] ? button : null);

    public string GetActionTarget() =>
        ActionPart(productId.Split('@') is [_, var call] && call.Split('.') is [var target, _] ? target : null);

    public string GetActionMethod() => ActionPart(productId.Split('.') is [_, var method] ? method : null);

    /// <summary>
    /// An item paid with money gets "buy" for whichever part is asked. A part that is null is
    /// logged and becomes empty text, so callers never receive null.
    /// </summary>
    string ActionPart(string? part)
    {
        if (!IsActionPrice())
            return "buy";
        if (part is null)
            Log.Error($"Action ShopItem \"{id}\" PriceID is mal formrmed \n"
                + " Valid Format : [ButtonName]@[ObjectName].[MessageName]");
        return part ?? "";
    }
}
