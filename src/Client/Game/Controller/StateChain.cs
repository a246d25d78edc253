/*
 * Maps the kinds of action that the local player may answer to the type of the controller state
 * that deals with them. Choose walks the ordinary rows from top to bottom, in a tutorial game
 * followed by the tutorial rows, and returns a type or null without creating a state. The rows are
 * built once by On and When, but their conditions run anew at each call, against the controller
 * passed in. Nothing is remembered between calls, so the answer depends on the game alone.
 */
namespace Client;

/// <summary>Which state handles what is expected of the local player. The first row that holds decides.</summary>
public static class StateChain
{
    /// <summary>
    /// Order matters where rows overlap, so place a narrow condition above the broad one.
    /// SelectCardAsFightExtraBoostEAD, for example, appears in IsKingArthursBoost and again under
    /// ResolveFightState: moved below that row, the King Arthur state would never be reached.
    /// Likewise SelectOptionsFromListEAD goes to ResolveFightState during a fight and to
    /// SelectOptionsFromListState otherwise. FinishCurrentMovementEAD leads to MovementState only
    /// while SelectFogToMoveEAD isn't expected too; together they pass this row by, so that
    /// FogMovementState can take them further down. A state may own several rows, as MovementState
    /// does, which is why States removes duplicates.
    /// </summary>
    private static readonly Row[] Rows =
    [
        On<StartYourTurnState>(typeof(StartYourTurnEAD)),
        When<NoContestExpectethState>(game => NoContestExpectethState.IsNoContestExpectethState(game.ExpectedActionsForLocalPlayer)),
        On<StartActionState>(typeof(StartManeuverEAD)),
        When<BoostCardInFightForKingArhturState>(IsKingArthursBoost),
        On<DrawCardState>(typeof(GetSpecificCardsFromDeckAndDiscardEAD)),
        On<MovementState>(typeof(StartMovementTriggerEAD), typeof(StartMovementEAD), typeof(MoveFighterEAD),
            typeof(SelectFighterToStartMoveEAD), typeof(FinishCurrentFighterMoveEAD), typeof(ChangeDoorStateEAD)),
        When<MovementState>(game => Expects(game, typeof(FinishCurrentMovementEAD)) && !Expects(game, typeof(SelectFogToMoveEAD))),
        On<ConfirmCardToBoostManeuverState>(typeof(ConfirmCardToBoostManeuverEAD)),
        On<DiscardCardsState>(typeof(SelectCardToDiscardEAD), typeof(SelectBattleOpponentCardFromHandToDiscardTriggerEAD),
            typeof(DiscardCardAndTakeDamageEqualToItsBoostEAD)),
        On<ConfirmEndTurnState>(typeof(ConfirmEndTurnEAD)),
        On<StartFightState>(typeof(SelectFighterAsAttackerEAD), typeof(SelectFighterAsDefenderEAD),
            typeof(ConfirmAttackerAndDefenderSelectionEAD)),
        On<SelectCardForDefenseFightState>(typeof(SelectCardForDefenceEAD), typeof(SelectCardForDefenceTriggerEAD),
            typeof(MakeOpponentAttackCardPrintedValuePredictionEAD)),
        On<ResolveFightState>(typeof(FinishFightEAD), typeof(SelectCardAsFightExtraBoostEAD), typeof(ConfirmAttackCardBoostEAD),
            typeof(MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD), typeof(ConfirmPassActionToOtherPlayerEAD),
            typeof(SelectNewAttackCardForOpponentEAD), typeof(MakeChoiceMoveFogOrInvisibleManEAD),
            typeof(MakeChoiceDiscardOrLetMoveFogsEAD)),
        When<ResolveFightState>(game => Expects(game, typeof(SelectOptionsFromListEAD)) && game.gameplayHelper.FightHelper.IsDuringFight()),
        On<SelectOptionsFromListState>(typeof(SelectOptionsFromListEAD)),
        On<SelectStartPositionState>(typeof(SelectStartPositionEAD), typeof(ConfirmAllStartChoicesEAD)),
        On<PlaySchemeState>(typeof(SelectFighterForSchemeEAD), typeof(ProceedSchemeEAD), typeof(FinishSchemeEAD)),
        On<SelectFighterToDealDamageState>(typeof(SelectFighterToDealDamageEAD)),
        On<RespawnSidekickState>(typeof(RespawnSidekickEAD), typeof(ConfirmSidekickPlacementEAD)),
        On<TakeCardsFromDiscardState>(typeof(TakeCardsFomDiscardEAD)),
        On<EndGameState>(typeof(EndGameEAD)),
        On<MarkCardsAsSeenState>(typeof(FinishMarkOpponentHandAsSeenEAD)),
        On<ChooseAliceSizeState>(typeof(SetAliceSizeEAD)),
        On<RestlessSpiritsState>(typeof(RestlessSpiritsSelectSpaceEAD), typeof(RestlessSpiritsSelectAdjacentSpaceEAD)),
        On<TakeCardsAndReturnRestToDeckState>(typeof(KingArthurProphecyEAD), typeof(PlaceCardFromDrawPileOnRevealedEAD),
            typeof(DrawCardFromRevealEAD), typeof(SelectCardFromRevealToPutBackEAD)),
        On<SwapFightersState>(typeof(SwapFightersEAD)),
        On<VigorAndCourageState>(typeof(SelectOponentToDiscardCardVigorAndCourageEAD)),
        On<RemnantOfValorState>(typeof(RemnantOfValorCardEAD)),
        On<StealFromTheRichState>(typeof(MakeChoiceForStealFromTheRichCardEAD), typeof(SelectOpponentForStealFromTheRichCardEAD)),
        On<BigFootMakeChoiceState>(typeof(BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD)),
        On<MasterOfDisguiseState>(typeof(MasterOfDisguiseCardEAD), typeof(SelectPlayerForMasterOfDisguiseCardEAD),
            typeof(FinishMasterOfDisguiseCardEAD)),
        On<SelectOpponentToDiscardCardOfYourChoiceState>(typeof(SelectOpponentToDiscardCardOfYourChoiceEAD)),
        On<ConfirmSuspicionState>(typeof(ConfirmSuspicionCardEAD), typeof(SelectOpponentForConfirmSuspicionsEAD)),
        On<ConfirmSurrenderOrSpectateState>(typeof(ConfirmSurrenderOrSpectateEAD)),
        On<ChooseHowManyCardsDrawState>(typeof(ChooseHowManyCardsDrawToTakeAndPutBackEAD)),
        On<DiscardCardsToIncreaseFightValueState>(typeof(DiscardCardsToIncreaseFightValueEAD)),
        On<RaveningSeductionState>(typeof(SelectTargetForRaveningSeductionEAD)),
        On<SelectJekyllAndHydePersonalityState>(typeof(SelectJekyllAndHydePersonalityEAD)),
        On<SelectNewPositionState>(typeof(SelectNewPositionEAD), typeof(ConfirmNewPositionEAD)),
        On<FogMovementState>(typeof(MoveFogEAD), typeof(SelectFogToMoveEAD), typeof(FinishCurrentFogMovementEAD)),
        On<TeleportToFogState>(typeof(TeleportToFogEAD), typeof(ConfirmTeleportToFogEAD)),
        On<VanishState>(typeof(VanishTriggerEAD)),
        On<ChooseCardsToPutBackState>(typeof(SelectCardFromHandToPutBackEAD)),
    ];

    /// <summary>
    /// Consulted only in tutorial mode and after all ordinary rows, so when a tutorial action and
    /// an ordinary one are expected together, the ordinary row wins. States leaves these out.
    /// </summary>
    private static readonly Row[] TutorialRows =
    [
        On<TutorialDialogState>(typeof(TutorialDialogEAD)),
        On<TutorialClickGameplayButtonState>(typeof(TutorialClickButtonEAD)),
        On<TutorialMoveState>(typeof(TutorialMoveEAD)),
        On<TutorialSelectFighterState>(typeof(TutorialSelectFighterEAD)),
        On<TutorialSelectCardDetailsState>(typeof(TutorialSelectCardDetailsEAD)),
        On<TutorialBoostManeuverState>(typeof(TutorialBoostManeuverEAD)),
        On<TutorialSelectCardForDefenceState>(typeof(TutorialSelectCardForDefenceEAD)),
        On<TutorialSelectCardToAttackState>(typeof(TutorialSelectCardToAttackEAD)),
        On<TutorialClickHeroInfoState>(typeof(TutorialClickHeroInfoEAD)),
        On<TutorialCloseHeroInfoState>(typeof(TutorialCloseHeroInfoEAD)),
    ];

    /// <summary>Every state in which the local player can be asked in an ordinary game.</summary>
    public static IEnumerable<Type> States => Rows.Select(row => row.State).Distinct();

    /// <summary>None when no state knows what is expected. What needs no decision has been answered before this is asked.</summary>
    public static Type? Choose(GameplayController controller) =>
        Rows.Concat(controller.gameModel.IsTutorialMode ? TutorialRows : []).FirstOrDefault(row => row.Holds(controller))?.State;

    /// <summary>
    /// Three conditions must hold together: a boost is being asked for, the question comes from
    /// King Arthur's player component, and the cards of the current fight aren't revealed yet. Once
    /// they are revealed this fails, and the same two kinds fall through to ResolveFightState. The
    /// test of the expected kinds stays first because gameplayHelper is null until the controller's
    /// first frame; the list is still empty then, so the evaluation stops before reaching it.
    /// </summary>
    private static bool IsKingArthursBoost(GameplayController game) =>
        Expects(game, typeof(SelectCardAsFightExtraBoostEAD), typeof(ConfirmAttackCardBoostEAD))
        && game.AnyExpectedForLocalPlayerSourceComponent(PlayerCharacterType.KingArthurPlayer)
        && game.gameplayHelper.FightHelper.IsBeforeRevealCardsAction();

    /// <summary>
    /// True when at least one expected action has exactly one of these types. GetType is compared,
    /// so an action of a derived type doesn't match and needs its own entry in a row. An empty list
    /// gives false.
    /// </summary>
    private static bool Expects(GameplayController game, params Type[] kinds) =>
        game.ExpectedActionsForLocalPlayer.Any(action => kinds.Contains(action.GetType()));

    /// <summary>
    /// The kinds are alternatives: one of them being expected is enough.
    /// </summary>
    private static Row On<TState>(params Type[] kinds) where TState : GameplayControllerState, new() =>
        When<TState>(game => Expects(game, kinds));

    /// <summary>
    /// A row keeps only the Type, so the constraints here are what makes the compiler reject a
    /// class that isn't a GameplayControllerState or lacks a public parameterless constructor.
    /// </summary>
    private static Row When<TState>(Func<GameplayController, bool> holds) where TState : GameplayControllerState, new() =>
        new(typeof(TState), holds);

    /// <summary>
    /// Holds is evaluated during the search, and only until a row matches, so it should just read
    /// the game and not change it.
    /// </summary>
    private sealed record Row(Type State, Func<GameplayController, bool> Holds);
}
