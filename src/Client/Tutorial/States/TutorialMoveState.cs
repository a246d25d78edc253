namespace Client;

/// <summary>
/// The player moves a fighter to the space that the step names. Where mistakes are allowed he may walk elsewhere first; once the goal is
/// out of reach Merlin tells him so, and the back button begins the move again.
/// </summary>
public sealed class TutorialMoveState : TutorialState<TutorialMoveEAD>
{
    private const string mistakeDialogID = "Fighter_Info_Hero_Merlin_Dialog", undoHighlightID = "Undo_Highlight",
        PointerId = "Place_Pointer";
    private const string afterUndoDialogKey = "LKey_Tutorial Dialogue 073", mistakeDialogKey = "LKey_Tutorial Dialogue 073_Help";

    private TutorialCharacterDialog? mistakeDialog;
    private int movesLeft;
    private bool needUndo;

    private MoveFighterData Reach => gameModel.GenerateMoveFighterData(gameModel.GetFighterOfId(Step.fighterID)!, false,
        HowManyMovePoints.MovePointType.Concrete, movesLeft, BreadthFirstSearch.DoorMode.BlockMove);

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => When(needUndo);

    public override bool ShouldUpperHintBeRefreshedNow() => !needUndo;

    // The rules have not heard of the free moves, so they can't take them back.
    public override bool Undo()
    {
        gameModel.TutorialMoveFighter(Step.fighterID, Step.startPosition);
        return false;
    }

    protected override void onEnter()
    {
        base.onEnter();
        ListenToSpaces(OnSpaceChosen);
        Listen<Action>(handler => Tutorial.OnDefaultUndoClickAction += handler, handler => Tutorial.OnDefaultUndoClickAction -= handler,
            OnBackClicked);
        if (Step.allowMistakes && TutorialController_core.GetVisualTutorialElement(PointerId) is TutorialPlacePointer pointer)
        {
            pointer.SetPlace(Step.expectedPosition);
            pointer.Enable(true);
        }

        Begin();
    }

    protected override void RefreshState()
    {
        Board.Refresh(true);
        if (Step.allowMistakes)
        {
            var reach = Reach;
            viewControllersManager.FighterUICanvasController.SetMovesLeft([Step.fighterID], [movesLeft]);
            Board.SetCanMoveNumberBeVisible(true);
            Board.SetSpacesAsAvailableToMove(reach.Fields, reach.RangeList);
        }

        Board.GetSpaceControllerWithId(SpaceOf(Step.fighterID))?.SetAsSelected();
        if (needUndo)
            parent.setupUpperTooltip(LanguageManager.GetLocalized("LKey_Undo Your Move"), 0, localPlayerId);
    }

    protected override void onExit()
    {
        Board.GetSpaceControllerWithId(Step.startPosition)?.SetAsNotSelected();
        if (!Step.allowMistakes)
            return;
        mistakeDialog?.Disable(true);
        Switch(undoHighlightID, false);
        Switch(PointerId, false);
        viewControllersManager.FighterUICanvasController.SetMovesLeft([], []);
        Board.SetAllSpacesAsNormal();
    }

    private void Begin()
    {
        gameModel.TutorialMoveFighter(Step.fighterID, Step.startPosition);
        movesLeft = Step.range;
        needUndo = false;
        if (Step.allowMistakes)
            mistakeDialog = OpenDialog(mistakeDialogID, afterUndoDialogKey, false);
    }

    private void OnSpaceChosen(int space)
    {
        var from = Board.GetSpaceControllerWithId(SpaceOf(Step.fighterID));
        var status = parent.PerformAction(new TutorialMovePAD(Step.OwnerPlayerId, space, movesLeft), PerformType_Core.Automatically);
        if (status == ActionStatus.FieldNotAtList && Step.allowMistakes)
            GoAstray(space);
        else if (status == ActionStatus_core.Ok)
            Switch(PointerId, false);
        else
            return;
        from?.SetAsNotSelected();
        DecideAfter(MoveFigures());
    }

    private void GoAstray(int space)
    {
        var reach = Reach;
        movesLeft -= reach.RangeList[reach.Fields.IndexOf(space)];
        gameModel.TutorialMoveFighter(Step.fighterID, space);
        if (needUndo || Reach.Fields.Contains(Step.expectedPosition))
            return;
        needUndo = true;
        mistakeDialog = OpenDialog(mistakeDialogID, mistakeDialogKey, true);
        Switch(undoHighlightID, true);
    }

    private void OnBackClicked()
    {
        Board.GetSpaceControllerWithId(SpaceOf(Step.fighterID))?.SetAsNotSelected();
        Begin();
        Switch(undoHighlightID, false);
        DecideAfter(MoveFigures());
    }
}
