namespace Cellora.Services;

/// <summary>What the player sees and hears when an alarm goes off.</summary>
sealed record AlarmNotice(
    string Title, string Message, bool IsSoundEnabled, bool BigText, string? PictureName, string? Background);
