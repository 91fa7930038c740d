using Cellora.Net;
using Cellora.Services;

namespace Cellora.Gallery;

/// <summary>The gift service's side: it lists its entries, and drops those that the game has received.</summary>
sealed class ScriptedInbox : List<ItemInfo>
{
    public const string Load = "/LoadItems";
    public const string Receive = "/ReceiveMultipleItems";

    /// <summary>What a request to receive is answered with.</summary>
    public string Answer { get; set; } = "{}";

    /// <summary>Whether it does what it is asked, whatever it answers.</summary>
    public bool Obeys { get; set; } = true;

    public static ItemInfo Coins(string id, int count, string? message = null) =>
        new() { _id = id, type = "inventory", itemId = "coin", itemName = "Coins", itemCount = count, inGameNotiMsg = message };

    public static string?[] IdsOf(NetRequest request) =>
        Json.Read<FrostkinBackend.ReceiveMultipleItemsParam>(ScriptedWeb.BodyOf(request))!.itemIds!;

    public void Serve(ScriptedWeb web)
    {
        web.Answer(Load, _ => ScriptedWeb.Reply(Json.Write(new { items = ToArray() })));
        web.Answer(Receive, request =>
        {
            RemoveAll(item => Obeys && IdsOf(request).Contains(item._id));
            return ScriptedWeb.Reply(Answer);
        });
    }
}
