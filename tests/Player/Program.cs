using System.Globalization;
using Cellora.Engine;
using Cellora.Playing;

// Plays the real game in its real window with the real mouse: dotnet run --project tests/Player -- --levels 30
var at = Array.IndexOf(args, "--levels");
var levels = at >= 0 && at + 1 < args.Length ? int.Parse(args[at + 1], CultureInfo.InvariantCulture) : 3;
using var folder = new PlayerFolder(); // what it clears is not the player's
return Window.Run(new PlayedGame(levels));
