/*
 * Loads a saved game, brings it to the next real decision and lets the computer choose a move
 * there. Run passes Show to the search, which prints and collects each tree as it is reported; the
 * chosen move or the fault follows. A fault counts as a fallback and makes the command fail.
 */
using Orvane.AI;

namespace Tools;

/// <summary>
/// Shows how the computer opponent thinks about one position: its searches, their lines, and the move that comes of them.
/// </summary>
public static class ThinkCommand
{
    public static int Run(Arguments args)
    {
        var game = GameModelSaveLoad.LoadGameModel(args.Word(0, "The saved game"), args.Number("--back", 0));
        var run = new GameRun(game, []);
        // Answers that the rules give by themselves are played first, so that the search starts
        // where a player has to choose. This may also end the game, hence the check behind the
        // loop.
        while (AkcjeAutomatyczne.AutomaticPAD(game, game.GetFirstExpectedOwnerId()) is { } automatic)
            run.Give(new GivenAnswer(automatic, PerformType_Core.Automatically));
        if (run.Result is not null)
            throw new ArgumentsException("This game is over.");

        var player = game.GetFirstExpectedOwnerId();
        // Without --player, the seat thinks with the strength it has in the saved game.
        var strength = args.Text("--player") is { } kind ? DeciderKinds.Find(kind).Seat : game.GetPlayerType(player);
        var trees = new List<SearchTree>();
        var computed = new AIAlghoritmerFasada(game) { Values = AIStaticValues.For(strength), Searched = Show }.ComputeMove(player);
        // Only the tree of the first search is written, and nothing if there was none.
        if (args.Text("--tree") is { } file && trees is [var first, ..])
            File.WriteAllText(file, GephiSerializer.GetGraph(first));
        Console.WriteLine(computed.Fault?.ToString() ?? string.Join(", ", computed.Move.Actions.Select(answer => answer.GetType().Name)));
        Console.WriteLine($"searches {trees.Count}, answers {computed.Move.Actions.Count}, fallbacks {(computed.Fault is null ? 0 : 1)}");
        return computed.Fault is null ? ExitCode.Ok : ExitCode.Failed;

        void Show(AIAlghoritmerSkirmora search)
        {
            trees.Add(search.Tree);
            foreach (var child in search.Tree.Childs(SearchTree.Root))
            {
                var vertex = search.Tree[child];
                // A child without visits is divided by 1 instead of 0.
                var mean = vertex.scoreValue / Math.Max(1, vertex.howManyTimesVisited);
                Console.WriteLine($"  {vertex.MoveType}: {vertex.howManyTimesVisited} visits, {mean}");
            }

            Console.WriteLine(search);
        }
    }
}
