/*
 * Copies an object whose component refers to things inside and outside the copied tree, through
 * fields, a list, a delegate and an event. Then it checks which references were redirected to the
 * copy and which were kept, and that destroying the copy leaves the source alone.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class CopyTests : EngineTest
{
    sealed class Cell : Component
    {
        public SceneObject? Shadow;
        public SceneObject? Board;
        public List<SceneObject> Marks = [];
        public Action? Clicked;
        public event Action? Left;
        public int Clicks;

        public void Click() => Clicks++;
        public void Leave() => Left?.Invoke();
    }

    [Fact]
    public void A_copy_has_the_present_state_and_leads_its_own_life()
    {
        var board = Scenes.Add(new SceneObject("board") { Position = new(1, 2, 0), Scale = 2 });
        var shadow = new SceneObject("shadow");
        var cell = new Cell { Shadow = shadow, Board = board, Marks = [shadow, board] };
        var view = new SceneObject("cell") { shadow, cell };
        (view.Position, cell.Clicked) = (new(1, 1, -1), cell.Click);
        // Under the board at (1, 2, 0) with scale 2, the local place (1, 1, -1) becomes (3, 4,
        // -1): x and y are scaled, z is only added.
        board.Add(view);
        var left = 0;
        cell.Left += () => left++;

        var copy = view.Copy();
        var twin = copy.FindComponent<Cell>()!;
        Scenes.Add(copy);
        Assert.Equal((view.WorldPosition, 2f), (copy.Position, copy.Scale));
        // What lies inside the copied tree is replaced by its counterpart, in lists too. The board
        // lies outside and stays the same object.
        Assert.Same(copy.Children[0], twin.Shadow);
        Assert.Same(board, twin.Board);
        Assert.Equal([copy.Children[0], board], twin.Marks);
        // The delegate was bound to the source's Click and must now count on the twin. The handler
        // of the event is not taken along, so left stays 0.
        twin.Clicked!();
        twin.Leave();
        Assert.Equal((0, 1, 0), (cell.Clicks, twin.Clicks, left));

        copy.DestroyNow();
        Assert.True(IsAlive(view) && IsAlive(cell) && IsAlive(shadow));
        Assert.Equal(new Vector3(3, 4, -1), view.WorldPosition);
    }
}
