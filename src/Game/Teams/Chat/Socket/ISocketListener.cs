namespace Cellora.Teams;

/// <summary>Hears what arrives on a link: on the main thread, in order, and never inside a call to the link.</summary>
interface ISocketListener
{
    void OnText(string text);

    void OnBinary(byte[] bytes);

    /// <summary>The link has broken, or never came about.</summary>
    void OnLost(string reason);
}
