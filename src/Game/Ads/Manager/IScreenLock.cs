namespace Cellora.Ads;

/// <summary>Keeps the player from the game while an ad comes and plays.</summary>
interface IScreenLock
{
    void Lock(string displayMessage);

    void Unlock();
}
