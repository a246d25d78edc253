/*
 * Lets the player choose a fighter, move him and finish, one fighter after another. RefreshState
 * clears the board, then either plays the next queued door step or rebuilds _moveFighterData, the
 * spaces in reach with their costs and doors. OnSpaceClicked relies on that data: a click on an
 * available fighter leads to SelectFighter, one on an empty space to MoveFighter, which answers at
 * once or hands the way over to the door steps. The queue of these steps is shared by both halves
 * of the class and decides which of them is in charge.
 */
using DoorMode = Orvane.Logic.BreadthFirstSearch.DoorMode;
using MovePointType = Orvane.Logic.HowManyMovePoints.MovePointType;

namespace Client;

/// <summary>The player moves fighters: in a maneuver, which a card may boost, or because a card or an ability lets him.</summary>
public sealed partial class MovementState : PieceMovementState
{
    /// <summary>The card of Bigfoot that makes him leave his space.</summary>
    private const int Disengage = 1;

    /// <summary>
    /// Stays null when the movement comes from the player's own scheme card, so each use has to
    /// allow for that.
    /// </summary>
    private BoostableStateComponent? _boostableStateComponent;
    /// <summary>
    /// Fields, RangeList and Doors belong together by index, so an entry must be added or changed
    /// in all three.
    /// </summary>
    private MoveFighterData _moveFighterData = new();

    protected override PerformedActionData_core? FinishOfPiece => Move is null ? null : new FinishCurrentFighterMovePAD(CurrentPlayerId);

    // Robin Hood slips away when the fight is as good as over.
    protected override bool IsPartOfFight =>
        IsDuringFight && !ActionHelper.IsActionFromSpecialAbility(GameModel.GetFirstExpected(), PlayerCharacterType.RobinHoodPlayer);

    private MovementData? Movement => GameModel.CurrentMovementData;
    private SingleFighterMovementData? Move => Movement?.CurrentFighterData;
    private Fighter? MovingFighter => Move is { } move ? GameModel.GetFighterOfId(move.fighterID) : null;
    private FighterUICanvasController Plates => ViewControllersManager.FighterUICanvasController;
    /// <summary>
    /// The fighter's own space may be among the fields and doesn't count as a step.
    /// </summary>
    private bool CanStep => _moveFighterData.Fields.Exists(space => space != MovingFighter?.PlacesOnBoard[0]);
    protected override bool HasAnyMoved => Movement?.MovedFightersData.Count > 0 || GameModel.CurrentManeuverHasAnyMoves();

    // Whoever clicks a card while the one of the maneuver is drawn has decided to boost with it.
    public override void OnUpdate()
    {
        // Automatic steps are passed over: the last thing the player did himself must be the start
        // of the maneuver.
        if (TakesInput && Hand.EarlyChoice is not null
            && GameModel.Timeline.DoneActions.LastOrDefault(step => step.WasDoneManually)?.PAD is StartManeuverPAD)
            Hand.PlayEarlyChoice();
    }

    /// <summary>
    /// An open door question blocks the button. Otherwise a duty to move holds only while there is
    /// a space to go to; a fighter who is shut in may finish where he stands.
    /// </summary>
    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() =>
        When(DoorQuestion is null && !(CanStep && (MustLeaveItsSpace() || (MustJoinAnAlly() && !HasAnyMoved))));

    /// <summary>
    /// Winged Frenzy shows the scheme icon only while all sidekicks of its player are alive, and
    /// the maneuver icon otherwise; other schemes show their own icon, and no scheme gives the
    /// maneuver icon.
    /// </summary>
    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        GameModel.CurrentSchemeInfo is { } scheme
        && (SpecialCardOf(scheme.CardID) != CardsHelper.SpecialCard.WingedFrenzy
            || GameModel.Players[scheme.PlayerID].IsEverySidekickAlive())
            ? ConfirmButtonType.Scheme
            : ConfirmButtonType.Maneuver;

    public override bool Undo()
    {
        // Emptied before the undo, or the next refresh would go on with steps planned from a
        // position that is being taken back.
        _doorSteps.Clear();
        return base.Undo();
    }

    public override void OnAnswered()
    {
        base.OnAnswered();
        RemoveMarks();
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        ListenToDoors();
        // A scheme card can't be boosted like a maneuver, so the cards are offered for play and no
        // boost component is made.
        if (OwnSchemeCard is not null)
            OfferToPlayCards();
        else
            _boostableStateComponent = OfferBoosts(MakeSelectCardAsBoostAction,
                BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER);
    }

    protected override void RefreshState()
    {
        ResetBoard();
        RefreshMovedFighters();
        if (_doorSteps.Count > 0)
            RefreshMoveThroughDoorState();
        else
            RefreshMovementState();
        // Comes last, because the step just performed may have changed the queue on which the
        // window and the door marks depend.
        RefreshDoorsState();
    }

    protected override void OnExit()
    {
        base.OnExit();
        RemoveMarks();
        Hide(DoorWindow);
        Board.RefreshSpaceControllers();
    }

    protected override void OnSpaceClicked(int space)
    {
        if (_doorSteps.Count > 0 || Movement is not { } movement)
            return;
        var fighter = FighterOn(space);
        // The order matters: a fighter who can still be chosen comes first, then an empty space as
        // a move. What is left is an occupied space, and the undo hint appears only for a fighter
        // who has moved already or has no moves left.
        if (movement.StillAvailableFighters.Contains(fighter))
            SelectFighter(fighter);
        else if (fighter == FighterID.Invalid)
            MoveFighter(space);
        else if (movement.MovedFightersData.Any(moved => moved.fighterID == fighter) || (fighter == Move?.fighterID && Move.MovesLeft <= 0))
            ShowFighterTooltip(space, "LKey_Maneuver Undo Help");
    }

    private void RefreshMovementState()
    {
        // Emptied before anything else, so that without a chosen fighter a click finds no space to
        // move to.
        _moveFighterData = new MoveFighterData();
        if (Movement is not { } movement)
            return;
        Board.SetCanMoveNumberBeVisible(movement.HowManyMovePoints.type is MovePointType.Concrete or MovePointType.Invalid);
        if (_boostableStateComponent is not null)
        {
            RefreshHand();
            _boostableStateComponent.RefreshCardsToBoost(ActionHelper.GetCardsTooBoostManeuver(Parent));
        }

        if (MovingFighter is { } fighter)
        {
            RefreshMoveFighter(fighter, movement);
        }
        else if (OnlyStep is { } step)
        {
            AnswerAutomatically(step);
        }
        else
        {
            // With no fighter chosen there is nowhere to move, only fighters to select.
            Board.SetSpacesAsAvailableToMove([], []);
            Board.MarkFightersAsAvailableToSelect(movement.StillAvailableFighters);
        }
    }

    private void RefreshMoveFighter(Fighter fighter, MovementData movement)
    {
        RefreshInvisibleManSpecialAbilityIcon(fighter.fighterID.PlayerID);
        _moveFighterData = GetMoveFighterData(fighter, movement);
        Board.SetSpacesAsAvailableToMove(_moveFighterData.Fields, _moveFighterData.RangeList);
        MarkAsSelected(SpaceOf(fighter.fighterID));
        Board.MarkFightersAsAvailableToSelect(movement.StillAvailableFighters);
        // Where he stops decides whether the card hurts him.
        if (Parent.FindWordOnOwnEffect(ConfirmedSteps) is { } warning)
            ShowFighterTooltip(SpaceOf(fighter.fighterID), warning);
    }

    /// <summary>Each space by its cheapest way; of two equal ways the one that passes doors, since the player may close them.</summary>
    private MoveFighterData GetMoveFighterData(Fighter fighter, MovementData movement)
    {
        var plain = Search(DoorMode.BlockMove);
        if (!movement.CanUseDoors || Board.DoorsController is null)
            return plain;

        // The second search may pass closed doors at a higher cost, and the first is merged into
        // it. If a space costs 3 through a door and 2 without, it gets 2 and no doors; at 2 and 2
        // the way through the door stays; a space found only by the first search is added with no
        // doors.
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

        // Needs a chosen fighter, which holds because the caller has found the moving one.
        MoveFighterData Search(DoorMode doors) => GameModel.GenerateMoveFighterData(
            fighter, movement.PassThroughOpponent, movement.HowManyMovePoints.type, movement.CurrentFighterData!.MovesLeft, doors);
    }

    private void SelectFighter(FighterID fighter)
    {
        var movement = Movement!;
        // Remembered before the old fighter is left, so that it can be compared with what remains
        // afterwards.
        var boosts = movement.CardsUsedToBoost;
        // The fighter being left is counted as well: if one has finished and he has moved too, a
        // third is possible only when more than 1 + 1 may move. One who did nothing uses up no
        // move.
        var keepsItsMove = !FighterDidNotMove() && movement.HowManyFightersCanMakeMove.AllowsMoreThan(movement.MovedFightersData.Count + 1);
        if (LeaveChosenPiece<SelectFighterToStartMoveEAD>(keepsItsMove))
        {
            // The end of one move and the start of the next are one click, and are taken back by one.
            PerformAction(new SelectFighterToStartMovePAD(fighter, CurrentPlayerId),
                keepsItsMove ? PerformType_Core.Automatically : PerformType_Core.Manually);
            // Boost cards that the change of fighter has taken away are chosen and confirmed again
            // for the new one, so the player doesn't lose them.
            foreach (var card in boosts.Except(movement.CardsUsedToBoost))
            {
                if (MakeSelectCardAsBoostAction(card))
                    ActionHelper.MakeConfirmCardToBoostManeuverAction(Parent, CurrentPlayerId);
            }
        }

        DecideNextState();
    }

    private bool MakeSelectCardAsBoostAction(CardID card) =>
        ActionHelper.MakeSelectCardAsManeuverBoostAction(Parent, card, CurrentPlayerId);

    /// <summary>
    /// Opening a door counts as having done something, even on the same space: the search goes back
    /// through the door changes to the point where the fighter was selected.
    /// </summary>
    private bool FighterDidNotMove() => Move is null || (!GameModel.CurrentManeuverHasAnyMoves()
        && GameModel.Timeline.GetGetDoneActionOfTypeExpectedTypeTUntilU<ChangeDoorStatePAD, SelectFighterToStartMovePAD>(
            CurrentPlayerId).Count == 0);

    private void MoveFighter(int space)
    {
        var at = _moveFighterData.Fields.IndexOf(space);
        if (at < 0)
            return;
        // Only a way with doors is cut into steps; any other is a single answer, however long.
        if (Movement!.CanUseDoors && _moveFighterData.Doors[at] is { Count: > 0 } doors)
            StartMoveThroughDoors(space, doors);
        else
            Answer(new MoveFighterPAD(space, CurrentPlayerId));
    }

    /// <summary>
    /// The index of a card is only unique within a deck, so the hero is checked too, and the card
    /// must be the attacker's own. The duty ends once the fighter stands on another space than at
    /// the start.
    /// </summary>
    private bool MustLeaveItsSpace() =>
        GameModel.CurrentFightInfo?.Attacker?.SelectedCardID is { IndexAtDeck: Disengage } card && card.PlayerID == CurrentPlayerId
        && GameModel.GetPlayerCharacterTypeByPlayerID(card.PlayerID) == PlayerCharacterType.BigfootPlayer
        && GameModel.CurrentMovementFighterEndedAtStartField();

    /// <summary>
    /// Asks about the space where the move began, not the present one: the duty exists only if no
    /// fighter of the same player stood beside it.
    /// </summary>
    private bool MustJoinAnAlly() =>
        SpecialCardOf(OwnSchemeCard) == CardsHelper.SpecialCard.AdministerAid
            && MovingFighter is { PositionAtTheBeginningOfMove: [var start, ..] } fighter
        && !GameModel.GetNeighboursOf(start).Exists(space => space.fighterId.PlayerID == fighter.fighterID.PlayerID);

    private void RefreshMovedFighters()
    {
        Plates.SetAsMoved(Movement?.MovedFightersData.Select(moved => moved.fighterID).ToList());
        // A number of moves left has a meaning only for the counted kinds; for the others the
        // plates are cleared.
        if (Move is { } move && Movement!.HowManyMovePoints.type is MovePointType.Concrete or MovePointType.Invalid)
            Plates.SetMovesLeft([move.fighterID], [move.MovesLeft]);
        else
            Plates.SetMovesLeft(null, null);
    }

    /// <summary>
    /// Runs after an answer as well as on exit, so the plates and doors don't keep marks that
    /// belong to a finished step.
    /// </summary>
    private void RemoveMarks()
    {
        Plates.SetAsMoved(null);
        Plates.SetMovesLeft(null, null);
        MarkDoors([]);
    }
}
