using System.Numerics;

namespace Cellora.Tools;

// Grid and board stand in the world; the camera brings them to the room between the panels.
partial class EditSceneHandler
{
    const float CellWidth = 1.78f, CellHeight = 1.54148f;

    /// <summary>In canvas units.</summary>
    const float WidestCell = 84, BoardMargin = 32;

    /// <summary>All of the tray, in the world: a turned block may need it.</summary>
    static readonly Vector2 trayRoom = new(13.2f, 6.1f);

    public static void InitMapInfo(int sizex, int sizey)
    {
        var grid = BlockCoordinate.coordinate;
        (grid.width, grid.height, grid.sizeX, grid.sizeY) = (sizex, sizey, CellWidth, CellHeight);
    }

    /// <summary>Fits what is shown into the window as it is now.</summary>
    public void ApplyBannerLayout()
    {
        if (editDrawCtrl.IsActive)
            LookAtGrid();
        else if (puzzleCtrl.IsActive)
            LookAtBoard();
    }

    void LookAtGrid()
    {
        var (grid, room) = (BlockCoordinate.coordinate, OnScreen(stage));
        var size = new Vector2(grid.sizeX * (grid.width * 0.75f + 0.25f), grid.sizeY * (grid.height + 0.5f));
        Look(new(0, grid.sizeY / 4), room.Center, Math.Min(room.Width / size.X, room.Height / size.Y));
    }

    void LookAtBoard()
    {
        var (grid, room, trayOnScreen) = (BlockCoordinate.coordinate, OnScreen(stage), OnScreen(tray));
        var zoom = Math.Min(trayOnScreen.Width / trayRoom.X, trayOnScreen.Height / trayRoom.Y);
        var middle = puzzleCtrl.TrayBounds().Center.Y;
        Look(new(0, middle), trayOnScreen.Center, zoom);
        (puzzleCtrl.topPosition.Y, puzzleCtrl.bottomPosition.Y) = (middle + trayRoom.Y / 2, middle - trayRoom.Y / 2);

        var fitting = (room.Size - new Vector2(BoardMargin * canvas.PixelsPerUnit)) / (puzzleCtrl.BoardBounds().Size / grid.sizeX);
        grid.sizeX = Math.Min(WidestCell * canvas.PixelsPerUnit, Math.Min(fitting.X, fitting.Y)) / zoom;
        grid.sizeY = grid.sizeX * CellHeight / CellWidth;
        puzzleCtrl.Owner.Y = cam.ScreenToWorld(room.Center).Y;
        puzzleCtrl.Refit();
        puzzleCtrl.ReanchorTrayBlocks();
    }

    /// <param name="zoom">Pixels for a unit of the world.</param>
    void Look(Vector2 inWorld, Vector2 onScreen, float zoom)
    {
        var way = (onScreen - Screen.Size / 2) / zoom;
        cam.Size = Screen.Height / 2f / zoom;
        (cam.X, cam.Y) = (inWorld.X - way.X, inWorld.Y - way.Y);
    }

    static Rect OnScreen(Element element) => Rect.Between(element.ToScreen(element.Rect.Min), element.ToScreen(element.Rect.Max));
}
