using System.Globalization;
using System.Text;
using Cellora.Gallery;
using Cellora.Teams;
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// A chat full of lines, and a list full of names, that a stranger has made as costly as he can, against plain ones. What they
/// cost is mostly paid once in a run, so each round is a process of its own.
/// </summary>
static class StrangerCost
{
    const int Rounds = 3;
    const int Lines = 200;

    /// <summary>Our server lets no more through in a line of the chat, and far less in a name.</summary>
    const int Letters = 96;

    /// <summary>What a game can type.</summary>
    const int PlainLetters = 90;

    static readonly string[] kinds = ["plain", "unassigned", "rare", "mixed", "pictures", "marks", "breaks"];

    public static void Run()
    {
        foreach (var screen in new[] { nameof(OpenChat), nameof(OpenList) })
        {
            var plain = 0.0;
            foreach (var kind in kinds)
            {
                var best = Enumerable.Range(0, Rounds).Min(_ => Anew.Run(nameof(StrangerCost), screen, kind)[0]);
                if (kind == kinds[0])
                    Measure.Print($"{screen} with {Lines} plain texts", plain = best, "ms");
                else
                    Measure.AtMost(2, $"{screen} with {Lines} texts, {kind}", best / plain, "times that of plain ones");
            }
        }
    }

    public static void OpenChat(string kind)
    {
        var texts = Texts(kind);
        var log = texts.Select(static (text, i) => new
        {
            _id = $"{i}", teamId = ScriptedTeams.MyTeam, type = "n", userId = "stranger", userName = text, context = text,
            createdAt = Clock.UtcNow,
        }).ToArray();
        Tell(game => game.ScriptOwnTeam().OpenTeams().Chat.Emit("chatlog", log), static game =>
        {
            game.Pass(0.5f);
            if (TeamDBController.Instance.Chats.Count != Lines)
                throw new InvalidOperationException("The chat is not full, so its time would say nothing.");
        });
    }

    public static void OpenList(string kind)
    {
        var texts = Texts(kind);
        Tell(game => game.ScriptTeams(texts), static game => game.OpenTeams());
    }

    static void Tell(Action<SteppedGame> prepare, Action<SteppedGame> open)
    {
        var console = Console.Out;
        Console.SetOut(TextWriter.Null); // only the figure goes there
        using var game = new SteppedGame();
        Screen.Resize(640, 1280);
        using var picture = SKSurface.Create(new SKImageInfo(Screen.Width, Screen.Height));
        game.StartSetups();
        prepare(game);
        GC.Collect(); // as the started game does; else only some rounds would pay for a collection
        var start = ThreadTime.Milliseconds;
        open(game); // undrawn: the many pictures of the way there would hide what the texts cost
        Renderer.Target = picture.Canvas;
        game.Step();
        var time = ThreadTime.Milliseconds - start;
        Console.SetOut(console);
        Anew.Tell(time);
    }

    static string[] Texts(string kind)
    {
        var luck = new Random(1);
        var signs = Enumerable.Range(0x20, 0x10FFFF - 0x20).Where(Rune.IsValid).Select(static code => new Rune(code))
            .ToLookup(Rune.GetUnicodeCategory);
        var letters = signs[UnicodeCategory.OtherLetter].ToArray();
        var pictures = signs[UnicodeCategory.OtherSymbol].Where(static sign => sign.Value > 0x1F000).ToArray();
        var marks = signs[UnicodeCategory.NonSpacingMark].ToArray();
        var unassigned = signs[UnicodeCategory.OtherNotAssigned].ToArray();
        var length = kind == kinds[0] ? PlainLetters : Letters;
        return
        [
            .. Enumerable.Range(0, Lines * length).Select(SignAt).Chunk(length).Select(static line => string.Concat(line)),
        ];

        Rune SignAt(int place) => kind switch
        {
            "unassigned" => unassigned[place % unassigned.Length],
            "rare" => letters[luck.Next(letters.Length)],
            "mixed" => new Rune(place % 2 == 0 ? 'a' + luck.Next(26) : 0x4E00 + luck.Next(0x5000)),
            "pictures" => pictures[luck.Next(pictures.Length)],
            "marks" => place % 20 == 0 ? new Rune('a') : marks[luck.Next(marks.Length)],
            "breaks" => new Rune(place % 2 == 0 ? 'a' : '\n'),
            _ => new Rune(luck.Next(6) == 0 ? ' ' : 'a' + luck.Next(26)),
        };
    }
}
