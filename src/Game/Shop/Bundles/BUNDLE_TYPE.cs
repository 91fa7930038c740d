namespace Cellora.Shop;

/// <summary>A bundle's name is also the key that tells that it was bought.</summary>
enum BUNDLE_TYPE
{
    BEGINNER,
    PREMIUM,
    ADVANCED,
    WEEKEND_A,
    WEEKEND_B,
    NONE,
}
