/*
 * Holds the alert texts that PreferenceFile hands to its callback and Preferences queues until
 * Watch shows them; being a record, it compares by its two strings, and the reminder times are
 * keyed by that.
 */
namespace Cellora.Engine;

/// <summary>Something about their saved progress that players have to be told.</summary>
sealed record PreferenceTrouble(string Title, string Text)
{
    /// <summary>
    /// Also shown as the question on closing, with the buttons Quit and Play on, so the text has to
    /// fit both.
    /// </summary>
    public static readonly PreferenceTrouble CannotSave = new(
        "Progress can't be saved",
        "The disk is full, or the game may not write to its folder. You can play on: everything is saved as soon as that is "
        + "possible again. If you close the game before then, your new progress is lost.");

    /// <summary>
    /// Told when reading finds the damage; damage met during a save is mended from the values in
    /// memory without this alert.
    /// </summary>
    public static readonly PreferenceTrouble Damaged = new(
        "Saved game damaged",
        "Everything that could still be read was carried over, but some progress may be missing. The damaged file is kept "
        + "in the game's folder.");

    /// <summary>
    /// Write refuses from then on, so the old file is not overwritten with a beginner's values.
    /// </summary>
    public static readonly PreferenceTrouble Unreadable = new(
        "Saved game can't be read",
        "The game can't open your saved progress, and leaves it untouched. What you play now will not be saved. Close the game, see "
        + "that you may open the files in its folder, and start it again.");

    /// <summary>
    /// The run goes on in the spare file, which the next start doesn't read unless the usual one is
    /// locked again.
    /// </summary>
    public static readonly PreferenceTrouble Locked = new(
        "Saved game in use",
        "Another program is using your saved progress. Close it and start the game again to go on where you were.");

    /// <summary>
    /// Told after a save, when the file at the path is no longer the open one and holds other
    /// values.
    /// </summary>
    public static readonly PreferenceTrouble Replaced = new(
        "Saved game replaced",
        "Another program, such as a cloud drive, has put another file in the place of your saved progress. The next start goes on from "
        + "that file, without what you play now.");
}
