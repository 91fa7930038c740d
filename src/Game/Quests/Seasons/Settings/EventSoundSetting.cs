namespace Cellora.Quests;

/// <summary>A clip that a season plays in the place of a usual one.</summary>
sealed class EventSoundSetting
{
    public string OriginSound = "";
    public string NewSound = "";

    // Filled when the season is applied and both clips are there.
    public string? OriginSoundName;
    public string? NewSoundName;
}
