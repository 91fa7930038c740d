using System.Numerics;
using System.Runtime.InteropServices;

namespace Cellora;

// The tray in which the blocks wait.
partial class PuzzleCtrl
{
    const float HalfTrayWidth = 6.32f;
    const float AnchorHeight = 2.78f;
    const float Unmoved = 0.0001f;

    /// <summary>How large the screen shows the play area; set before a level is built.</summary>
    public float trayCenterScale = 1;

    // No cell of a turned block may leave these limits of the world.
    float topY;
    float bottomY;
    float leftX = -6.66f;
    float rightX = 6.66f;

    // Where tray and board stood when the blocks were last put in order.
    float trayAnchorWorldY = float.NaN;
    float boardAnchorWorldY = float.NaN;

    /// <summary>Moves the waiting blocks back to the tray after the screen has moved the board or the tray.</summary>
    public void ReanchorTrayBlocks()
    {
        if (!IsAlive(initPoint))
            return;

        MeasureTray();
        var moved = initPoint.WorldPosition.Y - trayAnchorWorldY - (Owner.WorldPosition.Y - boardAnchorWorldY);
        CaptureTrayAnchors();
        if (float.IsNaN(moved) || MathF.Abs(moved) < Unmoved)
            return;
        for (var i = 0; i < boxInitRootWidgets.Count; i++)
        {
            AddWorldY(boxInitRootWidgets[i], moved);
            if (!boxRootWidgets[i].isSet && boxRootWidgets[i] != InHand)
                AddWorldY(boxRootWidgets[i], moved);
        }
    }

    /// <summary>The upper edge of the board; not a number without one.</summary>
    public float GetBoardTopWorldY() =>
        BoardCells().Select(static cell => cell.WorldPosition.Y).DefaultIfEmpty(float.NaN).Max()
        + 0.577f * BlockCoordinate.coordinate.sizeX;

    /// <summary>
    /// Deals the pieces into the tray, each to the first place where it fits, and centres them there as a group.
    /// </summary>
    bool GeneratePixBlock(bool isClearPosition)
    {
        MeasureTray();
        tray = new(BlockCoordinate.initCoordinate);
        initPoint.Position = new(0, AnchorHeight * trayCenterScale, 0);
        for (var i = 0; i < currentlevel!.index.Length; i++)
            if (!Deal(currentlevel.index[i], isRotateMode ? currentlevel.rotateIndex![i] : 0, isClearPosition))
                return false;

        if (isRotateMode)
            SpreadTray();
        CentreTray();
        for (var i = 0; i < boxRootWidgets.Count; i++)
        {
            foreach (var view in ViewsOf(i))
                view.Owner.AttachKeepingWorld(Owner);
            boxInitRootWidgets[i].SetPoints(initPoint);
            // A block that starts on the board comes home to its slot, unless that is turned: then a reset deals anew.
            if (!boxRootWidgets[i].isSet || !isRotateMode)
                boxInitRootWidgets[i].points.CopyTo(CollectionsMarshal.AsSpan(boxRootWidgets[i].points));
        }
        CaptureTrayAnchors();
        return true;
    }

    bool Deal(int piece, int turns, bool isClearPosition)
    {
        var stays = isClearPosition && piece < currentlevel!.blockcount; // in the solution; only its slot is in the tray
        var slot = boxInitRootWidgets[piece];
        var views = stays ? [slot] : ViewsOf(piece);
        if (turns != 0)
            Array.ForEach(views, view => view.Turn(turns));
        Point[] cells = [.. slot.points];
        if (tray.FindPlace(cells) is not { } place)
            return false;
        tray.Claim(cells, place, piece);
        foreach (var view in views)
        {
            view.Owner.AttachTo(initPoint);
            view.Owner.Position = BlockCoordinate.initCoordinate.PuzzleToWorld(place) with { Z = view.Owner.Z };
        }
        return true;
    }

    /// <summary>Moves the dealt blocks apart, so that they seldom tangle when they are turned.</summary>
    void SpreadTray()
    {
        boxInitRootWidgets.ForEach(slot => slot.SetPoints(initPoint));
        var places = TraySpread.Arrange(boxInitRootWidgets.ConvertAll(static slot =>
            (slot.points.ToArray(), slot.boxWidgets.IndexOf(slot.rotateRoot))));
        for (var i = 0; i < places.Length; i++)
            foreach (var view in ViewsOf(i).Where(view => view.Owner.Parent == initPoint))
                view.Owner.Position = BlockCoordinate.initCoordinate.PuzzleToWorld(places[i]) with { Z = view.Owner.Z };
    }

    void CentreTray()
    {
        var (min, max) = (new Vector2(9999), new Vector2(-9999));
        foreach (var slot in boxInitRootWidgets)
            foreach (var cell in slot.boxWidgets)
            {
                var place = new Vector2(cell.Owner.WorldPosition.X, cell.Owner.WorldPosition.Y);
                (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
            }
        var anchor = new Vector2(initPoint.WorldPosition.X, initPoint.WorldPosition.Y);
        initPoint.Position -= new Vector3((min + max) / 2 - anchor, 0);
    }

    /// <summary>Where waiting blocks overlap, the later one lies on top and the other shows through it.</summary>
    void SetColorBlock(bool inclusionCurrentBlock)
    {
        foreach (var block in boxRootWidgets)
            block.boxWidgets.ForEach(static cell => cell.Cover = CellCover.None);
        foreach (var block in boxRootWidgets)
            foreach (var other in boxRootWidgets)
                if (block.rootIndex < other.rootIndex && Waits(block) && Waits(other))
                    block.SetOverlapColor(other);

        bool Waits(BoxRootWidgetHandler block) =>
            !block.isSet && (inclusionCurrentBlock || block != currentRoot) && IsInGame(block);
    }

    /// <summary>False for a decoy that was removed.</summary>
    bool IsInGame(BoxRootWidgetHandler block) =>
        block.rootIndex < currentlevel!.blockcount || fakeRootWidgets.Contains(block.rootIndex);

    void MeasureTray()
    {
        var cell = BlockCoordinate.initCoordinate;
        (topY, bottomY) = (topPosition.WorldPosition.Y - cell.sizeY / 2, bottomPosition.WorldPosition.Y + cell.sizeY / 2);
        (leftX, rightX) = (cell.sizeX / 2 - HalfTrayWidth, HalfTrayWidth - cell.sizeX / 2);
    }

    /// <summary>How broad it is shown doesn't matter: beside it stand only the page's tools, and no block belongs there.</summary>
    /// <param name="place">In the world.</param>
    bool IsInTray(Vector2 place) => place.Y > bottomPosition.WorldPosition.Y && place.Y < topPosition.WorldPosition.Y;

    void CaptureTrayAnchors() => (trayAnchorWorldY, boardAnchorWorldY) = (initPoint.WorldPosition.Y, Owner.WorldPosition.Y);

    /// <summary>The views of a piece that are turned and dealt together.</summary>
    BoxRootWidgetHandler[] ViewsOf(int piece) => [boxRootWidgets[piece], boxShadowRootWidgets[piece], boxInitRootWidgets[piece]];

    static void AddWorldY(BoxRootWidgetHandler widget, float deltaY) =>
        widget.Owner.WorldPosition += new Vector3(0, deltaY, 0);
}
