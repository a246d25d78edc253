/*
 * Checks a simulated state in two ways. FindDifference turns both the state and the game into
 * pairs of texts through Facts, which draws on the fighters and cards of each player, and reports
 * the first pair that differs. It expects a state that has already played its forced moves,
 * because the game passes those by itself. FindContradiction needs no game: it counts cards and
 * fighters within the state, so it can also run in the middle of a fight or scheme.
 */
namespace Orvane.AI;

/// <summary>Holds a simulated state against the game, between actions, and against itself at any time.</summary>
internal static class StateComparison
{
    /// <returns>The first thing that differs, or null.</returns>
    public static string? FindDifference(AIGameState state, GameModel game) => Facts(state, game)
        .Where(fact => fact.Simulated != fact.Real)
        .Select(fact => $"{fact.What} is {fact.Simulated} in the simulation and {fact.Real} in the game")
        .FirstOrDefault();

    /// <returns>A card that is not in exactly one place, or a fighter and a space that don't point at each other; else null.</returns>
    public static string? FindContradiction(AIGameState state)
    {
        var standing = 0;
        for (var player = 0; player < state.PlayerCount; player++)
        {
            var cards = CardsOf(state, player).ToList();
            // Both tests are needed: a card that lies in the hand and on the discard pile while
            // another is lost keeps the count right, and only the duplicate gives it away.
            if (cards.Count != Bits.Count(state.Cards.Decks[player].All) || cards.Distinct().Count() != cards.Count)
                return $"player {player} has the cards {string.Join(' ', cards.Order())}";
            foreach (var fighter in new Bits(state.Standing(player)))
            {
                standing++;
                if (state.FighterOn(state.Fighter(fighter).currentFieldID) != fighter || !state.Fighter(fighter).IsAlive)
                    return $"fighter {fighter} doesn't stand where he should";
            }
        }

        // Every standing fighter was found on his own space, so no two share one, and equal counts
        // leave no space over. With 4 standing and 5 spaces occupied, one space still holds
        // somebody who has left it.
        return standing == Bits.Count(state.Occupied) ? null : "a space holds somebody who isn't there";
    }

    /// <summary>
    /// Evaluated lazily, so nothing after the first difference is worked out, and the order here
    /// decides which of several is reported.
    /// </summary>
    private static IEnumerable<(string What, string Simulated, string Real)> Facts(AIGameState state, GameModel game)
    {
        foreach (var player in game.Players)
        {
            foreach (var fact in FactsOfFighters(state, game, player).Concat(FactsOfCards(state, game, player)))
                yield return fact with { What = $"{fact.What} of player {player.Id}" };
        }

        foreach (var (index, door) in game.Board.Doors.Index())
            yield return ($"closed door {index}", $"{Bits.Has(state.DoorsKey, index)}",
                $"{door.BoardLinesWithDoor[0].DoorState == DoorState.Closed}");
        // In round 0 the turn owner and the actions left stay out of the comparison; fighters,
        // cards and doors have been compared by then.
        if (game.CurrentRoundNumber == 0)
            yield break;
        yield return ("the turn owner", $"{state.Turn.turnOwner}", $"{game.TurnOwnerPlayerId}");
        yield return ("the number of actions left", $"{state.Turn.movesLeft}", $"{AIGameStateFactory.CalculateMovesLeft(game)}");
    }

    private static IEnumerable<(string What, string Simulated, string Real)> FactsOfFighters(AIGameState state, GameModel game,
        Player player)
    {
        foreach (var real in player.GetAllFighters())
        {
            var fighter = state.Fighter(GetFighterPlayerIDFromModelID(real.fighterID));
            var name = $"fighter {real.fighterID.FighterIndex}";
            yield return ($"the health of {name}", $"{fighter.hp}", $"{real.HitPointsLeft}");
            yield return ($"the space of {name}", $"{fighter.currentFieldID}", $"{real.PlacesOnBoard.FirstOrDefault(InvalidID)}");
            yield return ($"the start of {name}", $"{fighter.startFieldID}",
                $"{real.PositionAtTheBeginningOfTurn.FirstOrDefault(InvalidID)}");
        }

        yield return ("rage, size or personality", $"{state.Player(player.Id).SpecialActionData}",
            $"{AIGameStateFactory.GetSpecialActionData(player)}");
        // A Voyage used as a boost is already discarded in the simulation but not yet in the game,
        // so it is taken off until the movement ends. With a basic range of 2, 3 from VoyagesOf
        // and one such boost, 2 + 3 - 1 = 4 is compared.
        yield return ("the move value",
            $"{state.Player(player.Id).basicMovementRange + state.VoyagesOf(player.Id) - VoyagesAsBoost(game, player)}",
            $"{game.GetFighterMoveValue(player)}");
        foreach (var fog in player.GetFirstComponentOfType<InvisibleManFogComponent>()?.FogFields ?? [])
            yield return ($"fog token {fog.FogId}", $"{state.Fog(player.Id, fog.FogId)}", $"{fog.FieldId}");
    }

    private static IEnumerable<(string What, string Simulated, string Real)> FactsOfCards(AIGameState state, GameModel game, Player player)
    {
        var simulated = state.Player(player.Id);
        // The order of a hand doesn't count, so the game's is sorted by id to match the ascending
        // ids from InMask.
        yield return ("the hand", Designs(InMask(player.Id, simulated.cardsInHand)),
            Designs(player.cardInHand.Select(state.Cards.IdOf).Order()));
        // Piles are left unsorted, so the same cards in another order are a difference.
        yield return ("the draw pile", Designs(InPile(simulated.cardsAtDraw)),
            Designs(player.Deck.CardsOnDrawPile.Select(state.Cards.IdOf)));
        yield return ("the discard pile", Designs(InPile(simulated.cardsAtDiscard)),
            Designs(player.Deck.CardsOnDiscard.Concat(Boosts(game, player)).Select(state.Cards.IdOf)));

        // Compares by Design instead of id, so two cards that share one are interchangeable.
        string Designs(IEnumerable<int> cards) => $"[{string.Join(' ', cards.Select(card => state.Cards[card].Design))}]";
    }

    /// <summary>The simulation discards a maneuver's boost at once, the game when the movement ends.</summary>
    private static IEnumerable<CardID> Boosts(GameModel game, Player player) =>
        (game.CurrentMovementData?.CardsUsedToBoost ?? []).Where(card => card.PlayerID == player.Id);

    private static int VoyagesAsBoost(GameModel game, Player player) =>
        Boosts(game, player).Count(card => game.CardManager.GetCardWithIdOrNULL(card)!.HasComponentOfType<VoyageCardTag>());

    private static IEnumerable<int> CardsOf(AIGameState state, int player)
    {
        var (owner, battle) = (state.Player(player), state.Battle);
        // Cards in play are gathered for both players and filtered by owner at the end, where the
        // test for negative ids drops the places that hold no card. A new place for cards has to
        // be added here, or FindContradiction reports its cards as missing.
        List<int> inPlay = [state.Phases.Find(GameState.FinishScheme)?.Argument ?? InvalidID];
        if (battle.IsOn)
            inPlay.AddRange([InFight(battle.Attacker), InFight(battle.Defender), battle.BoostCard]);
        if (state.Phases.Find(GameState.Prophecy) is { } prophecy)
            inPlay.AddRange(InMask(prophecy.VertexOwner, state.ProphecyHelper.prophecyCards));
        return
        [
            .. InMask(player, owner.cardsInHand), .. InPile(owner.cardsAtDraw), .. InPile(owner.cardsAtDiscard),
            .. inPlay.Where(card => card >= 0 && FindCardOwner(card) == player),
        ];

        // A returned card is counted where it went, and would appear twice if its side of the
        // fight listed it too.
        static int InFight(AIBattleSide side) => side.WasCardReturned ? InvalidID : side.Card;
    }

    /// <summary>
    /// Ids run on from player to player: player 0 has 0 to MostCards - 1, and player 1 starts at
    /// MostCards. A mask says nothing about its owner, so the right player must be passed.
    /// </summary>
    private static IEnumerable<int> InMask(int player, uint cards) =>
        Enumerable.Range(player * MostCards, MostCards).Where(card => (cards & BitOf(card)) != 0);

    private static IEnumerable<int> InPile(CardPile pile) => Enumerable.Range(0, pile.Count).Select(index => pile[index]);
}
