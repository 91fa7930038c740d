// Shows any single page, popup or widget: NAME [--size 430x860] [--out FILE.png]. Without a name it lists them.
using System.Globalization;
using Cellora;
using Cellora.Engine;
using Cellora.Gallery;

const int SettleFrames = 90; // whatever moves at the entrance has arrived by then

if (args.Length == 0)
{
    new CelloraGame().Register();
    Console.WriteLine(string.Join('\n', Samples.Names));
    return 0;
}

Preferences.UseMemory(); // a sample must not touch the player's own
if (Option("--out") is not { } file)
    return Window.Run(new Exhibition(args[0]));

var size = (Option("--size") ?? "640x1280").Split('x');
Screen.Resize(int.Parse(size[0], CultureInfo.InvariantCulture), int.Parse(size[1], CultureInfo.InvariantCulture));
App.Start(new Exhibition(args[0]));
for (var i = 0; i < SettleFrames; i++)
    App.Step(1 / 60f);
using (var photo = Photo.Take())
    photo.Save(file);
return 0;

string? Option(string name) => Array.IndexOf(args, name) is var at and >= 0 && at + 1 < args.Length ? args[at + 1] : null;
