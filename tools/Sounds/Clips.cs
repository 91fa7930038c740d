using static Cellora.Synthesis.Instrument;

namespace Cellora.Synthesis;

/// <summary>
/// Every sound of the game; each is stored as resources/sounds/NAME.wav. All are in D major, whose five plain
/// notes D E F# A B fit any bar of the music, so that whatever the player does sounds like part of the evening.
/// </summary>
static class Clips
{
    public static readonly Clip[] All =
    [
        // The board: glazed tiles on wood.
        Touch("se_blockup", track => track.Play(Tile, 0.045, "(A5) D6", 0.6)),
        Touch("se_blockdown", track => track.Play(Tile, 1, "D5").Play(Table, 1, "D4", 0.8).Play(Mallet, 1, "D4", 0.18)),
        Touch("se_blockwrong", track => track.Play(Table, 0.11, "D4+A4 (D4+F#4)")),
        Touch("se_blockreset", track => track.Play(Tile, 0.06, "B5 A5 F#5 E5 D5").Play(Table, 0.24, ". D4", 0.6)),
        Reward("se_blockani", track => track
            .Play(Tile, 0.07, "D5 F#5 A5 B5 D6 F#6 A6 (B6) (D7)").Play(Pluck, 0.14, "D4 A4 D5 F#5 A5", 0.35)),

        // Buttons and helpers.
        Touch("se_btnclick", track => track.Play(Tile, 1, "A5", 0.5).Play(Table, 1, "A4", 0.6)),
        Touch("band_button_click", track => track.Play(Tile, 1, "B5", 0.5).Play(Table, 1, "B4", 0.6)),
        Touch("Billboard_button_click", track => track.Play(Tile, 1, "F#5", 0.5).Play(Table, 1, "F#4", 0.6)),
        Touch("band_popup", track => track.Play(Pluck, 0.05, "(D4) A4")),
        Touch("se_usehint", track => track.Play(Pluck, 0.09, "A4 E5")),
        Touch("se_fakeblock_break", track => track
            .Play(Table, 1, "D4", 1.2).Play(Tile, 0.023, "F#6 D7 B5 . A6 E6 . (B6) (F#6) . . (D7) . . (A6)", 0.7)),
        Touch("se_coin_get", track => track.Play(Bell, 0.05, "(F#5) (A5) D6")),

        // The gauge above the board walks a step on, or back. Any of them may follow any other.
        Touch("brain_01", track => track.Play(Mallet, 0.08, "(D5) F#5")),
        Touch("brain_02", track => track.Play(Mallet, 0.08, "(E5) A5")),
        Touch("brain_03", track => track.Play(Mallet, 0.08, "(F#5) B5")),
        Touch("brain_04", track => track.Play(Mallet, 0.08, "(A5) D6")),
        Touch("brain_11", track => track.Play(Mallet, 0.1, "(A4) D4+A4")),
        Touch("brain_12", track => track.Play(Mallet, 0.1, "(A4) E4")),
        Touch("brain_13", track => track.Play(Mallet, 0.1, "(B4) F#4")),

        // What was won. The large prizes open with the rise D F# A of the title music, and go on from there.
        Reward("se_hintin", track => track.Play(Bell, 0.07, "(A5) D6").Play(Pluck, 1, "D5", 0.4)),
        Reward("se_questcomp", track => track.Play(Mallet, 0.13, "F#5 A5").Play(Bell, 0.13, ". A5", 0.3)),
        Reward("se_gethint", track => track.Play(Pluck, 0.055, "D5 F#5 A5 B5 D6 F#6").Play(Glass, 0.33, ". A6", 0.4)),
        Reward("se_clearpopup", track => track
            .Play(Mallet, 0.12, "D5 F#5 A5 . D6").Play(Pluck, 0.48, "D4+A4 F#4+D5", 0.4).Play(Glass, 0.48, ". F#6", 0.3)),
        Reward("se_questreward", track => track
            .Play(Mallet, 0.12, "D5 F#5 A5 . B5 . A5+D6").Play(Pluck, 0.24, "D4+A4 . G4+B4 D4+F#4+A4", 0.4)),
        Reward("se_packageclear", track => track
            .Play(Mallet, 0.12, "D5 F#5 A5 D6 . B5 . D6 F#6").Play(Pluck, 0.48, "D4+A4 G4+B4 D4+A4+D5", 0.45)
            .Play(Glass, 0.96, ". A5+D6+A6", 0.3)),

        // Music. The last two belong to seasons of the year.
        Loop("bg_title_classic", Songs.Title),
        Loop("bg_play_classic", Songs.Play),
        Loop("bg_hardlv", Songs.Hard),
        Loop("Ocene_BGM_Underthesea", Songs.Sea),
        Loop("jingle_bells_store", Songs.Winter),
    ];

    static Clip Touch(string name, Action<Track> play) => Effect(name, Kind.Touch, play, 0.12, 0.35);

    static Clip Reward(string name, Action<Track> play) => Effect(name, Kind.Reward, play, 0.3, 1);

    static Clip Effect(string name, Kind kind, Action<Track> play, double wet, double echo) => new(name, kind, () =>
    {
        var track = new Track(kind.Rate, kind.Longest, loops: false);
        play(track);
        return track.In(wet, echo).Trim();
    });

    static Clip Loop(string name, Func<Track> perform) => new(name, Kind.Music, () => perform().In(0.12, 1.2));
}
