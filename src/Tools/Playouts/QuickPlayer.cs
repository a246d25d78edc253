/*
 * Answers the questions a game puts to its players with rules of thumb and weighted chance instead
 * of looking ahead. Decide matches the open questions against a fixed order of cases and hands
 * each to a small chooser. Movement rests on Rate, which scores spaces by the steps that Ranges
 * counts, and card choices rest on printed values. What no case covers goes to PickAny.
 * PlayoutPlayer puts one such player in all four seats of its playouts, so no state here belongs
 * to a single seat except Retreating, which names its player.
 */
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>
/// A sensible player who doesn't think: it closes in, strikes and defends with high cards, and spares its friends.
/// Of a card it knows only the printed numbers.
/// </summary>
public sealed class QuickPlayer(int seed, Ranges? ranges = null) : IDecider
{
    /// <summary>
    /// All chance comes from this one generator, so the same seed and the same questions give the
    /// same play. An added or dropped draw shifts all later ones.
    /// </summary>
    private readonly Random _chance = new(seed);

    /// <summary>The player whose hero keeps away from his enemies.</summary>
    public int? Retreating { get; set; }

    /// <summary>
    /// Needs at least one expected action. The result is null only when PickAny finds no answer and
    /// the first action can't be skipped.
    /// </summary>
    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        // Built from the first board met and then kept, so one QuickPlayer must stay with games on
        // that board. Passing ranges in saves the search for each new player.
        ranges ??= new Ranges(game.Board);
        var owner = expected[0].OwnerPlayerId;
        // The first case that fits wins, so the order matters: a maneuver on offer means that a
        // whole action is to be chosen. Cases in brackets fit only when theirs is the sole
        // question.
        return expected switch
        {
            _ when Find<StartManeuverEAD>(expected) is not null => ChooseAction(game, expected, owner),
            _ when Find<FinishCurrentFighterMoveEAD>(expected) is not null => Move(game, expected, owner),
            _ when Find<SelectFighterToStartMoveEAD>(expected) is { Fighters: [var next, ..] } =>
                new SelectFighterToStartMovePAD(next, owner),
            _ when Find<FinishCurrentMovementEAD>(expected) is not null && Find<SelectFogToMoveEAD>(expected) is null =>
                new FinishCurrentMovementPAD(owner),
            _ when Find<FinishCurrentFogMovementEAD>(expected) is not null => MoveFog(game, expected, owner),
            [SelectFighterAsDefenderEAD { FightersToSelect.Count: > 0 } e] =>
                new SelectFighterAsDefenderPAD(ChooseVictim(game, e.FightersToSelect), owner),
            [SelectCardForDefenceEAD e] => Defend(game, e),
            [SelectFighterToDealDamageEAD e] => Hurt(game, e),
            [BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD] =>
                new BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(BigFootAbilityChoiceType.DrawCard, owner),
            [SelectCardToDiscardEAD e] => new SelectCardToDiscardPAD(ChooseToDiscard(game, e), owner),
            [SelectCardAsFightExtraBoostEAD e] => Boost(game, e),
            [DiscardCardsToIncreaseFightValueEAD e] =>
                new DiscardCardsToIncreaseFightValuePAD(owner, e.AvailableCards.Count > 2 ? ChooseLeast(game, e.AvailableCards) : null),
            [DrawCardFromRevealEAD] => new DrawCardFromRevealPAD(ChooseHighCard(game, game.Players[owner].Deck.CardsRevealed), owner),
            [SelectCardFromRevealToPutBackEAD] =>
                new SelectCardFromRevealToPutBackPAD(ChooseLeast(game, game.Players[owner].Deck.CardsRevealed), owner),
            [SelectCardFromHandToPutBackEAD] =>
                new SelectCardFromHandToPutBackPAD(ChooseLeast(game, game.Players[owner].cardInHand), owner),
            _ => PickAny(game, expected),
        };
    }

    /// <summary>How good a space is for a fighter: near enough to strike, and for archers no nearer than that.</summary>
    public float Rate(GameModel game, Fighter fighter, int field)
    {
        ranges ??= new Ranges(game.Board);
        var zones = game.Board.Fields[field].GetTerrainType(game.Board);
        // Stays at this lowest value when no enemy is on the board, and then all spaces rate
        // alike.
        var best = float.MinValue;
        foreach (var player in game.Players)
        {
            if (GameModel.ArePlayersAllies(player.Id, fighter.fighterID.PlayerID))
                continue;
            // The bonus is less than a step: a hero two steps off gives -1 + 0.7 = -0.3, better
            // than a sidekick at two (-1) but worse than one next to the fighter (0).
            foreach (var hero in player.Heroes)
                best = Math.Max(best, RateAgainst(hero) + 0.7f);
            foreach (var sidekick in player.SideKicks)
                best = Math.Max(best, RateAgainst(sidekick));
        }

        return best;

        float RateAgainst(Fighter enemy)
        {
            if (!enemy.IsOnBoard)
                return float.MinValue;
            var place = enemy.PlacesOnBoard[0];
            var steps = ranges.Between(field, place);
            // Terrain types are bit sets, so one shared bit puts both spaces in a common zone.
            // There an archer three steps off rates 0.6 and gains by distance, while without a
            // shot the same space rates -2.
            var shoots = fighter.AttackType == AttackType.Range && (game.Board.Fields[place].GetTerrainType(game.Board) & zones) != 0;
            return shoots ? 0.2f * steps : 1 - steps;
        }
    }

    /// <summary>What a card is worth in the hand. Schemes count as middling ones.</summary>
    public static float WorthOf(Card card) => card.PrintedValue > 0 ? card.PrintedValue : 2.5f;

    /// <summary>
    /// Gives the first action of this type that is open. One that is closed counts as absent, so
    /// the cases in Decide pass it by.
    /// </summary>
    private static T? Find<T>(IReadOnlyList<ExpectedActionData_core> expected) where T : ExpectedActionData_core
    {
        for (var i = 0; i < expected.Count; i++)
            if (expected[i] is T found && RandomPlayer.IsOpen(found))
                return found;
        return null;
    }

    private PerformedActionData_core ChooseAction(GameModel game, IReadOnlyList<ExpectedActionData_core> expected, int owner)
    {
        var player = game.Players[owner];
        // Few cards in hand make attacks rarer, so that more turns go to maneuvers. With an empty
        // draw pile there is nothing to wait for.
        var wantsCards = player.cardInHand.Count <= 2 && player.Deck.CardsOnDrawPile.Count > 0;
        if (Find<StartFightWithCardEAD>(expected) is { Cards.Count: > 0 } fight && Happens(wantsCards ? 0.4f : 0.85f))
            return new StartFightWithCardPAD(ChooseHighCard(game, fight.Cards), owner);
        // Reached only when no attack was chosen. With both on offer, a maneuver follows in 0.15 *
        // 0.7, about a tenth of cases, or in 0.6 * 0.7 = 0.42 when cards are wanted.
        if (Find<StartSchemeWithCardEAD>(expected) is { CardsToPlay: { Count: > 0 } schemes } && Happens(0.3f))
            return new StartSchemeWithCardPAD(schemes[_chance.Next(schemes.Count)], owner);
        return new StartManeuverPAD(owner);
    }

    private PerformedActionData_core Move(GameModel game, IReadOnlyList<ExpectedActionData_core> expected, int owner)
    {
        var move = game.CurrentMovementData!.CurrentFighterData!;
        var fighter = game.GetFighterOfId(move.fighterID)!;
        // One move for each fighter is enough, since its target is picked from all spaces in
        // reach. Without this check it would be asked to move again.
        if (move.Moves.Count > 0 || Find<MoveFighterEAD>(expected) is not { Fields.Count: > 0 } reach)
            return new FinishCurrentFighterMovePAD(owner);

        // Enemies are pushed away, and a hero without cards keeps his distance.
        var approaches = GameModel.ArePlayersAllies(fighter.fighterID.PlayerID, owner)
            && (fighter.Type != FighterType.Hero || game.Players[owner].cardInHand.Count > 1 && Retreating != owner);
        // The random part is less than one step for a fighter who closes in, but outweighs two of
        // an archer's steps at 0.2 each, so archers vary their distance more.
        var target = reach.Fields.MaxBy(field => (approaches ? 1 : -1) * Rate(game, fighter, field) + 0.5f * _chance.NextSingle());
        return fighter.PlacesOnBoard.Contains(target) ? new FinishCurrentFighterMovePAD(owner) : new MoveFighterPAD(target, owner);
    }

    // A token goes as near to the one who moves it as it can.
    private PerformedActionData_core MoveFog(GameModel game, IReadOnlyList<ExpectedActionData_core> expected, int owner)
    {
        if (game.CurrentFogManeuverHasAnyMoves() || Find<MoveFogEAD>(expected) is not { Fields.Count: > 0 } reach
            || game.GetHeroOfPlayerID(owner) is not { } hero)
            return new FinishCurrentFogMovementPAD(owner);
        // The random part is below one step, so it settles ties without making up for a greater
        // distance.
        return new MoveFogPAD(reach.Fields.MinBy(field => ranges!.Between(field, hero.PlacesOnBoard[0]) + _chance.NextSingle()), owner);
    }

    private PerformedActionData_core Defend(GameModel game, SelectCardForDefenceEAD expected)
    {
        var fighter = game.GetFighterInFight(expected.OwnerPlayerId);
        // A missing fighter compares as false both times and falls to the lowest chance, 0.35.
        var isWorthIt = Happens(fighter?.Type == FighterType.Hero ? 0.9f : fighter?.MaxHitPoints > 1 ? 0.65f : 0.35f);
        return expected.Cards.Count > 0 && isWorthIt
            ? new SelectCardForDefencePAD(ChooseHighCard(game, expected.Cards), expected.OwnerPlayerId)
            : new SkipPAD_Core(expected.OwnerPlayerId);
    }

    /// <summary>
    /// Enemies come first. With only friends to hurt it skips if it may, and otherwise must pick
    /// one by chance.
    /// </summary>
    private PerformedActionData_core? Hurt(GameModel game, SelectFighterToDealDamageEAD expected)
    {
        var owner = expected.OwnerPlayerId;
        var enemies = expected.Fighters.Where(fighter => !GameModel.ArePlayersAllies(fighter.PlayerID, owner)).ToList();
        return enemies.Count > 0 ? new SelectFighterToDealDamagePAD(ChooseVictim(game, enemies), owner)
            : expected.CanBeSkipped == SkipStateType_core.CanBeSkipped ? new SkipPAD_Core(owner)
            : PickAny(game, [expected]);
    }

    /// <summary>
    /// Needs at least one fighter. The bonuses lean the choice without fixing it: index 0 beats one
    /// healthy other in 7 of 8 cases, as 0.5 is added to a draw between 0 and 1.
    /// </summary>
    private FighterID ChooseVictim(GameModel game, IReadOnlyList<FighterID> fighters) => fighters.MaxBy(id =>
        _chance.NextSingle() + (id.FighterIndex == 0 ? 0.5f : game.GetFighterOfId(id)!.HitPointsLeft <= 2 ? 0.3f : 0));

    /// <summary>
    /// The draw adds up to 3, so a 5 beats a 1 whatever comes, but can lose to a 3. This keeps play
    /// from being the same each time.
    /// </summary>
    private CardID ChooseHighCard(GameModel game, IReadOnlyList<CardID> cards) =>
        cards.MaxBy(card => game.CardManager.GetCardWithIdOrNULL(card)!.PrintedValue + 3 * _chance.NextSingle());

    private static CardID ChooseLeast(GameModel game, IReadOnlyList<CardID> cards) => cards.MinBy(card => WorthOf(game, card));

    private static float WorthOf(GameModel game, CardID card) => WorthOf(game.CardManager.GetCardWithIdOrNULL(card)!);

    private static List<CardID> ChooseToDiscard(GameModel game, SelectCardToDiscardEAD expected)
    {
        if (expected.MaySkip)
            return [];
        // The first card tells whose cards these are. Of 2, 2.5 and 5, its own hand gives up the
        // 2, while another player loses the 5.
        var isOwn = expected.CardList.Count > 0 && expected.CardList[0].PlayerID == expected.OwnerPlayerId;
        return [.. expected.CardList.OrderBy(card => (isOwn ? 1 : -1) * WorthOf(game, card)).Take(expected.HowManyCardToDiscard)];
    }

    /// <summary>Only a high boost is worth a card.</summary>
    private static PerformedActionData_core Boost(GameModel game, SelectCardAsFightExtraBoostEAD expected)
    {
        // The card's worth in hand counts against its boost: a boost of 3 on a value of 2 scores
        // 2.2 and beats a boost of 4 on a value of 6, which scores 1.6.
        var best = expected.CardsToSelect.Select(game.CardManager.GetCardWithIdOrNULL).OfType<Card>()
            .MaxBy(card => card.PrintedBoostValue - 0.4f * WorthOf(card));
        // The last selectable card is kept, however high its boost.
        return best is { PrintedBoostValue: > 2 } && expected.CardsToSelect.Count > 1
            ? new SelectCardAsFightExtraBoostPAD(best.ID, expected.OwnerPlayerId)
            : new SkipPAD_Core(expected.OwnerPlayerId);
    }

    private PerformedActionData_core? PickAny(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        // Starts at a random place and goes round once, so with three actions and a start at 2 the
        // order is 2, 0, 1. Actions that are closed or yield no answer are passed over.
        var first = _chance.Next(expected.Count);
        for (var i = 0; i < expected.Count; i++)
            if (expected[(first + i) % expected.Count] is var action && RandomPlayer.IsOpen(action)
                && OfferedAnswers.PickTo(action, game, _chance.Next) is { } answer)
                return answer;
        return expected[0].CanBeSkipped == SkipStateType_core.CanBeSkipped ? new SkipPAD_Core(expected[0].OwnerPlayerId) : null;
    }

    private bool Happens(float chance) => _chance.NextSingle() < chance;
}
