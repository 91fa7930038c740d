namespace Cellora.Services;

/// <summary>How a look into the gift inbox has ended.</summary>
enum DefaultReceiveItemsResult
{
    Success,
    Empty,
    LoadItemFail,
    ReceiveItemFail,
    UserCancelled,
    PlatformInitFail,
}
