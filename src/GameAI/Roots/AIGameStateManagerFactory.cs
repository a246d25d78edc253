/*
 * Translates the game's queue of expected actions into the simulation's stack of phases. AddPhases
 * is the entry and is meant to run once per state, as it adds phases and may take a scheme card
 * out of a hand. If the open question only completes an action already chosen, BegunAction records
 * that choice and a single Action phase is enough. Otherwise AddWaiting stacks the later steps,
 * and AddQuestion fills the helper the question needs and puts its phase on top. Players, fighters
 * and state.Battle must be filled beforehand.
 */
namespace Orvane.AI;

/// <summary>
/// Reads the phases from what the game expects: the open question is the first phase, and what waits behind it follows as far as the
/// end of the action. So no effect that has begun is played again.
/// </summary>
internal sealed class AIGameStateManagerFactory(GameModel game, AIGameState state)
{
    /// <summary>
    /// Entry 0 is the open question and the rest wait in playing order. The copy is made when the
    /// factory is created, so AddPhases expects the game not to have moved on since.
    /// </summary>
    private readonly List<ExpectedActionData_core> _expected = [.. game.Timeline.ExpectedActions.Select(element => element.EAD)];

    private AICardsHelper Cards => state.Cards;

    /// <summary>What is added last is played first, so the list is read backwards.</summary>
    public void AddPhases()
    {
        var question = _expected[0];
        // The waiting steps are not read here: the action is played from its start in the
        // simulation, with the choices made so far kept in Begun.
        if (BegunAction(question) is { } begun)
        {
            state.Begun = begun;
            state.Phases.AddAsCurrent(GameState.Action, question.OwnerPlayerId);
            return;
        }

        // The boundary step itself is included. Nothing after it is needed, because playing
        // EndAction or EndTurn adds the phases that follow.
        var last = _expected.FindIndex(action =>
            action is StartActionEAD or EndActionEAD or EndYourTurnEAD or ConfirmEndTurnEAD or ConfirmStartMainGameEAD);
        // For a question followed by reveal, resolve, finish and end of action, last is 4 and
        // steps 4, 3, 2, 1 are added, leaving the reveal uppermost until the question goes on top.
        // If the boundary is the question itself (0) or is not found (-1), the loop adds nothing.
        for (var i = last; i > 0; i--)
            AddWaiting(_expected[i]);
        AddQuestion(question);
    }

    /// <summary>
    /// The first value is the card already chosen and the second the attacker, with InvalidID for
    /// what is still open. Choosing a defender therefore keeps both, while choosing an attacker or
    /// a scheme's fighter keeps only the card. Null means that the question needs a phase of its
    /// own.
    /// </summary>
    private BegunMove? BegunAction(ExpectedActionData_core question) => question switch
    {
        StartActionEAD => BegunMove.None,
        SelectFighterAsAttackerEAD choice => new BegunMove((sbyte)Cards.IdOf(choice.CardID), InvalidID),
        SelectFighterAsDefenderEAD when game.CurrentFightInfo?.Attacker is { } attacker =>
            new BegunMove((sbyte)Cards.IdOf(attacker.SelectedCardID), (sbyte)GetFighterPlayerIDFromModelID(attacker.FighterID)),
        SelectFighterForSchemeEAD when game.CurrentSchemeInfo is { } scheme => new BegunMove((sbyte)Cards.IdOf(scheme.CardID), InvalidID),
        _ => null,
    };

    private void AddWaiting(ExpectedActionData_core action)
    {
        // Cancelled steps will not happen. A step that depends on damage dealt this turn belongs
        // to the DraculaSpecial question before it, which PhaseOfQuestion recognises by this same
        // component.
        if (action.HasComponentOfType<CancelledTag_Core>() || action.HasComponentOfType<DamageDealtThisTurnCondition>())
            return;
        // The reveal is handled apart from PhaseOfWaiting, which can give only one phase for a
        // step.
        if (action is RevealCardsUsedToFightEAD)
            ActionDecision.AddMomentsBeforeResolution(state);
        else if (PhaseOfWaiting(action, GameModel.GetEffectTargetPlayerID(action)) is { } phase)
            state.Phases.AddAsCurrent(phase);
    }

    /// <returns>Null for a step that changes nothing in the simulation, or that the move before it takes along.</returns>
    private GameStateStruct? PhaseOfWaiting(ExpectedActionData_core action, int player) => action switch
    {
        SelectStartPositionTriggerEAD piece => new(GameState.DispatchFighters, player, GetFighterPlayerIDFromModelID(piece.FighterID)),
        SetAliceSizeEAD => new(GameState.AliceSpecial, player),
        ConfirmStartMainGameEAD => new(GameState.StartTurn, game.firstTurnOwnerPlayerId),
        StartActionEAD => new(GameState.Action, player),
        EndActionEAD => new(GameState.EndAction, player),
        EndYourTurnEAD or ConfirmEndTurnEAD => new(GameState.EndTurn, player),
        SelectCardForDefenceTriggerEAD => new(GameState.Defensive, player),
        ResolveFightEAD => new(GameState.Battle, state.Battle.Attacker.Player),
        FinishFightEAD => new(GameState.FinishFight, player),
        FinishSchemeEAD => new(GameState.FinishScheme, player, TakeSchemeFromHand()),
        StartMovementTriggerEAD when action.HasComponentOfType<SpecialAbilitySourceTag>() => new(GameState.RobinSpecial, player),
        DealDamageToFighterBasedOnAdjacentFightersEAD bite =>
            new(GameState.SeductionDamage, player, GetFighterPlayerIDFromModelID(bite.SelectedFighterID)),
        _ => Cards.Effects.GetCardEffect(action) is { } effect ? new(GameState.Effect, player, effect.Id) : null,
    };

    private void AddQuestion(ExpectedActionData_core question)
    {
        var player = question.OwnerPlayerId;
        if (question is SelectNewAttackCardForOpponentEAD)
        {
            // The moments of the old card are cancelled, those of the new one are still to come.
            state.Phases.AddAsCurrent(GameState.BattleBefore, state.Battle.Attacker.Player);
            // Added after BattleBefore so that it is played first. Both lie above the waiting
            // steps and below the question, which is added last.
            state.Phases.AddAsCurrent(GameState.BattleImmidietly, state.Battle.Attacker.Player);
        }

        FillHelper(question);
        var (phase, argument) = PhaseOfQuestion(question);
        state.Phases.AddAsCurrent(phase, player, argument);
    }

    /// <summary>
    /// The argument's meaning depends on the phase: a fighter, a player, a value per card, a space
    /// or an effect's id, and InvalidID where there is none. RestlessSpirits serves two questions,
    /// and its argument tells them apart: InvalidID for the first space, the space already selected
    /// for the second. Questions without an arm of their own are looked up among the card effects,
    /// and one that is unknown there too throws.
    /// </summary>
    private (GameState Phase, int Argument) PhaseOfQuestion(ExpectedActionData_core question) => question switch
    {
        SelectStartPositionEAD piece => (GameState.DispatchFighters, GetFighterPlayerIDFromModelID(piece.FighterID)),
        SetAliceSizeEAD => (GameState.AliceSpecial, InvalidID),
        SelectJekyllAndHydePersonalityEAD => (GameState.Personality, InvalidID),
        SelectFighterToDealDamageEAD => _expected[1].HasComponentOfType<DamageDealtThisTurnCondition>()
            ? (GameState.DraculaSpecial, InvalidID)
            : (GameState.DealFighterDamage, InvalidID),
        BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD => (GameState.BigfootSpecial, InvalidID),
        ContinueMovementEAD => (GameState.Maneuver, InvalidID),
        ContinueFogMovementEAD => (GameState.MoveFog, InvalidID),
        RespawnSidekickEAD respawn => (GameState.WingedFrenzy, GetFighterPlayerIDFromModelID(respawn.FighterID)),
        SwapFightersEAD => (GameState.HotForTheBattle, InvalidID),
        SelectTargetForRaveningSeductionEAD => (GameState.RaveningSeduction, InvalidID),
        SelectCardAsFightExtraBoostEAD => (GameState.BoostAttack,
            question.HasComponentOfType<SpecialAbilitySourceTag>() ? BoostAttackDecision.KingArthursAbility : InvalidID),
        SelectCardForDefenceEAD or MakeOpponentAttackCardPrintedValuePredictionEAD => (GameState.Defensive, InvalidID),
        DiscardCardsToIncreaseFightValueEAD discard => (GameState.Beastform, discard.ValuePerCard),
        SelectNewAttackCardForOpponentEAD => (GameState.DoMyBidding, InvalidID),
        SelectCardToDiscardEAD => (GameState.Discard, InvalidID),
        DrawCardFromRevealEAD or SelectCardFromRevealToPutBackEAD => (GameState.Prophecy, InvalidID),
        MakeChoiceForStealFromTheRichCardEAD steal => (GameState.StealFromTheRich, steal.RobinOwnerID),
        ConfirmSuspicionCardEAD suspicion => (GameState.NameValue, suspicion.OpponentID),
        DiscardCardAndTakeDamageEqualToItsBoostEAD => (GameState.ConfirmSuspicion, InvalidID),
        RestlessSpiritsSelectSpaceEAD => (GameState.RestlessSpirits, InvalidID),
        RestlessSpiritsSelectAdjacentSpaceEAD second => (GameState.RestlessSpirits, second.SelectedSpaceId),
        _ => Cards.Effects.GetCardEffect(question) switch
        {
            SelectOptions options => (GameState.Options, options.Id),
            OpponentEffect effect => (GameState.SelectOpponent, effect.Id),
            _ => throw new GameFaultException($"Nieobsługiwany root moment {question.GetType().Name}"),
        },
    };

    /// <summary>
    /// Supplies what a phase and its single argument cannot hold. A question that matches no case
    /// leaves the helpers as they are.
    /// </summary>
    private void FillHelper(ExpectedActionData_core question)
    {
        var player = question.OwnerPlayerId;
        switch (question)
        {
            case ContinueMovementEAD when game.CurrentMovementData is { } movement:
                state.ManeuverHelper = Describe(movement);
                break;
            case ContinueFogMovementEAD when game.CurrentFogMovementData is { } movement:
                state.ManeuverHelper = Describe(movement);
                break;
            case SelectFighterToDealDamageEAD damage:
                var fighters = Bits.Of(damage.Fighters.Select(GetFighterPlayerIDFromModelID));
                // The fighters on offer are turned into the spaces they stand on, so the target is
                // chosen by space.
                state.DamageHelper = new AIDealDamageToFighterHelper(state.SpacesOf(fighters), damage.DealDamage);
                break;
            case SelectCardToDiscardEAD { CardList: [var first, ..] } discard:
                // The owner is read from the first card and not from the question, since the one
                // who chooses may not be the one whose cards are discarded. An empty list has no
                // first card and does not match.
                state.DiscardHelper = new AIDiscardHelper(first.PlayerID, Cards.MaskOf(discard.CardList), discard.HowManyCardToDiscard);
                break;
            case DiscardCardAndTakeDamageEqualToItsBoostEAD discard:
                state.DiscardHelper = new AIDiscardHelper(player, Cards.MaskOf(discard.CardsToSelectFrom), 1);
                break;
            case DrawCardFromRevealEAD or SelectCardFromRevealToPutBackEAD:
                // Counts the draws over the whole queue, the open question included: a draw with
                // one more waiting gives 2.
                state.ProphecyHelper = new ProphecyHelper(
                    Cards.MaskOf(game.Players[player].Deck.CardsRevealed), _expected.Count(action => action is DrawCardFromRevealEAD));
                break;
        }
    }

    /// <summary>
    /// Joins the fighter under way to those still available, so that it can finish its move, and
    /// takes the fighters already moved off the number allowed: 3 allowed and 1 moved leaves 2. A
    /// boost already played is added to the points, so 2 with a boost of 3 becomes 5; the with
    /// expression changes a copy and not the game's data.
    /// </summary>
    private ManeuverHelper Describe(MovementData movement)
    {
        var underWay = GetFighterPlayerIDFromModelID(movement.CurrentFighterData?.fighterID ?? FighterID.Invalid);
        var maneuver = MoveFighters.Describe(
            Bits.Of(movement.StillAvailableFighters.Select(GetFighterPlayerIDFromModelID)) | Bits.Of(underWay),
            MoveFighters.CountOf(movement.HowManyFightersCanMakeMove) - movement.MovedFightersData.Count,
            movement.HowManyMovePoints with { value = movement.HowManyMovePoints.value + movement.CurrentBoostValue },
            movement.PassThroughOpponent);
        // One boost used out of one allowed gives false, so no second is offered.
        maneuver.CanUseBoost = movement.CardsUsedToBoost.Count < movement.HowManyCardsCanBeUsedToBoost;
        maneuver.CanUseDoors = movement.CanUseDoors;
        if (movement.CurrentFighterData is { } current)
        {
            maneuver.UnderWay = (sbyte)underWay;
            // Capped before the cast, because a large number would wrap round in an sbyte: 200
            // would become -56.
            maneuver.MovesLeft = (sbyte)Math.Min(current.MovesLeft, MostSpaces);
            // Only a list of exactly one space gives the start; an empty or longer list, or a
            // fighter that is not found, gives 0.
            maneuver.StartSpace = (sbyte)(game.GetFighterOfId(current.fighterID)?.PositionAtTheBeginningOfMove is [var start] ? start : 0);
        }

        return maneuver;
    }

    /// <summary>
    /// Works as for fighters, but sets neither boost, doors nor start space. With no token under
    /// way, UnderWay is InvalidID and MovesLeft is 0.
    /// </summary>
    private ManeuverHelper Describe(FogMovementData movement)
    {
        var underWay = movement.CurrentFogData?.Fog.FogId ?? InvalidID;
        var maneuver = MoveFog.Describe(
            Bits.Of(movement.StillAvailableFogs.Select(fog => fog.FogId)) | Bits.Of(underWay),
            MoveFighters.CountOf(movement.HowManyFogsCanMakeMove) - movement.MovedFogsData.Count,
            movement.HowManyMovePoints);
        maneuver.UnderWay = (sbyte)underWay;
        maneuver.MovesLeft = (sbyte)Math.Min(movement.CurrentFogData?.MovesLeft ?? 0, MostSpaces);
        return maneuver;
    }

    /// <summary>The rules keep a scheme in the hand until it is finished.</summary>
    private int TakeSchemeFromHand()
    {
        // Called while FinishScheme is being added, so a scheme must be in progress. The card
        // leaves its owner's hand and becomes the phase's argument, which keeps it from being
        // played a second time.
        var card = Cards.IdOf(game.CurrentSchemeInfo!.CardID);
        state.Player(FindCardOwner(card)).cardsInHand &= ~BitOf(card);
        return card;
    }
}
