namespace Cellora;

/// <summary>What all hot keys declare: a line for the listing, a key, and those that must be held with it.</summary>
[AttributeUsage(AttributeTargets.Method)]
abstract class KeyAttribute(string comment, Key keyCode, Key[] subKeyCodes) : Attribute
{
    public string Comment => comment;

    public Key KeyCode => keyCode;

    public Key[] SubKeyCodes => subKeyCodes;

    /// <summary>It runs in every frame while its key is held, and not once for each press.</summary>
    public virtual bool IsContinuous => false;
}
