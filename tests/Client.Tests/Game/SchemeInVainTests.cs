/*
 * Plays random games between the heroes and, whenever a player may start an action, tries each
 * offered scheme on a copy of the game. A scheme that neither asks nor changes anything in several
 * seeded runs counts as in vain. For such a card the game must ask for confirmation and give a
 * warning, and any other card must not be judged in vain. Play finds the cards, Try judges them,
 * and both sets are checked only after the last game, so that one run reports all the faults.
 */
namespace Client.Tests.Game;

/// <summary>Every scheme that random players of all heroes could play, tried to its end.</summary>
public sealed class SchemeInVainTests : ClientFixture
{
    private const int Tries = 6, GamesOfEach = 4, MostGamesOfEach = 40;

    /// <summary>
    /// As sets they name a card once, however many games it turns up in.
    /// </summary>
    private readonly SortedSet<string> _faults = [], _inVain = [];

    [Fact]
    public void A_scheme_that_would_change_nothing_asks_first_and_says_why()
    {
        // These cards have to be found in vain. Without them the test could pass because no such
        // scheme was ever met.
        var sought = new HashSet<string> { "Beowulf 6", "JekyllHyde 6", "KingArthur 15", "Medusa 0" };
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes().ConvertAll(TypedNames.NameOf);
        // The limit is worked out anew in each round. With 10 heroes it is 400 games, and it drops
        // to 40 as soon as all sought cards have been found.
        for (var seed = 0; seed < (sought.IsSubsetOf(_inVain) ? GamesOfEach : MostGamesOfEach) * heroes.Count; seed++)
        {
            // With 10 heroes, seeds 0 to 9 pair each with the next one in the list, and seeds 10
            // to 19 with the one after that.
            var opponent = heroes[(seed + 1 + seed / heroes.Count) % heroes.Count];
            Play($"{heroes[seed % heroes.Count]},{opponent},{TypedNames.Maps[seed % TypedNames.Maps.Count]},{seed}", seed);
        }

        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
        Assert.Superset(sought, _inVain);
    }

    private void Play(string name, int seed)
    {
        var game = new GameMoment(GameScenes.ReadSetUp(name), []).PlayUpTo(0).Game;
        var run = NewRun(game, seed);
        while (run.Result is null)
        {
            if (game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: var player })
            {
                // Copies of a card share their IndexAtDeck, so one of them is enough.
                var offers = game.GenerateExpectedActionsList(player).OfType<StartSchemeWithCardEAD>();
                foreach (var card in offers.SelectMany(offer => offer.CardsToPlay).DistinctBy(card => card.IndexAtDeck))
                    Try(game, card);
            }

            run.Step();
        }
    }

    private void Try(GameModel start, CardID card)
    {
        var game = start.GetCopy();
        game.PerformAction(new StartSchemeWithCardPAD(card, card.PlayerID), PerformType_Core.Manually);
        // Random players answer whatever comes first, until the scheme waits only to be carried
        // out.
        for (var run = NewRun(game, 0); game.GetFirstExpected() is not ProceedSchemeEAD;)
            run.Step();

        var name = $"{TypedNames.NameOf(game.Players[card.PlayerID].PlayerCharacterType)} {card.IndexAtDeck}";
        var helper = new GameplayHelper(game);
        // Each try gets its own copy and seed, and the first that asks or changes something ends
        // the search.
        if (!Enumerable.Range(0, Tries).Any(seed => AsksOrChanges(game.GetCopy(), seed)))
        {
            _inVain.Add(name);
            if (!new NextSteps(game, card.PlayerID).MustConfirmScheme())
                _faults.Add($"{name} is spent unasked.");
            if (!helper.HintHelper.GetWarningTooltipForCardIfExist(card, out _))
                _faults.Add($"{name} doesn't say why.");
        }
        else if (AnswerCost.IsSchemeInVain(game))
        {
            _faults.Add($"{name} could change something.");
        }
    }

    private static bool AsksOrChanges(GameModel game, int seed)
    {
        game.PerformAction(new ProceedSchemePAD(game.GetFirstExpectedOwnerId()), PerformType_Core.Manually);
        // Described after the scheme has been let go on, so that this step itself isn't taken for
        // a change.
        var before = Describe(game);
        for (var run = NewRun(game, seed); game.GetFirstExpected() is not (FinishSchemeEAD or EndGameEAD); run.Step())
        {
            var owner = game.GetFirstExpectedOwnerId();
            var expected = game.GenerateExpectedActionsList(owner);
            // A question that neither helper can answer alone is a real choice, so the scheme
            // isn't in vain.
            if (AutomaticAnswers.For(game, expected, owner) is null && OfferedAnswers.OnlyAnswerTo(expected, game) is null)
                return true;
        }

        return Describe(game) != before;
    }

    private static GameRun NewRun(GameModel game, int seed) =>
        new(game, [.. game.Players.Select(player => new RandomPlayer(seed + player.Id))]);

    /// <summary>
    /// The number of expected StartActionEAD steps is included, so a gained action counts as a
    /// change even if players and cards stay the same.
    /// </summary>
    private static string Describe(GameModel game) => string.Concat(game.Players.Select(StateText.Of))
        + StateText.Of(game.CardManager) + game.Timeline.ExpectedActions.Count(step => step.EAD is StartActionEAD);
}
