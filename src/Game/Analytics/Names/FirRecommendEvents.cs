/*
 * Lists event names that Firebase Analytics recommends and recognizes by their exact text,
 * capitals included. A constant may be renamed freely, but an altered text would arrive as a
 * custom event.
 */
namespace Cellora.Analytics;

/// <summary>Events that have a meaning for the mobile analytics service.</summary>
static class FirRecommendEvents
{
    public const string AD_IMPRESSION = "ad_impression";
    public const string EARN_VIRTUAL_CURRENCY = "earn_virtual_currency";
    public const string JOIN_GROUP = "join_group";
    public const string LOGIN = "login";
    /// <summary>
    /// The same text as IAP_Events.PURCHASE, so events sent under either constant count as one
    /// kind.
    /// </summary>
    public const string PURCHASE = "purchase";
    public const string REFUND = "refund";
    public const string SEARCH = "search";
    public const string SELECT_CONTENT = "select_content";
    public const string SHARE = "share";
    public const string SIGN_UP = "sign_up";
    /// <summary>
    /// The counterpart of earn_virtual_currency: one is for coins going out, the other for coins
    /// coming in.
    /// </summary>
    public const string SPEND_VIRTUAL_CURRENCY = "spend_virtual_currency";
    public const string TUTORIAL_BEGIN = "tutorial_begin";
    public const string TUTORIAL_COMPLETE = "tutorial_complete";
    public const string ADD_PAYMENT_INFO = "add_payment_info";
    public const string ADD_SHIPPING_INFO = "add_shipping_info";
    public const string ADD_TO_CART = "add_to_cart";
    public const string ADD_TO_WISHLIST = "add_to_wishlist";
    public const string BEGIN_CHECKOUT = "begin_checkout";
    public const string GENERATE_LEAD = "generate_lead";
    public const string REMOVE_FROM_CART = "remove_from_cart";
    public const string SELECT_ITEM = "select_item";
    public const string SELECT_PROMOTION = "select_promotion";
    public const string VIEW_CART = "view_cart";
    public const string VIEW_ITEM = "view_item";
    public const string VIEW_ITEM_LIST = "view_item_list";
    public const string VIEW_PROMOTION = "view_promotion";
    public const string LEVEL_END = "level_end";
    /// <summary>
    /// Not the same event as AnalyticsConstants.ENTER_LEVEL, whose text is enter_level; likewise
    /// level_end and cleared_level are counted apart.
    /// </summary>
    public const string LEVEL_START = "level_start";
    public const string LEVEL_UP = "level_up";
    public const string POST_SCORE = "post_score";
    public const string UNLOCK_ACHIEVEMENT = "unlock_achievement";
}
