namespace Cellora.Play;

/// <summary>Its parameter says where the player goes: <see cref="ToTitle"/>, unless it is something else.</summary>
sealed class PlayExitPopupHandler()
    : LeavePopupHandler("Leave this level?", "The blocks go back to the tray, and this level's hints and removals are lost.")
{
    public const string ToTitle = "You go back to the title.";
    public const string ToLevels = "You go back to the levels.";
    public const string ToQuest = "You go on to the quest.";

    public override void OnWillEnter(object? param) => consequence.Text = $"{param ?? ToTitle} {consequence.Text}";
}
