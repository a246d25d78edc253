namespace Orvane.AI;

/// <summary>A door on a fighter's way, with the spaces before and behind it.</summary>
public readonly record struct DoorCrossing(int Door, int Before, int Behind);

/// <summary>Where a fighter or a fog token can get to: a flood over the masks of neighbours, one movement point at a time.</summary>
public readonly struct Walk
{
    /// <summary>No shortest way crosses more doors than this.</summary>
    public const int MostCrossings = 16;

    private const int CostOfClosedDoor = 1 + LogicConst.CostOfOpeningADoor;

    private readonly AIBoard _board;
    private readonly int _doorsKey;
    private readonly int _start;
    private readonly ulong _blocked;
    private readonly ulong _fog;

    /// <summary>A door is opened standing, so not from the space of somebody else.</summary>
    private readonly ulong _opensFrom;

    /// <summary>For what no fighter stops, as fog.</summary>
    public Walk(AIGameState state, int start)
    {
        _board = state.Board;
        _doorsKey = state.DoorsKey;
        _start = start;
    }

    /// <param name="fighter">One that stands on the board.</param>
    public Walk(AIGameState state, int fighter, bool passesEnemies, bool opensDoors) : this(state, state.Fighter(fighter).currentFieldID)
    {
        var player = PlayerOfFighter(fighter);
        _blocked = passesEnemies ? 0 : state.EnemiesOf(player);
        _fog = state.Player(player).Character == FighterCharacterType.InvisibleMan ? state.FogOf(player) : 0;
        _opensFrom = opensDoors && _doorsKey != 0 ? ~state.Occupied | Bits.Of(_start) : 0;
    }

    /// <summary>All spaces within the range, also the start and those that can only be passed.</summary>
    public ulong Reach(int range) => Flood(range, []);

    /// <summary>Follows a cheapest way to a space in reach.</summary>
    /// <param name="crossings">Receives the doors on the way, the last one first.</param>
    /// <returns>How many doors there are.</returns>
    public int FindDoorsOnTheWay(int target, Span<DoorCrossing> crossings, out int cost)
    {
        Span<ulong> byCost = stackalloc ulong[MostSpaces + 1];
        Flood(MostSpaces, byCost);
        cost = 0;
        while (!Bits.Has(byCost[cost], target))
            cost++;

        var count = 0;
        for (int space = target, left = cost; left > 0;)
        {
            var jumps = JoinedTo(Bits.Of(space)) & byCost[left - 1];
            var steps = jumps != 0 ? jumps : _board.Neighbours(_doorsKey, space) & byCost[left - 1];
            left -= steps != 0 ? 1 : CostOfClosedDoor;
            var before = Bits.First(steps != 0 ? steps : BehindClosedDoors(space) & byCost[left] & _opensFrom);
            if (jumps == 0 && _board.DoorBetween(before, space) is >= 0 and var door)
                crossings[count++] = new DoorCrossing(door, before, space);
            space = before;
        }

        return count;
    }

    private ulong Flood(int range, Span<ulong> byCost)
    {
        var reached = Bits.Of(_start);
        var front = reached;
        ulong behindDoors = 0;
        for (var cost = 0; (front | behindDoors) != 0; cost++)
        {
            if (!byCost.IsEmpty)
                byCost[cost] = front;
            if (cost >= range)
                break;
            var next = behindDoors | JoinedTo(front);
            foreach (var space in new Bits(front))
                next |= _board.Neighbours(_doorsKey, space);
            behindDoors = 0;
            foreach (var space in new Bits(front & _opensFrom))
                behindDoors |= BehindClosedDoors(space);
            front = next & ~reached & ~_blocked;
            reached |= front;
        }

        return reached;
    }

    private ulong BehindClosedDoors(int space) => _board.Neighbours(0, space) & ~_board.Neighbours(_doorsKey, space);

    private ulong JoinedTo(ulong spaces) =>
        ((spaces & _fog) != 0 ? _fog : 0) | ((spaces & _board.SecretPassages) != 0 ? _board.SecretPassages : 0);
}
