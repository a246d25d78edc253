/*
 * Sets up a fixed position in a game and shows it on a board. Build hands the stage to a
 * component, whose first frame makes a game, spreads each player's fighters outwards from a
 * starting field and passes the game to the stage. Then it searches from the first player's
 * starting field and marks what lies within three steps. The fighters must be placed before that
 * search, because occupied fields block it.
 */
namespace Client.Board;

/// <summary>A board in the middle of a move: two heroes with their sidekicks, what the first can reach, and one space chosen.</summary>
internal sealed class StillBoard : Component
{
    private const int Moves = 3;

    private BoardStage stage = null!;

    public static void Build(MapType map)
    {
        var stage = BoardStage.Build(map);
        SceneObject.New("Still Board").Add<StillBoard>(still => still.stage = stage);
    }

    protected override void FirstFrame()
    {
        Script.Offer("roam", _ => Start(Roam()));
        var game = stage.NewGame([PlayerCharacterType.SinbadPlayer, PlayerCharacterType.MedusaPlayer], 1);
        var hero = PlaceFighters(game, game.Players[0], 0.3f);
        PlaceFighters(game, game.Players[1], 0.7f);
        stage.Setup(game);
        ShowReach(stage.Board, game, hero);
    }

    // Over the whole board, near and far: what a restless player does at worst.
    private Routine Roam()
    {
        // Never ends, and takes one step a frame. The point looked at swings between -8 and 8 in X
        // and between -4.2 and 1.8 in Z.
        for (var t = 0f; ; t += Time.Delta)
        {
            stage.Camera.LookAt(new Vector3(8 * MathF.Sin(t * 0.7f), 0, -1.2f + 3 * MathF.Sin(t * 0.9f)), 20 + 8 * MathF.Sin(t), false);
            yield return Wait.NextFrame;
        }
    }

    // Around the space that lies nearest to a share of the way across the board.
    private static int PlaceFighters(GameModel game, Player player, float across)
    {
        var board = game.Board;
        var ids = board.Fields.Select(field => field.Id).ToList();
        // The share counts along the list of fields in its own order and must stay below 1: with
        // 40 fields, 0.3 gives index 12.
        var start = ids[(int)(ids.Count * across)];
        var free = new Queue<int>([start]);
        var seen = new HashSet<int> { start };
        foreach (var fighter in player.GetAllFighters())
        {
            // Peek throws on an empty queue, so enough unoccupied fields must be connected to the
            // start.
            while (board.GetFieldByFieldID(free.Peek())!.IsOccupied)
                Spread();
            board.GetFieldByFieldID(free.Peek())!.fighterId = fighter.fighterID;
            fighter.PlacesOnBoard = [free.Peek()];
            Spread();
        }

        return start;

        void Spread()
        {
            var at = free.Dequeue();
            foreach (var line in board.GetConnectedLines(at))
                if (seen.Add(line.OtherEnd(at)))
                    free.Enqueue(line.OtherEnd(at));
        }
    }

    private static void ShowReach(BoardController view, GameModel game, int start)
    {
        var costs = new Dictionary<int, int> { [start] = 0 };
        var open = new Queue<int>([start]);
        while (open.TryDequeue(out var at))
        {
            foreach (var line in costs[at] < Moves ? game.Board.GetConnectedLines(at) : [])
            {
                var next = line.OtherEnd(at);
                // Fields come off the queue in order of cost, so the first cost stored for a field
                // is its lowest and TryAdd turns later ones away.
                if (!game.Board.GetFieldByFieldID(next)!.IsOccupied && costs.TryAdd(next, costs[at] + 1))
                    open.Enqueue(next);
            }
        }

        costs.Remove(start);
        // Must come before the marking: a badge ignores Show while numbers are not allowed.
        view.SetCanMoveNumberBeVisible(true);
        view.SetSpacesAsAvailableToMove([.. costs.Keys], [.. costs.Values]);
        // Selecting works only on a space already marked as available. MaxBy throws if nothing can
        // be reached.
        view.GetSpaceControllerWithId(costs.MaxBy(space => space.Value).Key)?.SetAsSelected();
    }
}
