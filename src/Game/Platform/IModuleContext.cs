namespace Cellora;

/// <summary>A module that has something to do at the start, once the consents are known and before the profile is.</summary>
public interface IModuleContext
{
    void Initialize();
}
