// Prints one figure a line: name, value and what we aim at. Run it with -c Release. Ends with code 1 where an aim is missed.
using Cellora.Bench;

switch (args)
{
    // Some subjects start this program anew, to measure a process that has done nothing else.
    case [nameof(StartCost), var what]:
        return StartCost.Show(what);
    case [nameof(Catalogue), var file]:
        Catalogue.Start(file);
        return 0;
    case [nameof(PlatformStart)]:
        PlatformStart.Start();
        return 0;
    case [nameof(RequestCost)]:
        RequestCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(EventCost)]:
        EventCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(ServerCost)]:
        ServerCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(ServerCost), ServerCost.FirstPicture]:
        return ServerCost.ShowFirstPicture();
    case [nameof(SyncCrowd)]:
        SyncCrowd.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(ChatCost)]:
        ChatCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(PlayCost)]:
        PlayCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(ListCost)]:
        ListCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(TitleCost)]:
        TitleCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(TitleCost), TitleCost.Title]:
        return TitleCost.ShowTitle();
    case [nameof(MenuCost)]:
        MenuCost.Run();
        return Measure.AnyMissed ? 1 : 0;
    case [nameof(MenuCost), MenuCost.OneGame]:
        MenuCost.Visit();
        return 0;
    case [nameof(LevelSpeed)]:
        LevelSpeed.Start();
        return 0;
}

GuardCost.Run();
DrawingCost.Run();
StartCost.Run();
Catalogue.Run();
BoardCost.Run();
PlayCost.Run();
ListCost.Run();
MenuCost.Run();
PlatformStart.Run();
RequestCost.Run();
EventCost.Run();
ServerCost.Run();
SyncCrowd.Run();
ChatCost.Run();
TitleCost.Run();
LevelSpeed.Run();
return Measure.AnyMissed ? 1 : 0;
