using System.Collections;
using System.Numerics;

namespace Cellora.Flow;

/// <summary>Plays all levels one after the other, from the first that isn't cleared yet, until the game has menus.</summary>
sealed partial class StartScene : Component
{
    // Canvas units.
    const float WideScreen = 1240;
    const float TopBar = 112;
    const float Banner = 100;
    const float WidestCell = 96;
    const float WidestTrayCell = 50;
    const float TrayWidth = 592;
    const float ToolWidth = 240;
    const float ToolHeight = 84;
    const float SideColumn = 456;

    /// <summary>In units of the world, like the width of the tray that a turned block may use.</summary>
    const float TurningRoom = 12.64f;
    const float NextLevelSeconds = 1.8f;

    readonly List<(Data.Package Package, Data.Level Level)> levels =
        [.. DataContainer.Data.packages.SelectMany(static package => package.levels, static (package, level) => (package, level))];

    int current;
    float fadedTo = 1;

    /// <summary>Canvas units in one unit of the world.</summary>
    float zoom = Screen.UnitsPerWorld;

    static bool IsWide => Screen.Units.X >= WideScreen;

    protected override void OnStarted()
    {
        board.onPuzzleClear += (_, _) => Run(GoOn());
        board.fadeUI = FadeTools;
        Screen.Resized.Add(Arrange);
        current = Math.Max(0, levels.FindIndex(static entry => !entry.Level.record.isClear));
        Load();
    }

    protected override void OnDestroyed() => Screen.Resized.Remove(Arrange);

    /// <summary>Lets the player enjoy the finished board; a click goes on at once.</summary>
    IEnumerator GoOn()
    {
        using var pause = new ScreenLock(); // whoever took a block off now and laid it again would clear the level twice
        KeepClear(levels[current].Level);
        board.ClearAnimation();
        var passed = 0f;
        do
        {
            yield return null;
            passed += Clock.Delta;
        }
        while (passed < NextLevelSeconds && !Input.WentDown(MouseButton.Left));
        current = (current + 1) % levels.Count;
        Load();
    }

    static void KeepClear(Data.Level level)
    {
        level.record.isClear = true;
        level.SaveContext();
        Preferences.Save();
    }

    void FadeTools(float opacity, float seconds)
    {
        if (opacity == fadedTo)
            return;
        fadedTo = opacity;
        Tweens.Kill(tools);
        tools.OpacityTo(opacity, seconds);
    }

    void Load()
    {
        var (package, level) = levels[current];
        (DataContainer.Data.currentPackage, DataContainer.Data.currentLevel) = (package, level);
        (title.Text, caption.Text) = ($"Level {level.num + 1}", package.display);
        (BlockCoordinate.coordinate.width, BlockCoordinate.coordinate.height) = (level.width, level.height);
        board.LoadLevel(level, false, false, level.isRotate, false);
        remove.Active = board.IsFakeBlockLeft();
        Arrange(Screen.Size);
    }

    /// <summary>
    /// Board above tray above tools; where the window is wide, title and tools stand beside them and leave the height to the
    /// board. The tray stays where it is in the world: camera and board come to it.
    /// </summary>
    void Arrange(Vector2 screen)
    {
        var (width, height) = (Screen.Units.X, Screen.Units.Y);
        var room = Math.Clamp((height - Screen.Reference.Y) / 320, 0, 1);
        var (trayHeight, gap) = (float.Lerp(216, 312, room), float.Lerp(24, 40, room));
        var trayBottom = Banner + gap + (IsWide ? 0 : ToolHeight + gap);
        (tray.Height, tray.Y) = (trayHeight, trayBottom);
        SizeTools();
        (tools.X, tools.Y) = IsWide ? (SideColumn, trayBottom) : (0, Banner + gap);
        title.X = caption.X = IsWide ? -SideColumn : 0;

        LookAtTray(trayBottom + trayHeight / 2, trayHeight, height);
        var (bottom, top) = (trayBottom + trayHeight + gap, height - (IsWide ? gap : TopBar));
        var cells = board.BoardBounds().Size / BlockCoordinate.coordinate.sizeX;
        var cell = Math.Min(WidestCell, Math.Min((width - 72) / cells.X, (top - bottom - 40) / cells.Y)) / zoom;
        (BlockCoordinate.coordinate.sizeX, BlockCoordinate.coordinate.sizeY) = (cell, cell * 0.866f);
        board.Owner.Y = ((bottom + top) / 2 - height / 2) / zoom + camera.Y;
        board.Refit();
        board.ReanchorTrayBlocks();
    }

    void SizeTools()
    {
        tools.Columns = IsWide ? 1 : 3;
        tools.CellSize = new(IsWide ? ToolWidth : remove.Active ? (TrayWidth - 40) / 3 : (TrayWidth - 20) / 2, ToolHeight);
    }

    /// <summary>
    /// Shows the waiting blocks as large as the tray allows; where they can be turned, they need all of its width.
    /// </summary>
    void LookAtTray(float middle, float trayHeight, float height)
    {
        var slots = board.TrayBounds();
        var room = DataContainer.Data.currentLevel!.isRotate ? TurningRoom : slots.Width;
        zoom = Math.Min((TrayWidth - 32) / room, (trayHeight - 28) / slots.Height);
        zoom = Math.Min(zoom, WidestTrayCell / BlockCoordinate.initCoordinate.sizeX);
        camera.Size = height / 2 / zoom;
        camera.Y = (height / 2 - middle) / zoom + slots.Center.Y;
        upper.Y = slots.Center.Y + trayHeight / 2 / zoom;
        lower.Y = slots.Center.Y - trayHeight / 2 / zoom;
    }
}
