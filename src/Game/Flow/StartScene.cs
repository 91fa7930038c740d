using System.Collections;
using System.Numerics;

namespace Cellora;

/// <summary>Plays all levels one after the other, until the game has menus.</summary>
sealed partial class StartScene : Component
{
    const float WidestCell = 96;
    const float WidestTrayCell = 50;
    const float TraySide = 16;
    const float NextLevelSeconds = 1.8f;

    readonly List<(Data.Package Package, Data.Level Level)> levels =
        [.. DataContainer.Data.packages.SelectMany(static package => package.levels, static (package, level) => (package, level))];

    int current;

    /// <summary>Canvas units in one unit of the world.</summary>
    float zoom = Screen.UnitsPerWorld;

    protected override void OnStarted()
    {
        board.onPuzzleClear += (_, _) => Run(GoOn());
        board.fadeUI = (opacity, seconds) => tools.OpacityTo(opacity, seconds);
        Screen.Resized.Add(Arrange);
        Load();
    }

    protected override void OnDestroyed() => Screen.Resized.Remove(Arrange);

    IEnumerator GoOn()
    {
        board.ClearAnimation();
        yield return Wait.Seconds(NextLevelSeconds);
        current = (current + 1) % levels.Count;
        Load();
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

    /// <summary>The tray stays where it is in the world; camera and board come to it.</summary>
    void Arrange(Vector2 screen)
    {
        var height = Screen.Units.Y;
        var room = Math.Clamp((height - 960) / 320, 0, 1);
        var trayHeight = float.Lerp(216, 312, room);
        var trayBottom = 100 + float.Lerp(24, 48, room) + 84 + float.Lerp(24, 32, room);
        (tray.Height, tray.Y) = (trayHeight + TraySide, trayBottom - TraySide);
        tools.Y = trayBottom - 84 - float.Lerp(24, 32, room);

        var slots = board.TrayBounds();
        zoom = Math.Min(WidestTrayCell / BlockCoordinate.initCoordinate.sizeX, Math.Min(560 / slots.Width, (trayHeight - 28) / slots.Height));
        camera.Size = height / 2 / zoom;
        camera.Y = (height / 2 - trayBottom - trayHeight / 2) / zoom + slots.Center.Y;
        upper.Y = slots.Center.Y + trayHeight / 2 / zoom;
        lower.Y = slots.Center.Y - trayHeight / 2 / zoom;

        var (bottom, top) = (trayBottom + trayHeight + 24, height - 112);
        var cells = board.BoardBounds().Size / BlockCoordinate.coordinate.sizeX;
        var cell = Math.Min(WidestCell, Math.Min((Screen.Units.X - 72) / cells.X, (top - bottom - 56) / cells.Y));
        BlockCoordinate.coordinate.sizeX = cell / zoom;
        BlockCoordinate.coordinate.sizeY = cell / zoom * 0.866f;
        board.Owner.Y = ((bottom + top) / 2 - height / 2) / zoom + camera.Y;
        board.Refit();
        board.ReanchorTrayBlocks();
    }
}
