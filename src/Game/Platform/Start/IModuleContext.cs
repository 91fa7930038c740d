namespace Cellora;

/// <summary>A module that has something to do at the start, once the consents are known and before the profile is.</summary>
interface IModuleContext
{
    void Initialize();
}
