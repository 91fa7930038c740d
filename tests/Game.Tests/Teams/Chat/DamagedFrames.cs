namespace Cellora.Game.Tests;

/// <summary>Good frames, cut short, or with pieces lost, doubled or replaced.</summary>
static class DamagedFrames
{
    public const int Count = 10_000;

    static readonly string[] splinters =
    [
        "\"", "\\", "[", "]", "{", "}", ",", "-", "/",
        "null", "99999999999", "1e999", "\\ud800", "\0", "🐝", "5", "true", new('[', 99),
    ];

    public static IEnumerable<string> From(params string[] good)
    {
        var random = new Random(20);
        for (var i = 0; i < Count; i++)
        {
            var frame = good[random.Next(good.Length)];
            var at = random.Next(frame.Length);
            var rest = frame[Math.Min(frame.Length, at + random.Next(1, 6))..];
            yield return random.Next(4) switch
            {
                0 => frame[..at],
                1 => frame[..at] + rest,
                2 => frame + frame[at..],
                _ => frame[..at] + splinters[random.Next(splinters.Length)] + rest,
            };
        }
    }
}
