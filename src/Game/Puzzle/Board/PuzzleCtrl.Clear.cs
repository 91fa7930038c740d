using System.Collections;
using System.Numerics;

namespace Cellora;

// The finished board bursts into colour.
partial class PuzzleCtrl
{
    /// <summary>Everything runs as a wave from the block that was laid last; so long it takes for a cell's width.</summary>
    const float WaveSeconds = 0.03f;
    const float HopSeconds = 0.12f;

    /// <summary>Part of a cell's width.</summary>
    const float HopHeight = 0.08f;

    Routine? clearing;

    /// <summary>The cells hop one after the other, colour ripples past the rim of the board, and all blocks fall away.</summary>
    public void ClearAnimation()
    {
        CustomJxSoundHelper.Play("se_blockani");
        boxShadowRootWidgets.ForEach(static shadow => shadow.Owner.Active = false);
        clearing = Run(Clear());
    }

    IEnumerator Clear()
    {
        yield return Wait.Seconds(SnapSeconds + SettleSeconds); // the last block is still sliding into its place
        var origin = boxRootWidgets[currentInitRoot?.rootIndex ?? 0].Owner.WorldPosition;
        var wave = boxRootWidgets.SelectMany(static block => block.boxWidgets)
            .Select(cell => (Cell: cell, Start: WaveAt(cell.Owner.WorldPosition - origin)))
            .OrderBy(static entry => entry.Start).ToList();
        foreach (var (cell, start) in wave)
            cell.Owner.MoveYTo(cell.Owner.Y + HopHeight * BlockCoordinate.coordinate.sizeX, HopSeconds).After(start).Loop(2, yoyo: true);
        ClearRipple.Show(boardBg, ColorsOfBoard(), place => WaveAt(boardBg.ToWorld(new(place.X, place.Y)) - new Vector2(origin.X, origin.Y)));

        var passed = -2 * HopSeconds;
        foreach (var (cell, start) in wave)
        {
            while (passed < start)
            {
                yield return null;
                passed += Clock.Delta;
            }
            cell.ClearAnimation();
        }
    }

    static float WaveAt(Vector3 away) => WaveAt(new Vector2(away.X, away.Y));

    static float WaveAt(Vector2 away) => away.Length() / BlockCoordinate.coordinate.sizeX * WaveSeconds;

    Dictionary<Point, int> ColorsOfBoard() => boardInfos.Where(static cell => cell.index >= 0)
        .ToDictionary(static cell => cell.point, cell => boxRootWidgets[cell.index].colorIndex);
}
