namespace Cellora.Gallery;

/// <summary>
/// Something that the wild player is after for a while. It is no script: he only likes these buttons more than others, and gets
/// to places that lie too many clicks deep for luck alone.
/// </summary>
/// <param name="Likes">Texts or names of buttons, without their digits.</param>
/// <param name="Solves">He sticks to a board until it is full.</param>
/// <param name="Dawdles">He lets a board's time run out.</param>
sealed record Errand(string[] Likes, bool Solves = false, bool Dawdles = false)
{
    public static Errand None { get; } = new([]);

    public static Errand[] All { get; } =
    [
        None, None, None,
        new(["Continue", "Play", "Next", "OK", "First tiles", "LevelWidget_"], Solves: true),
        new(["Continue", "Next", "OK", "Watch"], Solves: true),
        new(["Daily", "Easy", "Normal", "Hard", "Brain", "Time attack", "Next", "OK"], Solves: true),
        new(["Daily", "Time attack", "OK", "Retry"], Dawdles: true),
        new(["Continue", "video", "Hint", "icon_hint", "Remove", "Free", "Watch", "x"]),
        new(["Rotate", "Offer", "Summer", "Shop", "Free", "Free (practice)", "Take it", "Free coins", "Watch"]),
        new(["Team", "Create", "Create <sprite=> ", "TextBox", "OK", "icon_info", "Edit", "Save"]),
        new(["Team", "Bees", "Wasps", "View", "Join", "TextBox", "OK", "send", "Accept"]),
        new(["Settings", "Connect", "Sync code", "Make a new code", "Enter a code", "OK", "Keep server", "Confirm"]),
        new(["Settings", "Connect", "Sync code", "Enter a code", "Keep server", "Keep device", "Confirm"]),
        new(["Settings", "Delete account", "data", "purchases", "Continue", "TextBox", "Delete for good"]),
    ];
}
