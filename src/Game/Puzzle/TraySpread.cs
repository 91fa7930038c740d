namespace Cellora;

/// <summary>
/// Gives the blocks of a rotate level room to turn. Starting from the tight deal, each block in turn moves to where its six turns
/// meet and touch those of the others least often, until nothing gets better.
/// </summary>
sealed class TraySpread
{
    const int Turns = 6;
    const int Rounds = 4;

    // What a place costs: each pair of turns that meet or only touch, each turn that hits the tray's edge, and about 1 for a cell
    // off centre.
    const int MeetingCost = 100;
    const int TouchCost = 10;
    const int EdgeCost = 30;

    /// <summary>One place of a block. Cells are bits: in each turn those it covers, and with them those around.</summary>
    sealed record Seat(Point First, UInt128[] Covered, UInt128[] Around, int Awkwardness);

    readonly Coordinate grid = BlockCoordinate.initCoordinate;

    /// <summary>Where the first cell of each block goes. No two blocks touch there, as in the deal.</summary>
    /// <param name="blocks">The cells of each block as it was dealt, and which of them it turns about.</param>
    public static Point[] Arrange(IReadOnlyList<(Point[] Cells, int Pivot)> blocks)
    {
        var spread = new TraySpread();
        var choices = blocks.Select(block => spread.SeatsOf(block.Cells, block.Pivot)).ToArray();
        // Whoever moves first may take the room that the others need, so each block is the first once.
        var best = Enumerable.Range(0, blocks.Count)
            .Select(first => Spread([.. blocks.Select((block, i) => choices[i].Find(seat => seat.First == block.Cells[0])!)], choices, first))
            .MinBy(static seats => seats.Select((seat, block) => Cost(seats, block, seat)).Sum());
        return Array.ConvertAll(best ?? [], static seat => seat.First);
    }

    static Seat[] Spread(Seat[] seats, List<Seat>[] choices, int first)
    {
        for (var (round, hasMoved) = (0, true); round < Rounds && hasMoved; round++)
        {
            hasMoved = false;
            for (var i = 0; i < seats.Length; i++)
            {
                var block = (first + i) % seats.Length;
                hasMoved |= Improve(seats, block, choices[block]);
            }
        }
        return seats;
    }

    static bool Improve(Seat[] seats, int block, List<Seat> choices)
    {
        var before = seats[block];
        var least = Cost(seats, block, before);
        foreach (var choice in choices)
            if (Cost(seats, block, choice) is var cost && cost < least)
                (least, seats[block]) = (cost, choice);
        return seats[block] != before;
    }

    static int Cost(Seat[] seats, int block, Seat seat)
    {
        for (var other = 0; other < seats.Length; other++)
            if (other != block && (seat.Covered[0] & seats[other].Around[0]) != 0)
                return int.MaxValue;

        var cost = seat.Awkwardness;
        for (var other = 0; other < seats.Length; other++)
            for (var turn = 0; other != block && turn < Turns; turn++)
                for (var its = 0; its < Turns; its++)
                    if ((seat.Around[turn] & seats[other].Covered[its]) != 0)
                        cost += (seat.Covered[turn] & seats[other].Covered[its]) != 0 ? MeetingCost : TouchCost;
        return cost;
    }

    List<Seat> SeatsOf(Point[] cells, int pivot)
    {
        var shapes = Enumerable.Range(0, Turns).Select(turn => BlockShape.Turn(cells, turn)).ToArray();
        var seats = new List<Seat>();
        for (var x = 0; x < grid.width; x++)
            for (var y = 0; y < grid.height; y++)
                if (SeatAt(shapes, pivot, new(x, y)) is { } seat)
                    seats.Add(seat);
        return seats;
    }

    Seat? SeatAt(Point[][] shapes, int pivot, Point place)
    {
        var dealt = Move(shapes[0], pivot, place);
        if (!Array.TrueForAll(dealt, grid.Contains))
            return null;

        // A block that hits the tray's edge is pushed from under the pointer; a central place looks better.
        var awkwardness = Math.Abs(2 * place.X - grid.width + 1) / 2 + 2 * Math.Abs(2 * place.Y - grid.height + 1);
        var (covered, around) = (new UInt128[Turns], new UInt128[Turns]);
        for (var turn = 0; turn < Turns; turn++)
        {
            var turned = Move(shapes[turn], pivot, place);
            awkwardness += Array.TrueForAll(turned, grid.Contains) ? 0 : EdgeCost;
            turned = PushedIn(turned);
            covered[turn] = Bits(turned);
            around[turn] = turned.Aggregate(covered[turn], (bits, cell) => bits | Bits(Coordinate.Neighbours(cell)));
        }
        return new(dealt[0], covered, around, awkwardness);
    }

    Point[] PushedIn(Point[] cells)
    {
        for (var index = 0; index < cells.Length; index++)
            if (cells[index] is var cell && !grid.Contains(cell))
                cells = Move(cells, index, new(Math.Clamp(cell.X, 0, grid.width - 1), Math.Clamp(cell.Y, 0, grid.height - 1)));
        return cells;
    }

    static Point[] Move(Point[] cells, int held, Point place) =>
        Array.ConvertAll(cells, cell => Coordinate.Move(cell, cells[held], place));

    UInt128 Bits(Point[] cells)
    {
        UInt128 bits = 0;
        foreach (var cell in cells)
            if (grid.Contains(cell))
                bits |= UInt128.One << grid.PuzzleToIndex(cell);
        return bits;
    }
}
