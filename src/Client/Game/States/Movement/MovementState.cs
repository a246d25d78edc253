using DoorMode = Orvane.Logic.BreadthFirstSearch.DoorMode;
using MovePointType = Orvane.Logic.HowManyMovePoints.MovePointType;

namespace Client;

/// <summary>The player moves fighters: in a maneuver, which a card may boost, or because a card or an ability lets him.</summary>
public sealed partial class MovementState : PieceMovementState
{
    /// <summary>The card of Bigfoot that makes him leave his space.</summary>
    private const int Disengage = 1;

    private BoostableStateComponent? boostableStateComponent;
    private MoveFighterData moveFighterData = new();

    protected override PerformedActionData_core? FinishOfPiece => Move is null ? null : new FinishCurrentFighterMovePAD(currentPlayerId);

    // Robin Hood slips away when the fight is as good as over.
    protected override bool IsPartOfFight =>
        IsDuringFight && !ActionHelper.IsActionFromSpecialAbility(gameModel.GetFirstExpected(), PlayerCharacterType.RobinHoodPlayer);

    private MovementData? Movement => gameModel.CurrentMovementData;
    private SingleFighterMovementData? Move => Movement?.CurrentFighterData;
    private Fighter? MovingFighter => Move is { } move ? gameModel.GetFighterOfId(move.fighterID) : null;
    private FighterUICanvasController Plates => viewControllersManager.FighterUICanvasController;
    private bool CanStep => moveFighterData.Fields.Exists(space => space != MovingFighter?.PlacesOnBoard[0]);
    protected override bool HasAnyMoved => Movement?.MovedFightersData.Count > 0 || gameModel.CurrentManeuverHasAnyMoves();

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() =>
        When(DoorQuestion is null && !(CanStep && (MustLeaveItsSpace() || (MustJoinAnAlly() && !HasAnyMoved))));

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        gameModel.CurrentSchemeInfo is { } scheme
        && (SpecialCardOf(scheme.CardID) != CardsHelper.SpecialCard.WingedFrenzy
            || gameModel.Players[scheme.PlayerID].IsEverySidekickAlive())
            ? ConfirmButtonType.Scheme
            : ConfirmButtonType.Maneuver;

    public override bool Undo()
    {
        _doorSteps.Clear();
        return base.Undo();
    }

    public override void OnAnswered()
    {
        base.OnAnswered();
        RemoveMarks();
    }

    protected override void onEnter()
    {
        base.onEnter();
        ListenToDoors();
        if (OwnSchemeCard is not null)
            OfferToPlayCards();
        else
            boostableStateComponent = OfferBoosts(makeSelectCardAsBoostAction,
                BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER);
    }

    protected override void RefreshState()
    {
        ResetBoard();
        refreshMovedFighters();
        if (_doorSteps.Count > 0)
            refreshMoveThroughDoorState();
        else
            refreshMovementState();
        refreshDoorsState();
    }

    protected override void onExit()
    {
        base.onExit();
        RemoveMarks();
        Hide(DoorWindow);
        Board.RefreshSpaceControllers();
    }

    protected override void OnSpaceClicked(int space)
    {
        if (_doorSteps.Count > 0 || Movement is not { } movement)
            return;
        var fighter = FighterOn(space);
        if (movement.StillAvailableFighters.Contains(fighter))
            selectFighter(fighter);
        else if (fighter == FighterID.Invalid)
            moveFighter(space);
        else if (movement.MovedFightersData.Any(moved => moved.fighterID == fighter) || (fighter == Move?.fighterID && Move.MovesLeft <= 0))
            ShowFighterTooltip(space, "LKey_Maneuver Undo Help");
    }

    private void refreshMovementState()
    {
        moveFighterData = new MoveFighterData();
        if (Movement is not { } movement)
            return;
        Board.SetCanMoveNumberBeVisible(movement.HowManyMovePoints.type is MovePointType.Concrete or MovePointType.Invalid);
        if (boostableStateComponent is not null)
        {
            RefreshHand();
            boostableStateComponent.RefreshCardsToBoost(ActionHelper.GetCardsTooBoostManeuver(parent));
        }

        if (MovingFighter is { } fighter)
        {
            refreshMoveFighter(fighter, movement);
        }
        else if (movement.StillAvailableFighters is [var only])
        {
            AnswerAutomatically(new SelectFighterToStartMovePAD(only, currentPlayerId));
        }
        else if (movement.StillAvailableFighters.Count == 0 && !parent.NeedsConsent(FinishOfMovement))
        {
            AnswerAutomatically(FinishOfMovement);
        }
        else
        {
            Board.SetSpacesAsAvailableToMove([], []);
            Board.MarkFightersAsAvailableToSelect(movement.StillAvailableFighters);
        }
    }

    private void refreshMoveFighter(Fighter fighter, MovementData movement)
    {
        RefreshInvisibleManSpecialAbilityIcon(fighter.fighterID.PlayerID);
        moveFighterData = getMoveFighterData(fighter, movement);
        Board.SetSpacesAsAvailableToMove(moveFighterData.Fields, moveFighterData.RangeList);
        MarkAsSelected(SpaceOf(fighter.fighterID));
        Board.MarkFightersAsAvailableToSelect(movement.StillAvailableFighters);
    }

    /// <summary>Each space by its cheapest way; of two equal ways the one that passes doors, since the player may close them.</summary>
    private MoveFighterData getMoveFighterData(Fighter fighter, MovementData movement)
    {
        var plain = Search(DoorMode.BlockMove);
        if (!movement.CanUseDoors || Board.DoorsController is null)
            return plain;

        var reach = Search(DoorMode.IncreaseCost);
        foreach (var (space, cost) in plain.Fields.Zip(plain.RangeList))
        {
            var at = reach.Fields.IndexOf(space);
            if (at < 0)
            {
                reach.Fields.Add(space);
                reach.RangeList.Add(cost);
                reach.Doors.Add([]);
            }
            else if (cost < reach.RangeList[at])
            {
                reach.RangeList[at] = cost;
                reach.Doors[at] = [];
            }
        }

        return reach;

        MoveFighterData Search(DoorMode doors) => gameModel.GenerateMoveFighterData(
            fighter, movement.PassThroughOpponent, movement.HowManyMovePoints.type, movement.CurrentFighterData!.MovesLeft, doors);
    }

    private void selectFighter(FighterID fighter)
    {
        var movement = Movement!;
        var boosts = movement.CardsUsedToBoost;
        var keepsItsMove = !fighterDidNotMove() && movement.HowManyFightersCanMakeMove.AllowsMoreThan(movement.MovedFightersData.Count + 1);
        if (LeaveChosenPiece<SelectFighterToStartMoveEAD>(keepsItsMove))
        {
            // The end of one move and the start of the next are one click, and are taken back by one.
            performAction(new SelectFighterToStartMovePAD(fighter, currentPlayerId),
                keepsItsMove ? PerformType_Core.Automatically : PerformType_Core.Manually);
            foreach (var card in boosts.Except(movement.CardsUsedToBoost))
            {
                if (makeSelectCardAsBoostAction(card))
                    ActionHelper.MakeConfirmCardToBoostManeuverAction(parent, currentPlayerId);
            }
        }

        decideNextState();
    }

    private bool makeSelectCardAsBoostAction(CardID card) =>
        ActionHelper.MakeSelectCardAsManeuverBoostAction(parent, card, currentPlayerId);

    private bool fighterDidNotMove() => Move is null || (!gameModel.CurrentManeuverHasAnyMoves()
        && gameModel.Timeline.GetGetDoneActionOfTypeExpectedTypeTUntilU<ChangeDoorStatePAD, SelectFighterToStartMovePAD>(
            currentPlayerId).Count == 0);

    private void moveFighter(int space)
    {
        var at = moveFighterData.Fields.IndexOf(space);
        if (at < 0)
            return;
        if (Movement!.CanUseDoors && moveFighterData.Doors[at] is { Count: > 0 } doors)
            StartMoveThroughDoors(space, doors);
        else
            Answer(new MoveFighterPAD(space, currentPlayerId));
    }

    private bool MustLeaveItsSpace() =>
        gameModel.CurrentFightInfo?.Attacker?.SelectedCardID is { IndexAtDeck: Disengage } card && card.PlayerID == currentPlayerId
        && gameModel.GetPlayerCharacterTypeByPlayerID(card.PlayerID) == PlayerCharacterType.BigfootPlayer
        && gameModel.CurrentMovementFighterEndedAtStartField();

    private bool MustJoinAnAlly() =>
        SpecialCardOf(OwnSchemeCard) == CardsHelper.SpecialCard.AdministerAid
            && MovingFighter is { PositionAtTheBeginningOfMove: [var start, ..] } fighter
        && !gameModel.GetNeighboursOf(start).Exists(space => space.fighterId.PlayerID == fighter.fighterID.PlayerID);

    private void refreshMovedFighters()
    {
        Plates.SetAsMoved(Movement?.MovedFightersData.Select(moved => moved.fighterID).ToList());
        if (Move is { } move && Movement!.HowManyMovePoints.type is MovePointType.Concrete or MovePointType.Invalid)
            Plates.SetMovesLeft([move.fighterID], [move.MovesLeft]);
        else
            Plates.SetMovesLeft(null, null);
    }

    private void RemoveMarks()
    {
        Plates.SetAsMoved(null);
        Plates.SetMovesLeft(null, null);
        MarkDoors([]);
    }
}
