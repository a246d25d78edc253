/*
 * Plays many random games in parallel to test the warning that AnswerCost gives before a player
 * defeats his own hero. Each game runs through its set-up, is worn down to little health and few
 * cards, and is then played to its end one answer at a time. Before a decision is performed its
 * cost is asked for twice, on the real game and on a copy with other hidden cards, and the two
 * must agree. After each step, a hero's fall that no warning preceded is noted as a fault. The
 * games share only the board to copy from, the decks, the hero list and two concurrent
 * collections.
 */
using System.Collections.Concurrent;
using Fixtures;

namespace GameLogic.Tests.Play;

/// <summary>
/// Games of all heroes with nearly empty decks and little health, between random players who mostly shun what defeats them.
/// </summary>
public sealed class AnswerCostTests
{
    private const int GamesOfEachPair = 4, MostGamesOfEachPair = 40, GamesOfFour = 60, MostCards = 2, MostHealth = 5, HandCards = 12;

    private static readonly ContentFolder Content = ContentFolder.Find();
    private static readonly StandardDeckLoader Decks = new(Content);
    private static readonly List<PlayerCharacterType> Heroes = EnumsLogic.GetAllPlayerCharacterTypes();
    /// <summary>
    /// Loaded once and shared by the parallel games, so a game must take its own copy before it
    /// places anybody.
    /// </summary>
    private static readonly BoardSkirmora Board = new BoardReader(Content).Load(MapType.Sarpedon).GetBoardModel();

    [Fact]
    public void Whoever_defeats_his_own_hero_was_told_and_nothing_hidden_has_a_say()
    {
        // The kinds of answer that must have drawn a warning at least once. Without this list the
        // test would also pass if the games never came to such a decision.
        Type[] answers =
        [
            typeof(StartManeuverPAD), typeof(ProceedSchemePAD), typeof(SelectFighterToDealDamagePAD), typeof(SelectOptionsFromListPAD),
            typeof(BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD), typeof(ConfirmAttackerAndDefenderSelectionPAD),
            typeof(SelectCardForDefencePAD), typeof(FinishCurrentFighterMovePAD), typeof(RemnantOfValorCardPAD),
        ];
        var faults = new ConcurrentBag<string>();
        var told = new ConcurrentDictionary<Type, int>();
        // The step between seats varies from 1 to 5 with the seed, to mix the heroes differently:
        // seed 7 has step 3 and takes the heroes at 7, 10, 13 and 16, modulo their number.
        var fours = from seed in Enumerable.Range(0, GamesOfFour)
                    select (Players: Enumerable.Range(0, 4).Select(seat => Heroes[(seed + seat * (1 + seed % 5)) % Heroes.Count]).ToArray(),
                        Seed: seed);
        Play(fours);
        // The limit is worked out again before each round: 4 rounds are enough once all the listed
        // answers have been warned of, otherwise it goes on to at most 40.
        for (var seed = 0; seed < (answers.All(told.ContainsKey) ? GamesOfEachPair : MostGamesOfEachPair); seed++)
            Play(from first in Heroes from second in Heroes select (new[] { first, second }, seed));
        Assert.True(faults.IsEmpty, string.Join("\n", faults));
        Assert.Empty(answers.Except(told.Keys));

        void Play(IEnumerable<(PlayerCharacterType[] Players, int Seed)> games) => Parallel.ForEach(games, game =>
        {
            // The heroes and the seed are enough to set up the same game again, as its random
            // choices are seeded from them.
            foreach (var fault in new WornOutGame(game.Players, game.Seed, told).Play())
                faults.Add($"{string.Join(',', game.Players)}, seed {game.Seed}: {fault}");
        });
    }

    private sealed class WornOutGame(PlayerCharacterType[] heroes, int seed, ConcurrentDictionary<Type, int> told)
    {
        /// <summary>
        /// A player redraws a defeating answer up to 20 times, and each time has a chance of 1 in
        /// 20 to keep it, so that heroes do fall by their own player's choice now and then.
        /// </summary>
        private const int ShunsUpTo = 20, GivesInOneIn = 20;

        private readonly Random _chance = new(seed);
        private readonly GameModel _game = TestGames.Start(seed, heroes, Decks, Board.GetCopy());
        private readonly RandomPlayer[] _players = [.. heroes.Select((_, player) => new RandomPlayer(seed + player))];

        /// <summary>Where each player was last told that his hero would fall.</summary>
        private readonly int[] _toldAt = [.. heroes.Select(_ => -1)];
        private readonly List<string> _faults = [];

        public List<string> Play()
        {
            while (_game.GetFirstExpected() is not StartActionEAD)
                Step();
            foreach (var player in _game.Players)
                WearOut(player);
            // Health and cards were changed directly and not by an action, so the cached list of
            // expected actions no longer fits.
            _game.invalidateCachedExpectedActionList();
            while (_game.GetFirstExpected() is not EndGameEAD)
                Step();
            return _faults;
        }

        private void WearOut(Player player)
        {
            // Min keeps a hero who has less already from being healed; the draw gives 1 to 5.
            player.Heroes[0].HitPointsLeft = Math.Min(player.Heroes[0].HitPointsLeft, _chance.Next(1, MostHealth + 1));
            // Leaves 0 to 2 cards, the last ones of the pile, so that drawing soon runs out of
            // cards.
            var left = _chance.Next(MostCards + 1);
            foreach (var card in player.Deck.CardsOnDrawPile.SkipLast(left))
            {
                player.RemoveCardFromStack(CardHolderType.DrawPile, card);
                // The hand is counted anew for each card: it fills up to 12, and the rest is
                // discarded.
                player.AddCardToStack(player.cardInHand.Count < HandCards ? CardHolderType.Hand : CardHolderType.DiscardPile, card);
                _game.CardManager.SeenCard(card, player.Id);
            }
        }

        private void Step()
        {
            var owner = _game.GetFirstExpectedOwnerId();
            var expected = _game.GenerateExpectedActionsList(owner);
            var automatic = AutomaticAnswers.For(_game, expected, owner);
            // An action of the controller belongs to no player, so the one whose turn it is
            // decides.
            var asked = owner == LogicConsts_core.ControllerActionPlayerID ? _game.TurnOwnerPlayerId : owner;
            var answer = automatic ?? Decide(asked, expected);
            // One answer can finish several steps. Counting before it is performed lets the loop
            // below look at all the new ones.
            var done = _game.Timeline.DoneActions.Count;
            Assert.Equal(ActionStatus_core.Ok,
                _game.PerformAction(answer, automatic is null ? PerformType_Core.Manually : PerformType_Core.Automatically));
            for (; done < _game.Timeline.DoneActions.Count; done++)
            {
                for (var player = 0; player < heroes.Length; player++)
                {
                    // A fall is excused only if its action began no later than the last warning.
                    // With a warning at 40, a start at 40 passes and one at 41 is a fault; -1
                    // stands for a player never warned.
                    if (OwnFall.FindStartOfAction(_game, done, player) > _toldAt[player])
                        _faults.Add($"{player} falls untold at step {done}.");
                }
            }
        }

        private PerformedActionData_core Decide(int player, List<ExpectedActionData_core> expected)
        {
            var answer = _players[player].Decide(_game, expected)!;
            // The loop can also end with a defeating answer, when the tries are used up or the
            // player gives in, so the cost is asked for once more afterwards.
            for (var tries = 0; tries < ShunsUpTo && Ask(player, answer).DefeatsHero && _chance.Next(GivesInOneIn) != 0; tries++)
                answer = _players[player].Decide(_game, expected)!;
            // The number of steps done so far is the index that the coming step will get, which is
            // what the check in Step compares with.
            if (Ask(player, answer).DefeatsHero)
                _toldAt[player] = _game.Timeline.DoneActions.Count;
            return answer;
        }

        private AnswerCost Ask(int player, PerformedActionData_core answer)
        {
            var cost = AnswerCost.Of(_game, player, answer);
            // A different cost for the same answer means that it depends on cards which the player
            // can't know.
            if (cost != AnswerCost.Of(WithOtherSecrets(player), player, answer))
                _faults.Add($"{answer.GetType().Name} of {player} tells a secret at step {_game.Timeline.DoneActions.Count}.");
            if (cost.DefeatsHero)
                told.AddOrUpdate(answer.GetType(), 1, (_, count) => count + 1);
            return cost;
        }

        /// <summary>The same game, as far as the player can tell: the cards that he hasn't seen are others.</summary>
        private GameModel WithOtherSecrets(int playerId)
        {
            var copy = _game.GetCopy();
            foreach (var player in copy.Players)
            {
                var isOwn = player.Id == playerId;
                // His own draw pile counts as hidden as a whole, because he doesn't know its
                // order. Of the others' hands and piles, the cards he has seen stay as they are.
                List<CardID> hidden = [.. player.Deck.CardsOnDrawPile.Concat(isOwn ? [] : player.cardInHand)
                    .Where(card => isOwn || !copy.CardManager.WasSeenBy(card, playerId))];
                var mixed = hidden.ToArray();
                // Shuffling a copy of the list pairs each hidden card with one from the same list,
                // so no card is lost or doubled and hands and piles keep their sizes.
                _chance.Shuffle(mixed);
                player.cardInHand = [.. player.cardInHand.Select(Exchange)];
                player.Deck.CardsOnDrawPile = [.. player.Deck.CardsOnDrawPile.Select(Exchange)];
                // While a fight has no winner, the opponent's chosen card must follow the same
                // exchange as his hand, or the two would no longer fit together.
                if (!isOwn && copy.CurrentFightInfo is { WinnerID: -1 } && copy.GetFightSideOf(player.Id) is { } side)
                    side.SelectedCardID = Exchange(side.SelectedCardID);

                CardID Exchange(CardID card) => hidden.IndexOf(card) is >= 0 and var place ? mixed[place] : card;
            }

            // The list was copied or built for the old cards and would offer ones that have moved
            // elsewhere.
            copy.invalidateCachedExpectedActionList();
            return copy;
        }
    }
}
