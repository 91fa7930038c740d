namespace Cellora.Net;

partial class ControlCenter
{
    /// <summary>A notice, or a gift if it has an item. The members have the names that the service sends.</summary>
    public sealed class Msg
    {
        /// <summary>Tells it from all others, so that it is used only once.</summary>
        public string? idx;

        /// <summary>Escaped like <see cref="desc"/>, see <see cref="UrlEscape.Unescape"/>.</summary>
        public string? title;
        public string? desc;

        /// <summary>Where the item is looked up: "shop", or else "inventory" or nothing.</summary>
        public string? source;
        public string? item;
        public string? amount;
        public string? needAck;

        /// <summary>A link that the gift's popup offers.</summary>
        public string? url;

        internal bool IsGift => !string.IsNullOrEmpty(item);

        internal bool IsEmpty => !IsGift && string.IsNullOrEmpty(desc);

        public override string ToString() => $"{idx}_{title} : {desc} ({source}:{item} {amount}EA)";
    }

    /// <summary>The service's answer.</summary>
    public sealed class Data
    {
        public string? protocolVer;
        public int userLv;
        public List<Msg?>? message;
    }
}
