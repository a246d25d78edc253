/*
 * Sets up a position without playing to it and offers script commands that change what is seen.
 * Build reads the words and stores stage and heroes; FirstFrame then creates a game, writes the
 * fighters straight into its fields, and only then lets the stage make figures from them.
 * PlaceFighters and ShowReach both search the board breadth first, one to spread the fighters
 * around a place, the other to count the steps of the first hero. The commands work on the same
 * stage, or on GameModel.Instance.
 */
using System.Globalization;

namespace Workbench;

/// <summary>A board in the middle of a move: two heroes with their sidekicks, what the first can reach, and one space chosen.</summary>
internal sealed class StillBoard : Component
{
    /// <summary>
    /// Limits the search in ShowReach and is also the number shown as moves left, so the two agree.
    /// </summary>
    private const int Moves = 3;

    private BoardStage _stage = null!;
    private IReadOnlyList<PlayerCharacterType> _heroes = [];

    /// <param name="words">A map and, if you like, two heroes: "Sarpedon,Alice,InvisibleMan".</param>
    public static void Build(string words)
    {
        var parts = words.Split(',', StringSplitOptions.TrimEntries);
        if (parts.Length is not (1 or 3))
            throw new ArgumentException("A board needs a map, and two heroes or none: \"board:Sarpedon,Alice,InvisibleMan\".");
        PlayerCharacterType[] heroes = parts.Length == 3
            ? [TypedNames.ReadHero(parts[1]), TypedNames.ReadHero(parts[2])]
            : [PlayerCharacterType.SinbadPlayer, PlayerCharacterType.MedusaPlayer];
        var stage = BoardStage.Build(TypedNames.ReadMap(parts[0]));
        SceneObject.New("Still Board").Add<StillBoard>(still =>
        {
            still._stage = stage;
            still._heroes = heroes;
        });
    }

    protected override void FirstFrame()
    {
        InputScript.Offer("roam", _ => Start(Roam()));
        InputScript.Offer("marks", _ => ShowAllMarks());
        InputScript.Offer("frame", _ => FrameHeroes());
        InputScript.Offer("doors", _ => ShowDoors());
        // The text after the command is an index into FighterControllers, counted from 0; one that
        // is no number or out of range throws.
        InputScript.Offer("near", number => LookAt(Figure(number)));
        InputScript.Offer("appear", number => Figure(number).PlayShowAnimation(null));
        InputScript.Offer("fall", number => LetFall(Figure(number)));
        InputScript.Offer("strike", number =>
            _stage.Fighters.DealDmageToFighters([Figure(number).FighterModel.fighterID], 2, _stage.Camera));
        var game = _stage.NewGame(_heroes, 1);
        // The returned field is where the search for reachable spaces begins. Both players must be
        // placed before Setup and ShowReach, which read the occupied fields.
        var hero = PlaceFighters(game, game.Players[0], new(-6.5f, -1.5f));
        PlaceFighters(game, game.Players[1], new(5, 2));
        _stage.Setup(game);
        ShowReach(_stage.Board, game, hero);
        _stage.Fighters.SetMovesLeft([game.Players[0].Heroes[0].fighterID], [Moves]);
        // Take(1) leaves the list empty for a hero without sidekicks, where an index would throw.
        _stage.Fighters.SetAsMoved([.. game.Players[0].SideKicks.Take(1).Select(first => first.fighterID)]);
    }

    /// <param name="number">In the order of the players, heroes first.</param>
    private FighterController Figure(string number) => _stage.Board.FighterControllers[int.Parse(number, CultureInfo.InvariantCulture)];

    // As near as a fight ever comes.
    private void LookAt(FighterController figure) =>
        _stage.Camera.LookAt(figure.Place.Position, PerspectiveCameraController.DefaultLookAtHeight, false);

    private void LetFall(FighterController figure)
    {
        figure.PlayDissolveAnimation(null);
        // The plate belongs to another view than the figure and doesn't dissolve with it, so it is
        // hidden separately.
        _stage.Fighters.GetFighterInfoView(figure.FighterModel.fighterID)?.Hide(true);
    }

    private void FrameHeroes()
    {
        var heroes = _stage.Board.FighterControllers.OfType<HeroController>().Select(hero => hero.Place.Position);
        _stage.Camera.MoveClearViewToTransformList([.. heroes], new(ZoomOffset: 4), 1.25f);
    }

    // Each mark on two free spaces, the second one chosen; the last one heals.
    private void ShowAllMarks()
    {
        // Four states use two spaces each and the healing takes one more, so nine free spaces are
        // needed.
        var free = new Queue<SpaceController>(
            _stage.Board.SpaceControllers.Where(space => _stage.Board.GetFighterControllerOnSpace(space) is null));
        _stage.Board.SetAllSpacesAsNormal();
        foreach (var state in (SpaceState[])[SpaceState.UNAVAILABLE, SpaceState.AVAILABLE, SpaceState.AVAILABLE_MOVE,
            SpaceState.ENDANGERED])
        {
            free.Dequeue().SetState(state);
            // Peek leaves the second space in the queue, so the next line selects the same one
            // that has just got its state.
            free.Peek().SetState(state);
            free.Dequeue().SetAsSelected();
        }

        free.Dequeue().PlayHealAnimation();
    }

    // All doors may be opened or closed, and every second one is closed.
    private void ShowDoors()
    {
        foreach (var (i, door) in (_stage.Board.DoorsController?.Doors ?? []).Index())
        {
            // The even indices are closed, so the first, third and fifth door; the others keep
            // their state. The model is changed first because Refresh draws the door from it.
            if (i % 2 == 0)
                GameModel.Instance!.Board.Lines[door.BoardLine!.Id].DoorState = DoorState.Closed;
            door.Refresh(GameModel.Instance!.Board);
            door.SetIsAvailable(true);
        }
    }

    // Over the whole board, near and far: what a restless player does at worst.
    private Routine Roam()
    {
        // Has no end of its own. The three sines run at different speeds, so the path doesn't soon
        // repeat: x swings between -8 and 8, z between -4.2 and 1.8, and the height between 12 and
        // 28.
        for (var t = 0f; ; t += Time.Delta)
        {
            _stage.Camera.LookAt(new Vector3(8 * MathF.Sin(t * 0.7f), 0, -1.2f + 3 * MathF.Sin(t * 0.9f)), 20 + 8 * MathF.Sin(t), false);
            yield return Wait.NextFrame;
        }
    }

    // The hero on the free space that is nearest to a place of the map, the others around it with some air between them.
    private int PlaceFighters(GameModel game, Player player, Vector2 place)
    {
        var board = game.Board;
        // Occupied fields are left out, so the second player can't start on a field that the first
        // one has taken.
        var start = board.Fields.Where(field => !field.IsOccupied).MinBy(field => DistanceTo(field, place))!.Id;
        var around = new Queue<int>([start]);
        var seen = new HashSet<int> { start };
        var order = new List<int>();
        // Breadth first, so order lists the fields by their number of steps from the start, which
        // itself has index 0.
        while (around.TryDequeue(out var at))
        {
            order.Add(at);
            foreach (var line in board.GetConnectedLines(at))
                if (seen.Add(line.OtherEnd(at)))
                    around.Enqueue(line.OtherEnd(at));
        }

        // Keeps the indices 0, 3, 6 and so on, and drops those that are occupied. The start is
        // free and comes first, so the first fighter stands there. The queue is filled at once,
        // before any fighter changes a field.
        var free = new Queue<int>(order.Where((id, i) => i % 3 == 0 && !board.GetFieldByFieldID(id)!.IsOccupied));
        foreach (var fighter in player.GetAllFighters())
        {
            var id = free.Dequeue();
            // The field and the fighter each record the position, and both must name the same
            // place.
            board.GetFieldByFieldID(id)!.fighterId = fighter.fighterID;
            fighter.PlacesOnBoard = [id];
        }

        var fogs = player.GetFirstComponentOfType<InvisibleManFogComponent>();
        // Only a player with the fog component has any. The fogs continue in the same queue, so
        // they land on spaces that none of this player's fighters took.
        foreach (var fog in fogs?.FogFields ?? [])
            fogs!.MoveFog(fog.FogId, free.Dequeue());

        return start;
    }

    private float DistanceTo(BoardField field, Vector2 place)
    {
        // The board lies flat in x and z, so the second number of a place is compared with z.
        var at = _stage.Board.GetSpaceControllerWithId(field.Id)!.Place.Position;
        return Vector2.Distance(new Vector2(at.X, at.Z), place);
    }

    private static void ShowReach(BoardController view, GameModel game, int start)
    {
        // Holds the fewest steps to each field and also serves as the list of fields already seen.
        var costs = new Dictionary<int, int> { [start] = 0 };
        var open = new Queue<int>([start]);
        while (open.TryDequeue(out var at))
        {
            // A field that costs 3 steps is kept but not left again, since its neighbours would
            // cost 4.
            foreach (var line in costs[at] < Moves ? game.Board.GetConnectedLines(at) : [])
            {
                var next = line.OtherEnd(at);
                // A PlayerID above 0 blocks the way; 0 or less, so an empty field or a piece of
                // player 0, lets it through. TryAdd keeps the first cost, which is the lowest in
                // this search.
                if (game.Board.GetFieldByFieldID(next)!.fighterId.PlayerID <= 0 && costs.TryAdd(next, costs[at] + 1))
                    open.Enqueue(next);
            }
        }

        // Friends let each other through, but nobody stops on them.
        foreach (var field in game.Board.Fields.Where(field => field.IsOccupied))
            costs.Remove(field.Id);
        view.SetCanMoveNumberBeVisible(true);
        // Keys and values of one unchanged dictionary come in the same order, so each space gets
        // its own number.
        view.SetSpacesAsAvailableToMove([.. costs.Keys], [.. costs.Values]);
        // Chooses a space at the greatest distance, the first of equals. At least one space must
        // be left, as MaxBy throws on an empty dictionary here.
        view.GetSpaceControllerWithId(costs.MaxBy(space => space.Value).Key)?.SetAsSelected();
    }
}
