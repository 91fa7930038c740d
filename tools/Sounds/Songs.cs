/*
 * Writes the looping music as text and plays it into tracks. Each song hands Song a tempo, a
 * number of bars and a callback; Song creates the looping track and runs the callback, in which
 * each Score.Play call adds one voice from the start of the track. A voice must fill the loop to
 * within a millisecond, or Play throws a FormatException, so a new number of bars means changing
 * all voices of that song. The tempo can change alone, because steps and loop length both come
 * from the beat.
 */
using static Cellora.Synthesis.Instrument;

namespace Cellora.Synthesis;

/// <summary>The music. Bars of four beats; melodies and accompaniment are written in half beats, bass and air in bars.</summary>
static class Songs
{
    /// <summary>
    /// Title and Sea both play this, so an edit changes both. Eight bars of eight half beats make
    /// 64 steps, which last 30 s at Title's tempo. No '|' stands before the first bar: it would
    /// make an empty bar there, and Score.Play would reject the others for differing from it.
    /// </summary>
    const string TitleMelody =
        """
          D5 . F#5 . A5 . . . | . . B5  . A5 . F#5 . | . . E5 . F#5 . D5 . | E5  . .  . . . (A4)  .
        | B4 . D5  . G5 . . . | . . F#5 . E5 . D5  . | . . B4 . E5  . G5 . | F#5 . E5 . . . (C#5) .
        """;

    /// <summary>
    /// Each bar opens on the note that the bass of Title and Sea plays there, or an octave above
    /// it, as D3 over D2. Changing a chord therefore means changing TitleAir and both bass lines
    /// too.
    /// </summary>
    const string TitleChords =
        """
          (D3) A3  D4 (A3)  F#4 (D4) A3  . | (G2)  D3 B3 (D3) D4  (B3) F#4 .
        | (B2) F#3 D4 (F#3) F#4 (D4) A3  . | (A2)  E3 D4 (E3) C#4 (A3) E4  .
        | (G2) D3  B3 (D3)  D4  (B3) F#4 . | (F#2) D3 A3 (D3) D4  (A3) F#4 .
        | (E3) B3  D4 (B3)  G4  (D4) B3  . | (A2)  E3 D4 (E3) C#4 (A3) G3  .
        """;

    /// <summary>
    /// One word for each bar, played with a step of four beats. Without '|' Score.Play sees a
    /// single bar of eight steps, so only its check of the loop's length notices a missing chord.
    /// </summary>
    const string TitleAir = "D3+A3+F#4 G3+B3+F#4 B3+D4+F#4 E3+A3+E4 G3+B3+D4 F#3+A3+D4 G3+B3+E4 E3+A3+E4";

    /// <summary>
    /// Winter plays it on Glass and, more quietly, on Bell with the same step, so the two stay in
    /// unison.
    /// </summary>
    const string WinterMelody =
        """
          A5 . F#5 . D5  . F#5 . | A5 . B5 . A5 . .  . | G5  . E5 . C#5 . E5 . | G5  . A5 . F#5 . . .
        | D5 . E5  . F#5 . A5  . | B5 . A5 . G5 . E5 . | F#5 . A5 . E5  . G5 . | F#5 . E5 . D5  . . .
        """;

    /// <summary>The lamp goes on: the tune that all rewards quote.</summary>
    public static Track Title() => Song(64, 8, (track, beat) => track
        .Play(Glass, beat / 2, TitleMelody, 0.5)
        .Play(Pluck, beat / 2, TitleChords, 0.45)
        .Play(Air, beat * 4, TitleAir, 0.09)
        .Play(Bass, beat * 4, "D2 G2 B2 A2 G2 F#2 E2 A2", 0.24));

    /// <summary>For long thinking: sparse, the longest of all, and never in a hurry to arrive.</summary>
    public static Track Play() => Song(75, 16, (track, beat) => track
        .Play(Mallet, beat / 2,
            """
              . . F#5 . .  . A5  . | . . F#5 . E5  . D5  . | . . .  . B4 . D5  . | E5 . . . . . .    .
            | . . F#5 . .  . A5  . | . . B5  . A5  . F#5 . | . . G5 . .  . E5  . | D5 . . . . . (B4) .
            | . . D5  . .  . F#5 . | . . E5  . C#5 . .   . | . . D5 . .  . B4  . | A4 . . . . . .    .
            | . . G4  . B4 . D5  . | . . E5  . .   . C#5 . | . . D5 . B4 . F#5 . | E5 . . . . . .    .
            """, 0.55)
        .Play(Pluck, beat / 2,
            """
              D3  . A3  . E4 (F#4) . A3  | B2  . F#3 . D4 (A3)  . F#3 | G2 . D3 . B3  (D4) . F#4 | A2  . E3 . D4 (E4) . A3
            | F#2 . D3  . A3 (D4)  . F#4 | G2  . D3  . B3 (D4)  . F#4 | E3 . B3 . D4  (G4) . B3  | A2  . E3 . G3 (D4) . E4
            | B2  . F#3 . D4 (A3)  . F#3 | F#2 . C#3 . A3 (C#4) . E4  | G2 . D3 . B3  (D4) . F#4 | F#2 . D3 . A3 (D4) . A4
            | E3  . B3  . D4 (F#4) . B3  | F#2 . C#3 . A3 (E4)  . C#4 | G2 . D3 . F#3 (B3) . D4  | A2  . E3 . G3 (B3) . D4
            """, 0.42)
        .Play(Air, beat * 4,
            """
            D3+A3+E4 B3+D4+A4 G3+B3+F#4 A3+D4+E4 F#3+A3+D4 G3+B3+D4 G3+B3+E4 G3+A3+D4
            B3+D4+F#4 A3+C#4+E4 G3+B3+F#4 F#3+A3+D4 G3+D4+F#4 F#3+C#4+E4 G3+B3+D4 G3+B3+E4
            """, 0.1)
        .Play(Bass, beat * 4, "D2 B2 G2 A2 F#2 G2 E2 A2 B2 F#2 G2 F#2 E2 F#2 G2 A2", 0.24));

    /// <summary>The same table later at night: B minor, low wood, a steady pulse for levels with decoys.</summary>
    public static Track Hard() => Song(64, 8, (track, beat) => track
        .Play(Mallet, beat / 2,
            """
              B3 (F#4) D4 (F#4) C#4 (F#4) D4 (F#4) | G3  (D4)  B3  (D4)  F#3 (D4)  B3  (D4)
            | E3 (B3)  G3 (B3)  F#3 (B3)  G3 (D4)  | F#3 (C#4) A3  (C#4) E3  (C#4) A3  (E4)
            | B3 (F#4) D4 (F#4) C#4 (F#4) D4 (A4)  | A3  (E4)  C#4 (E4)  B3  (E4)  C#4 (E4)
            | G3 (D4)  B3 (D4)  A3  (D4)  B3 (F#4) | F#3 (C#4) B3  (C#4) E3  (C#4) A3  (C#4)
            """, 0.42)
        .Play(Glass, beat / 2,
            """
              . . F#5 . . . .  . | .  . . . D5 . B4 . | . . G4 . .   . B4 . | C#5 . . . .   . . .
            | . . F#5 . . . B5 . | A5 . . . E5 . .  . | . . D5 . F#5 . .  . | E5  . . . C#5 . . .
            """, 0.4)
        .Play(Air, beat * 4, "B3+D4+F#4 G3+B3+D4 G3+B3+E4 F#3+A3+C#4 B3+D4+F#4 A3+C#4+E4 G3+B3+D4 F#3+C#4+E4", 0.1)
        .Play(Bass, beat * 2, "B2 (F#2) G2 (D3) E2 (B2) F#2 (C#3) B2 (F#2) A2 (E2) G2 (D3) F#2 (F#2)", 0.24));

    /// <summary>The title tune under water: livelier, with plucked melody and glass below.</summary>
    public static Track Sea() => Song(92, 8, (track, beat) => track
        .Play(Pluck, beat / 2, TitleMelody, 0.55)
        .Play(Glass, beat / 2, TitleChords, 0.22)
        .Play(Air, beat * 4, TitleAir, 0.16)
        .Play(Bass, beat * 2, "D2 (A2) G2 (D3) B2 (F#2) A2 (E2) G2 (D3) F#2 (A2) E2 (B2) A2 (E2)", 0.24));

    /// <summary>A musical box for the winter shop.</summary>
    public static Track Winter() => Song(116, 8, (track, beat) => track
        .Play(Glass, beat / 2, WinterMelody, 0.4)
        .Play(Bell, beat / 2, WinterMelody, 0.12)
        .Play(Pluck, beat,
            """
              D3 F#4+A4 A3  F#4+A4 | D3 G4+B4 A3 F#4+A4 | A3 E4+G4  A3 C#4+G4 | A3    E4+G4  D3 F#4+A4
            | B3 D4+F#4 F#3 D4+F#4 | G3 D4+G4 B3 E4+G4  | A3 D4+F#4 A3 C#4+G4 | A3+D4 C#4+G4 D3 F#4+A4
            """, 0.4)
        .Play(Bass, beat * 4, "D2 D2 A2 A2 B2 G2 A2 D2", 0.24));

    static Track Song(double tempo, int bars, Action<Track, double> play)
    {
        // Seconds for a beat: a tempo of 64 gives 0.9375, so a half beat lasts 0.46875.
        var beat = 60 / tempo;
        // Four beats to a bar: the 16 bars of Play at 0.8 s a beat make 51.2 s, and Check reports
        // music longer than 60 s.
        var track = new Track(Kind.Music.Rate, bars * 4 * beat, loops: true);
        // The callback returns nothing, as its voices go straight into this track.
        play(track, beat);
        return track;
    }
}
