using System.Numerics;
using static Cellora.Gallery.WildEvent;

namespace Cellora.Gallery;

/// <summary>
/// Chooses what happens next, by luck and by what is on the screen. Pure luck would never get past the first level, so he has
/// errands, knows the solutions, and prefers what he has not tried yet.
/// </summary>
sealed partial class WildPlayer(int seed)
{
    static readonly Key[] keys =
    [
        Key.Enter, Key.Space, Key.Tab, Key.Backspace, Key.Delete, Key.Home, Key.End, Key.PageUp, Key.PageDown,
        Key.Up, Key.Down, Key.Left, Key.Right, Key.A, Key.C, Key.V, Key.X, Key.Z, Key.D1, Key.F1,
    ];

    static readonly (int Width, int Height)[] sizes =
        [(640, 960), (640, 1280), (430, 860), (240, 360), (1400, 900), (2560, 360), (240, 1400), (777, 777)];

    /// <summary>A day of each season, and the last of the year.</summary>
    static readonly (int Month, int Day)[] feasts = [(2, 10), (4, 5), (7, 25), (10, 30), (11, 26), (12, 20), (12, 31)];

    readonly Random luck = new(seed);

    /// <summary>Every fifth seed: he is mostly frantic, and his server is mostly ill.</summary>
    readonly bool isRough = seed % 5 == 0;
    Errand errand = Errand.None;
    bool isFrantic;
    bool isAway;
    ServerHealth health;

    /// <summary>Leaves out the events that cannot be carried out, or must not.</summary>
    public Func<WildEvent, bool> MayDo { get; set; } = static _ => true;

    /// <summary>Without an end. Each is chosen when it is asked for.</summary>
    public IEnumerable<WildEvent> Events()
    {
        while (true)
            if (!App.IsRunning)
                yield return new Restart();
            else if (Choose() is { } next && MayDo(next))
                yield return next.Rest > 0 ? next : next with { Rest = ChooseRest() };
    }

    WildEvent? Choose()
    {
        if (OneIn(errand.Solves ? 150 : 60))
            errand = Any(Errand.All);
        if (OneIn(isFrantic == isRough ? 80 : 20))
            isFrantic = !isFrantic;
        ReadSyncCode();
        if (Ads.PracticeAdCard.IsOpen && OneIn(3))
            return new Idle { Rest = Ads.PracticeAds.VideoSeconds };
        if (TextField.Current is not null && OneIn(2))
            return ChooseText();
        if (!OneIn(errand.Solves ? 12 : 2) && ChooseMove() is { } move)
            return errand.Dawdles ? new Idle { Rest = 15 } : move;
        if (errand != Errand.None && OneIn(2))
            return ChooseClick();

        return luck.Next(1000) switch
        {
            < 700 => ChooseClick(),
            < 750 => ClickAt(AnyPlace()),
            < 800 => new Press(Key.Escape),
            < 850 => new Drag(AnyPlace(), AnyPlace(), ChooseInterruption()),
            < 890 => new Wheel(AnyPlace(), luck.Next(-12, 8)),
            < 910 => new Press(Any(keys), Any([Key.None, Key.None, Key.LeftControl, Key.LeftShift])),
            < 915 => ChooseText(),
            < 935 => new Idle { Rest = OneIn(12) ? luck.Next(20, 100) : luck.Next(1, 7) },
            < 950 => ChooseSize(),
            < 960 => ChoosePause(),
            < 966 => ChooseDay(),
            < 985 => ChooseHealth(),
            < 997 => new Neighbour(luck.Next()),
            _ => new Restart(IsKilled: OneIn(2), OnOtherDevice: ChoosesOtherDevice()),
        };
    }

    float ChooseRest() => isFrantic ? Any([0, 0, 0, 0.05f, 0.1f, 0.3f]) : Any([0, 0.1f, 0.3f, 0.6f, 0.6f, 0.9f]);

    WildEvent? ChooseInterruption() =>
        OneIn(12) && Any<WildEvent>([new Press(Key.Escape), ChooseSize(), ChoosePause(), new Idle { Rest = 5 }]) is var other
            && MayDo(other) ? other : null;

    Resize ChooseSize()
    {
        var (width, height) = OneIn(4) ? (luck.Next(240, 2000), luck.Next(360, 1400)) : Any(sizes);
        return new(width, height);
    }

    Pause ChoosePause() => new(Any([0.1f, 5, 120, 7200]));

    MoveDays ChooseDay()
    {
        var (month, day) = Any(feasts);
        var toFeast = (new DateTime(Clock.Now.Year, month, day) - Clock.Now.Date).Days;
        var toMidnight = (Clock.Now.Date.AddDays(1).AddSeconds(-5) - Clock.Now).TotalDays;
        return new(Any([1, 1, 1, 2, 7, 40, -1, -30, toFeast, toFeast, toMidnight]));
    }

    /// <summary>As a rule what is broken is soon mended.</summary>
    WildEvent.Server? ChooseHealth() => health != ServerHealth.Up && !isRough ? new(health = ServerHealth.Up)
        : isRough || OneIn(3) ? new(health = Any(Enum.GetValues<ServerHealth>()))
        : null;

    /// <summary>He soon comes back to his first one.</summary>
    bool ChoosesOtherDevice()
    {
        var changes = isAway || OneIn(4);
        isAway ^= changes;
        return changes;
    }

    Vector2 AnyPlace() => new(luck.Next(Screen.Width), luck.Next(Screen.Height));

    bool OneIn(int times) => luck.Next(times) == 0;

    T Any<T>(IReadOnlyList<T> choices) => choices[luck.Next(choices.Count)];
}
