namespace Cellora.Store;

/// <summary>Why the store did not do what was asked. Names and numbers appear in the statistics.</summary>
enum Reason
{
    None = 0,
    AgeRestricted = 2,
    NetworkNotReachable = 3,
    AlreadyOnProcess = 4,
    InvalidProductId = 5,
    InvalidId = 6,
    NullProduct = 7,
    FailRestoreTransactions = 8,
    Unknown = 9,
    Uninitialized = 10,
    AlreadyInitialized = 11,
    PurchasingUnavailable = 12,
    NoProductsAvailable = 13,
    AppNotKnown = 14,
    ExistingPurchasePending = 16,
    ProductUnavailable = 17,
    SignatureInvalid = 18,
    UserCancelled = 19,
    PaymentDeclined = 20,
    DuplicateTransaction = 21,
    UnsupportedStoreType = 22,
    IAPBanUser = 23,
}
