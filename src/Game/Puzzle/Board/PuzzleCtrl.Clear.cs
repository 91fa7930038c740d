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

    /// <summary>For players who prefer less motion.</summary>
    const float FadeSeconds = 0.12f;

    Routine? clearing;

    /// <summary>The cells hop one after the other, colour ripples past the rim of the board, and all blocks fall away.</summary>
    public void ClearAnimation()
    {
        LetGo();
        isBlockedGame = true; // whoever took a block off now and laid it again would clear the level twice
        CustomJxSoundHelper.Play("se_blockani");
        boxShadowRootWidgets.ForEach(static shadow => shadow.Owner.Active = false);
        clearing = Run(Clear());
    }

    IEnumerator Clear()
    {
        yield return Wait.Seconds(SnapSeconds + SettleSeconds); // the last block is still sliding into its place
        if (Device.PrefersLessMotion)
        {
            boxRootWidgets.FindAll(block => !Stays(block)).ForEach(FadeAway);
            yield break;
        }

        var size = BlockCoordinate.coordinate.sizeX;
        var origin = boxRootWidgets[currentInitRoot?.rootIndex ?? 0].Owner.WorldPosition;
        var wave = boxRootWidgets.SelectMany(static block => block.boxWidgets, (block, cell) =>
                new WaveCell(cell, ReachedAfter(cell.Owner.WorldPosition), Stays(block)))
            .Where(static entry => entry.Cell.Owner.ActiveInTree) // a removed decoy is gone
            .OrderBy(static entry => entry.Start).ToList();
        foreach (var (cell, start, _) in wave)
            cell.Owner.MoveYTo(cell.Owner.Y + HopHeight * size, HopSeconds).After(start).Loop(2, yoyo: true);
        ClearRipple.Show(boardBg, ColorsOfBoard(), ReachedAfter);

        var passed = -2 * HopSeconds;
        foreach (var (cell, start, stays) in wave)
        {
            while (passed < start)
            {
                yield return null;
                passed += Clock.Delta;
            }
            cell.ClearAnimation(stays);
        }

        float ReachedAfter(Vector3 place) => new Vector2(place.X - origin.X, place.Y - origin.Y).Length() / size * WaveSeconds;
    }

    bool Stays(BoxRootWidgetHandler block) => keepsPicture && block.isSet;

    static void FadeAway(BoxRootWidgetHandler block)
    {
        block.isPermitClick = false;
        block.Owner.FadeOut(FadeSeconds, deActivate: true);
    }

    Dictionary<Point, int> ColorsOfBoard() => boardInfos.Where(static cell => cell.index >= 0)
        .ToDictionary(static cell => cell.point, cell => boxRootWidgets[cell.index].colorIndex);

    /// <summary>A class, because queries over a new kind of tuple take half a frame to load when they first run.</summary>
    sealed record WaveCell(BoxWidgetHandler Cell, float Start, bool Stays);
}
