/*
 * Plays seeded games between random players and checks that the rules refuse or survive answers
 * nobody was offered. Positions yields a copy of the game from before a step with the answer given
 * in it; Forge changes that answer one field at a time by reflection, and Offered collects what
 * could have been answered instead. The other tests check undoing, playing without legal checks,
 * unknown seat types and selections cleared by their caller. Players and map follow from the seed,
 * so a failure can be repeated.
 */
using System.Reflection;

namespace GameLogic.Tests;

/// <summary>What a faulty screen or a cheating peer could ask of real games.</summary>
public sealed class ForgedAnswerTests
{
    /// <summary>
    /// Counted per action type over the four games of a hero, since forging at every position would
    /// multiply the work.
    /// </summary>
    private const int TriesOfEachKind = 3;

    /// <summary>More is legal than is offered: any guess, a token that stays, the twin of a door, nobody as a suspect.</summary>
    private static readonly Type[] FreeAnswers =
    [
        typeof(ConfirmSuspicionCardPAD), typeof(MakeOpponentAttackCardPrintedValuePredictionPAD), typeof(MoveFogPAD),
        typeof(ChangeDoorStatePAD), typeof(SelectOpponentForConfirmSuspicionsPAD),
    ];

    private static readonly StandardDeckLoader Decks = new(ContentFolder.Find());

    public static TheoryData<PlayerCharacterType> Heroes => [.. EnumsLogic.GetAllPlayerCharacterTypes()];

    [Theory, MemberData(nameof(Heroes))]
    public void An_answer_with_a_changed_field_is_one_that_was_offered_or_changes_nothing(PlayerCharacterType hero)
    {
        var tries = new Dictionary<Type, int>();
        foreach (var (game, answer) in Positions(hero))
        {
            var kind = answer.Action.GetType();
            // Counts first and compares after, so three positions of a kind pass and the fourth is
            // skipped.
            if ((tries[kind] = tries.GetValueOrDefault(kind) + 1) > TriesOfEachKind)
                continue;
            // The hash is taken before anything is tried. Offered answers are costly to collect,
            // so Lazy builds them only when an accepted forgery is neither the given answer nor of
            // a free kind.
            var (hash, offered) = (StateText.HashOf(game), new Lazy<HashSet<string>>(() => Offered(game)));
            var copy = game.GetCopy();
            foreach (var forged in Forge(answer.Action, game))
            {
                // A refused forgery leaves the same copy in use, so a trace it left shows up in
                // the hash below.
                if (copy.PerformAction(forged, answer.How) != ActionStatus_core.Ok)
                    continue;
                // Read after performing, because an action may note something meanwhile. Offered
                // does the same, which keeps the texts comparable.
                var text = StateText.Of(forged);
                Assert.True(text == StateText.Of(answer.Action) || FreeAnswers.Contains(kind) || offered.Value.Contains(text), text);
                Assert.True(GameModel.TryLoad(copy.Save(), out _, out var fault), $"{text}: {fault}");
                copy = game.GetCopy();
            }

            Assert.Equal(ActionStatus_core.NullValue, copy.PerformAction(null, answer.How));
            Assert.Equal(hash, StateText.HashOf(copy));
        }
    }

    [Theory, MemberData(nameof(Heroes))]
    public void Taking_back_does_what_was_promised_or_nothing(PlayerCharacterType hero)
    {
        var tries = new Dictionary<Type, int>();
        foreach (var (game, answer) in Positions(hero))
        {
            var kind = answer.Action.GetType();
            var isTried = (tries[kind] = tries.GetValueOrDefault(kind) + 1) <= TriesOfEachKind;
            var trace = isTried ? GameChecks.FindTraceOfTakenBack(answer, game) : null;
            Assert.True(trace is null, trace);

            // Asked at every position, not only the tried ones: a yes under either flag must be
            // kept by UndoAction.
            foreach (var player in game.Players)
                if (game.CanUndoLastDoneAction(player.Id, true) == ActionStatus_core.Ok
                    || game.CanUndoLastDoneAction(player.Id, false) == ActionStatus_core.Ok)
                    Assert.Equal(ActionStatus_core.Ok, game.GetCopy().UndoAction(player.Id));

            var copy = game.GetCopy();
            if (copy.UndoAllLastDoneActions(-1) != ActionStatus_core.Ok)
                Assert.Equal(game.Timeline.DoneActions.Count, copy.Timeline.DoneActions.Count);
        }
    }

    [Fact]
    public void A_game_without_legal_checks_plays_like_one_with_them()
    {
        // Same hero and same seed give both runs the same draws, so the final hashes part only if
        // the checks themselves influence play.
        var (checkedRun, uncheckedRun) = (Start(PlayerCharacterType.AlicePlayer, 0), Start(PlayerCharacterType.AlicePlayer, 0));
        uncheckedRun.Game.SetSafetyLevel(GameModelSafetyLevel_core.DisableLegalChecks);
        checkedRun.PlayToEnd();
        uncheckedRun.PlayToEnd();
        Assert.Equal(StateText.HashOf(checkedRun.Game), StateText.HashOf(uncheckedRun.Game));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(99)]
    public void A_seat_goes_only_to_a_kind_of_player_that_exists(int type)
    {
        var game = Start(PlayerCharacterType.AlicePlayer, 0).Game;
        // The cast accepts any number, so it is the game that has to refuse.
        Assert.NotEqual(ActionStatus_core.Ok, game.PerformAction(new ChangePlayerTypePAD_core(0, (PlayerType)type)));
    }

    [Fact]
    public void Answers_keep_what_was_chosen_when_the_caller_clears_his_selection()
    {
        var (cards, options) = (new List<CardID> { new(0, 1, 0) }, new List<int> { 1 });
        var (discard, choice) = (new SelectCardToDiscardPAD(cards, 0), new SelectOptionsFromListPAD(0, options));
        // Had a constructor kept the caller's list, its count would now be 0 instead of 1.
        cards.Clear();
        options.Clear();
        Assert.Equal((1, 1), (discard.CardsToDiscard.Count, choice.SelectedOptions!.Count));
    }

    private static GameRun Start(PlayerCharacterType hero, int seed)
    {
        var board = new BoardReader(ContentFolder.Find()).Load(seed % 2 == 0 ? MapType.Zovevu : MapType.Sarpedon).GetBoardModel();
        // The second player's seed is shifted by 50 so that the two don't draw alike.
        return new GameRun(TestGames.Start(seed, [hero, hero], Decks, board), [new RandomPlayer(seed), new RandomPlayer(seed + 50)]);
    }

    /// <summary>Every position of a few games, with the answer that was given in it.</summary>
    private static IEnumerable<(GameModel Game, GivenAnswer Answer)> Positions(PlayerCharacterType hero)
    {
        for (var seed = 0; seed < 4; seed++)
        {
            var run = Start(hero, seed);
            while (run.Result is null)
            {
                // Step changes the run's game in place, so the position is copied first. The last
                // answer afterwards is the one given in it.
                var before = run.Game.GetCopy();
                run.Step();
                yield return (before, run.Answers[^1]);
            }
        }
    }

    private static HashSet<string> Offered(GameModel game)
    {
        var random = new Random(1);
        // 600 draws per expected action stand in for a full list. Of 40 equally likely answers, a
        // certain one is missed less than once in a million times.
        var answers = from action in game.generateExpectedActionsListForFirstAction()
                      from _ in Enumerable.Range(0, 600)
                      let answer = OfferedAnswers.PickTo(action, game, random.Next)
                      where answer is not null
                      select answer;
        return [.. answers.DistinctBy(StateText.Of).Select(Perform)];

        // Some note while they are performed where they began.
        string Perform(PerformedActionData_core answer)
        {
            // Performed on a copy of its own, so no answer meets the effects of another. The
            // status is ignored because only the text counts.
            game.GetCopy().PerformAction(answer, PerformType_Core.Manually);
            return StateText.Of(answer);
        }
    }

    private static IEnumerable<PerformedActionData_core> Forge(PerformedActionData_core answer, GameModel game)
    {
        // Climbs through the base types because GetFields leaves out their private fields;
        // DeclaredOnly keeps inherited ones from coming twice. Fields of Entity_core itself stay
        // untouched.
        for (var type = answer.GetType(); type != typeof(Entity_core); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                foreach (var value in Others(field.GetValue(answer), game))
                {
                    var forged = answer.GetCopy();
                    field.SetValue(forged, value);
                    yield return forged;
                }
    }

    /// <summary>
    /// Null and types not listed give nothing to forge. A value may equal the old one, which the
    /// test accepts as the given answer. Card lists grow by the same card twice, [a] to [a, x, x].
    /// Lists are set as arrays, so the field's declared type must accept one.
    /// </summary>
    private static IEnumerable<object> Others(object? value, GameModel game) => value switch
    {
        int => [-1, 0, 1, 2, 9, 20, 99, LogicConsts_core.ControllerActionPlayerID],
        Enum => [Enum.ToObject(value.GetType(), 0), Enum.ToObject(value.GetType(), 77)],
        CardID => [.. ForeignCards(game).Cast<object>()],
        FighterID => [FighterID.Invalid, new FighterID(0, 0), new FighterID(1, 0), new FighterID(1, 1), new FighterID(0, 9)],
        Fog fog => [fog with { FieldId = 99 }, fog with { FogId = 7 }, fog with { PlayerId = 3 }],
        IReadOnlyList<CardID> cards => [.. ForeignCards(game).Select(card => cards.Append(card).Append(card).ToArray())],
        IReadOnlyList<int> => [new[] { -1 }, new[] { 9 }, new int[9]],
        _ => [],
    };

    /// <summary>
    /// Two made-up ids, then up to three real cards per player, so that existing cards at the wrong
    /// moment are tried too.
    /// </summary>
    private static CardID[] ForeignCards(GameModel game) =>
        [new(0, 99, 0), new(7, 0, 0),
            .. game.Players.SelectMany(player => player.Deck.CardsOnDrawPile.Take(1).Concat(player.cardInHand.Take(2)))];
}
