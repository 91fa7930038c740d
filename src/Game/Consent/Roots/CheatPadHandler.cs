namespace Cellora.Consent;

/// <summary>A developer's panel that comes and goes with one of the consent dialogues.</summary>
interface CheatPadHandler
{
    void AddCheatPadView();

    void RemoveCheatPadView();
}
