/*
 * Plays a whole game with random players and shows each answer on the board. The Build methods
 * read or draw heroes, map and seed and hand them to a component, whose first frame creates the
 * game and starts the routine Play. Play advances the game by one step, animates the answer and
 * waits for it before the next step. An endless replay finally loads the random scene again, which
 * draws a new game.
 */
using System.Globalization;

namespace Workbench;

/// <summary>A game that plays itself on the board, at the speed at which people watch.</summary>
internal sealed class ReplayScene : Component
{
    private const int AnswersInAFrame = 40;
    private const float LongestTravel = 1.5f, PauseAtTheEnd = 6;

    private BoardStage _stage = null!;
    private IReadOnlyList<PlayerCharacterType> _heroes = [];
    private int _seed;
    private bool _isEndless;

    /// <param name="words">Heroes, the map and the seed: "Sinbad,Medusa,Sarpedon,1".</param>
    public static void Build(string words)
    {
        var parts = words.Split(',', StringSplitOptions.TrimEntries);
        // Four parts are two heroes, six are four heroes; the last part is the seed and the one
        // before it the map.
        if (parts.Length is not (4 or 6) || !int.TryParse(parts[^1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var seed))
            throw new ArgumentException("A replay needs two or four heroes, a map and a number: \"replay:Sinbad,Medusa,Sarpedon,1\".");
        Build([.. parts[..^2].Select(TypedNames.ReadHero)], TypedNames.ReadMap(parts[^2]), seed, false);
    }

    /// <summary>One random game after the other.</summary>
    public static void BuildRandom()
    {
        var chance = new Random();
        var all = EnumsLogic.GetAllPlayerCharacterTypes();
        var first = all[chance.Next(all.Count)];
        // Taken out so that the second draw can't give the same hero.
        all.Remove(first);
        var maps = Enum.GetValues<MapType>().Where(map => map != MapType.Invalid).ToArray();
        Build([first, all[chance.Next(all.Count)]], maps[chance.Next(maps.Length)], chance.Next(), true);
    }

    private static void Build(IReadOnlyList<PlayerCharacterType> heroes, MapType map, int seed, bool isEndless)
    {
        var stage = BoardStage.Build(map);
        SceneObject.New("Replay").Add<ReplayScene>(r =>
        {
            r._stage = stage;
            r._heroes = heroes;
            r._seed = seed;
            r._isEndless = isEndless;
        });
    }

    protected override void FirstFrame()
    {
        var game = _stage.NewGame(_heroes, _seed);
        game.StartGame();
        _stage.Setup(game);
        // Each player gets a seed of its own: seed 1 gives 31 and 32. A large seed may overflow,
        // and unchecked lets it wrap.
        Start(Play(new GameRun(game, [.. _heroes.Select((_, player) => new RandomPlayer(unchecked(_seed * 31 + player)))])));
    }

    private Routine Play(GameRun run)
    {
        var quiet = 0;
        while (run.Result is null)
        {
            run.Step();
            // The camera's flight ends before the answer itself is animated.
            if (run.Answers[^1].Action is FinishCurrentFighterMovePAD)
                yield return Wait.Inner(LookAround());
            var isShown = false;
            // The callback may come during this call, which means there was nothing to wait for.
            _stage.Animations.AnimateLastPAD(run.Answers[^1].Action, run.Game, () => isShown = true);
            // Most answers have nothing to show: cards and choices are for other views.
            if (isShown && ++quiet < AnswersInAFrame)
                continue;
            quiet = 0;
            yield return Wait.Until(() => isShown);
            _stage.Board.Refresh(true);
            _stage.Fighters.Refresh();
            // Bounds the wait, so that a board still animating after 1.5 seconds can't hold up the
            // game.
            var until = Time.Now + LongestTravel;
            yield return Wait.While(() => _stage.Board.IsBoardAnimating() && Time.Now < until);
        }

        if (!_isEndless)
            yield break;
        yield return Wait.Seconds(PauseAtTheEnd);
        Scenes.LoadAsync(BoardScenes.RandomGame);
    }

    // Everybody is seen again after a close look at one of them.
    private Routine LookAround()
    {
        // A negative SpaceID marks a figure that stands on no space; it would draw the view away
        // from the board.
        var places = _stage.Board.FighterControllers.Where(figure => figure.SpaceID >= 0).Select(figure => figure.Place.Position).ToList();
        if (places.Count == 0)
            yield break;
        var hasArrived = false;
        _stage.Camera.MoveClearViewToTransformList(places,
            new ClearViewParameters(MinimalDistance: 3, AfterAnimation: () => hasArrived = true), 1.25f);
        yield return Wait.Until(() => hasArrived);
    }
}
