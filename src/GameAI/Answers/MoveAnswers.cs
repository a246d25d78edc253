/*
 * Answers the game's pending question with a move that the search chose. For pairs the move's kind
 * with the first expected action and hands back the matching answers, or null when the two don't
 * fit. Moves that take several answers are lazy sequences: each step reads the pending question
 * again, so the caller must perform one answer before it takes the next. Moves that the game can't
 * be told yet wait in a list tied to the current movement or question, and BuildRoot replays them
 * on a fresh state so that the search goes on from there.
 */
namespace Orvane.AI;

/// <summary>
/// Turns moves of the simulation into the game's answers. The answers of a move come one by one, and each has to be performed,
/// with what follows by itself, before the next is asked for.
/// </summary>
/// <param name="boostsLate">The boost of a maneuver is kept until a fighter needs it.</param>
public sealed partial class MoveAnswers(GameModel game, AIGameStateFactory factory, bool boostsLate)
{
    /// <summary>
    /// Holds moves in the order they were made, which BuildRoot keeps when it replays them. Read it
    /// from outside through Unspoken, since it may still hold moves of an earlier subject until the
    /// next KeepBack.
    /// </summary>
    private readonly List<AIMoveTypeSkirmora> _unspoken = [];
    /// <summary>
    /// The object for which the list was filled. It is compared by reference, so a new question of
    /// the same kind counts as another subject.
    /// </summary>
    private object? _subjectOfUnspoken;

    /// <summary>
    /// The moves of the present movement or discard of which the game knows nothing: who stays, the boost that is kept back,
    /// the first cards of several. A new search goes on from behind them.
    /// </summary>
    public IReadOnlyList<AIMoveTypeSkirmora> Unspoken => Subject == _subjectOfUnspoken ? _unspoken : [];

    /// <summary>
    /// A movement in progress goes before the question, so kept moves outlive the single questions
    /// asked during it. Without any movement the question itself is the subject, and the kept moves
    /// lapse with it.
    /// </summary>
    private object? Subject => (object?)game.CurrentMovementData ?? (object?)game.CurrentFogMovementData ?? Question;
    /// <summary>
    /// Read from the game at each use and not stored, because performing an answer changes what is
    /// expected next.
    /// </summary>
    private ExpectedActionData_core? Question => game.GetFirstExpected();
    private int Owner => game.GetFirstExpectedOwnerId();
    private AICardsHelper Cards => factory.Cards;

    /// <summary>The state of the game with the unspoken moves made.</summary>
    public AIGameState BuildRoot()
    {
        // Built anew from the game at each call, so the kept moves are not in it yet and have to
        // be replayed.
        var state = factory.GenerateAIGameState(game);
        var generator = new SkirmoraPossibleMoveGenerator(state);
        foreach (var move in Unspoken)
        {
            // A stay is no move of the generator, so it is booked directly, and only while the
            // fighter still counts as unmoved. Other moves are performed only if the generator
            // offers them in the state as it is by now; one that no longer fits is passed over
            // without an error.
            if (move[0] == StayMark && Bits.Has(state.ManeuverHelper.UnMovedFighters, move[1]))
                state.ManeuverHelper.CountAsDone(move[1]);
            else if (generator.GeneratePosibleMove().Contains(move))
                state.Performe(move);
        }

        return state;
    }

    /// <param name="next">The move behind it, which tells how a fighter leaves the doors.</param>
    /// <returns>Null when the game doesn't ask what the move answers.</returns>
    public IEnumerable<PerformedActionData_core>? For(AIMoveTypeSkirmora move, AIMoveTypeSkirmora next = default) =>
        (move.Id, Question) switch
        {
            (MoveId.Attack, StartActionEAD or SelectFighterAsAttackerEAD or SelectFighterAsDefenderEAD) => Attack(move),
            (MoveId.Scheme, StartActionEAD or SelectFighterForSchemeEAD) => Scheme(move),
            (MoveId.Defense, SelectCardForDefenceEAD or MakeOpponentAttackCardPrintedValuePredictionEAD) => Defend(move),
            (MoveId.RestlessSpirits, RestlessSpiritsSelectSpaceEAD or RestlessSpiritsSelectAdjacentSpaceEAD) => SendSpirits(move),
            (MoveId.Discard, SelectCardToDiscardEAD discard) => Discard(move, discard),
            (MoveId.Maneuver, ContinueMovementEAD) => Maneuver(move, next),
            (MoveId.MoveFog, ContinueFogMovementEAD) => MoveFog(move),

            // The doors were set with the fighter's move.
            (MoveId.Door, _) => [],
            _ => SingleAnswer(move) is { } answer ? [answer] : null,
        };

    private static FighterID FighterOf(int fighter) => GetModelFighterIDFromAIID(fighter);

    /// <summary>
    /// Pairs a move with a question that takes exactly one answer; null means that they don't
    /// belong together. The arm for declined moves has to stay first, because later arms for the
    /// same questions read move[0] as a card, a fighter or a set of options. Beastform and a few
    /// others decline with an answer of their own instead of a skip. A Dispatch move also has to
    /// name the very fighter that the game wants placed.
    /// </summary>
    private PerformedActionData_core? SingleAnswer(AIMoveTypeSkirmora move) => (move.Id, Question) switch
    {
        (MoveId.BoostAttack, SelectCardAsFightExtraBoostEAD) or (MoveId.SelectToDealDamage, SelectFighterToDealDamageEAD)
            or (MoveId.Options, SelectOptionsFromListEAD) or (MoveId.HotForTheBattle, SwapFightersEAD) when move.Declines =>
            new SkipPAD_Core(Owner),

        (MoveId.Dispatch, SelectStartPositionEAD piece) when piece.FighterID == FighterOf(move[0]) =>
            new SelectStartPositionPAD(move[1], Owner),
        (MoveId.AliceSize, SetAliceSizeEAD) => new SetAliceSizePAD(move[0] == AIPlayerState.Big ? AliceSize.Big : AliceSize.Small, Owner),
        (MoveId.Personality, SelectJekyllAndHydePersonalityEAD) => new SelectJekyllAndHydePersonalityPAD(
            Owner, move[0] == AIPlayerState.Hyde ? JekyllAndHydePersonality.Hyde : JekyllAndHydePersonality.Jekyll),
        (MoveId.Bigfoot, BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD) => new BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(
            move.Declines ? BigFootAbilityChoiceType.EndTurn : BigFootAbilityChoiceType.DrawCard, Owner),
        (MoveId.Maneuver, StartActionEAD) when move == MANEUVER_START => new StartManeuverPAD(Owner),

        (MoveId.SelectToDealDamage, SelectFighterToDealDamageEAD) => new SelectFighterToDealDamagePAD(FighterOf(move[0]), Owner),
        (MoveId.WingedFrenzy, RespawnSidekickEAD) => new RespawnSidekickPAD(move[0], Owner),
        (MoveId.HotForTheBattle, SwapFightersEAD) => new SwapFightersPAD(Owner),
        (MoveId.RaveningSeduction, SelectTargetForRaveningSeductionEAD) =>
            new SelectTargetForRaveningSeductionPAD(Owner, FighterOf(move[0])),

        (MoveId.BoostAttack, SelectCardAsFightExtraBoostEAD boost) =>
            new SelectCardAsFightExtraBoostPAD(Cards.FindCopy(move[0], boost.CardsToSelect), Owner),
        (MoveId.Beastform, DiscardCardsToIncreaseFightValueEAD discard) =>
            new DiscardCardsToIncreaseFightValuePAD(Owner, move.Declines ? null : Cards.FindCopy(move[0], discard.AvailableCards)),
        (MoveId.DoMyBidding, SelectNewAttackCardForOpponentEAD choice) =>
            new SelectNewAttackCardForOpponentPAD(Owner, Cards.FindCopy(move[0], choice.Cards)),
        (MoveId.Options, SelectOptionsFromListEAD list) => new SelectOptionsFromListPAD(Owner, PositionsAmongOpen(list, (ulong)move[0])),
        (MoveId.Prophecy, DrawCardFromRevealEAD) when move[0] == ProphecyDecision.Take =>
            new DrawCardFromRevealPAD(Revealed(move[1]), Owner),
        (MoveId.Prophecy, SelectCardFromRevealToPutBackEAD) when move[0] != ProphecyDecision.Take =>
            new SelectCardFromRevealToPutBackPAD(Revealed(move[1]), Owner),

        (MoveId.Steal, MakeChoiceForStealFromTheRichCardEAD) => new MakeChoiceForStealFromTheRichCardPAD(
            move.Declines ? StealFromTheRichChoiceType.LetOpponentDraw : StealFromTheRichChoiceType.Discard, Owner),
        (MoveId.NameValue, ConfirmSuspicionCardEAD) => new ConfirmSuspicionCardPAD(Owner, move[0]),
        (MoveId.ConfirmSuspicion, DiscardCardAndTakeDamageEqualToItsBoostEAD discard) =>
            new DiscardCardAndTakeDamageEqualToItsBoostPAD(Owner, Cards.FindCopy(move[0], discard.CardsToSelectFrom)),
        (MoveId.SelectOpponent, SelectOponentToDiscardCardVigorAndCourageEAD) =>
            new SelectOponentToDiscardCardVigorAndCouragePAD(move[0], Owner),
        (MoveId.SelectOpponent, SelectOpponentForStealFromTheRichCardEAD) => new SelectOpponentForStealFromTheRichCardPAD(move[0], Owner),
        (MoveId.SelectOpponent, SelectOpponentToDiscardCardOfYourChoiceEAD) =>
            new SelectOpponentToDiscardCardOfYourChoicePAD(Owner, move[0]),
        (MoveId.SelectOpponent, SelectOpponentForConfirmSuspicionsEAD) => new SelectOpponentForConfirmSuspicionsPAD(Owner, move[0]),
        (MoveId.SelectOpponent, SelectPlayerForMasterOfDisguiseCardEAD) => new SelectPlayerForMasterOfDisguiseCardPAD(Owner, move[0]),
        _ => null,
    };

    /// <summary>
    /// move[0] is the card's design, move[1] the attacker and move[2] the defender. The checks
    /// stand in the order of the questions and each looks at the game afresh: if it asks for the
    /// defender right after the card, the attacker's step is passed over. The sequence can also
    /// start in the middle, when the card is already played.
    /// </summary>
    private IEnumerable<PerformedActionData_core> Attack(AIMoveTypeSkirmora move)
    {
        if (Question is StartActionEAD)
            yield return new StartFightWithCardPAD(InHand(move[0]), Owner);
        if (Question is SelectFighterAsAttackerEAD)
            yield return new SelectFighterAsAttackerPAD(FighterOf(move[1]), Owner);
        if (Question is SelectFighterAsDefenderEAD)
            yield return new SelectFighterAsDefenderPAD(FighterOf(move[2]), Owner);
    }

    private IEnumerable<PerformedActionData_core> Scheme(AIMoveTypeSkirmora move)
    {
        if (Question is StartActionEAD)
            yield return new StartSchemeWithCardPAD(InHand(move[0]), Owner);
        if (Question is SelectFighterForSchemeEAD)
            yield return new SelectFighterForSchemePAD(FighterOf(move[1]), Owner);
    }

    /// <summary>
    /// A move holds both the card, or its refusal, and the guess in move[1], which is sent only if
    /// the game asks for it once the card is answered.
    /// </summary>
    private IEnumerable<PerformedActionData_core> Defend(AIMoveTypeSkirmora move)
    {
        if (Question is SelectCardForDefenceEAD)
            yield return move.Declines ? new SkipPAD_Core(Owner) : new SelectCardForDefencePAD(InHand(move[0]), Owner);
        if (Question is MakeOpponentAttackCardPrintedValuePredictionEAD)
            yield return new MakeOpponentAttackCardPrintedValuePredictionPAD(Owner, move[1]);
    }

    private IEnumerable<PerformedActionData_core> SendSpirits(AIMoveTypeSkirmora move)
    {
        if (Question is RestlessSpiritsSelectSpaceEAD)
            yield return new RestlessSpiritsSelectSpacePAD(Owner, move[0]);
        if (Question is RestlessSpiritsSelectAdjacentSpaceEAD)
            yield return new RestlessSpiritsSelectAdjacentSpacePAD(Owner, move[1]);
    }

    /// <summary>The simulation discards card by card, the game all at once.</summary>
    private IEnumerable<PerformedActionData_core> Discard(AIMoveTypeSkirmora move, SelectCardToDiscardEAD discard)
    {
        // Has to come before the count, as it also drops cards that were kept for another subject.
        KeepBack(move);
        // Empty, not null: the move is accepted, but there is nothing to perform yet. With two
        // cards to discard, the first move ends here with a count of 1, and the second goes on to
        // send both.
        if (_unspoken.Count < discard.HowManyCardToDiscard)
            return [];
        var cards = new List<CardID>();
        // Moves name designs, not copies. Leaving out the cards already taken makes two moves of
        // the same design find two different copies.
        foreach (var chosen in _unspoken)
            cards.Add(Cards.FindCopy(chosen[0], discard.CardList.Except(cards)));
        // From here on the game knows of these cards; if they stayed, BuildRoot would try to
        // discard them again.
        _unspoken.Clear();
        return [new SelectCardToDiscardPAD(cards, Owner)];
    }

    /// <summary>
    /// Translates a mask over all options into positions in the shorter list of those open now.
    /// With options A, B, C of which A and C are open, a mask of 4 chooses C, and the answer is
    /// position 1.
    /// </summary>
    private List<int> PositionsAmongOpen(SelectOptionsFromListEAD list, ulong chosen)
    {
        var open = list.GetActionsToChooseFrom(game)?.ToList() ?? [];
        return [.. (list.ActionsToChooseFrom ?? []).Where((_, option) => Bits.Has(chosen, option)).Select(option => open.IndexOf(option))];
    }

    /// <summary>
    /// Any copy in the hand will do, so the first one is taken; without one the result is
    /// CardID.Invalid.
    /// </summary>
    private CardID InHand(int design) => Cards.FindCopy(design, game.Players[Owner].cardInHand);

    private CardID Revealed(int design) => Cards.FindCopy(design, game.Players[Owner].Deck.CardsRevealed);

    private void KeepBack(AIMoveTypeSkirmora move)
    {
        // Before the add, or the new move would join those of an earlier subject and be cleared
        // along with them.
        TurnToSubject();
        _unspoken.Add(move);
    }

    /// <summary>
    /// Unspoken merely hides outdated moves; here they are really removed, and the list is bound to
    /// the present subject.
    /// </summary>
    private void TurnToSubject()
    {
        if (Subject != _subjectOfUnspoken)
            _unspoken.Clear();
        _subjectOfUnspoken = Subject;
    }
}
