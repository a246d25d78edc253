/*
 * Lets the player move one fighter, with the rules judging each chosen space first. Begin puts the
 * fighter on the start with the full range, both on entry and after the back button. If the rules
 * answer FieldNotAtList and the step allows mistakes, GoAstray moves the fighter all the same and
 * takes the cost from _movesLeft. Once the expected space is out of Reach, _needUndo enables the
 * back button and changes the hint, until OnBackClicked begins again.
 */
namespace Client;

/// <summary>
/// The player moves a fighter to the space that the step names. Where mistakes are allowed he may walk elsewhere first; once the goal is
/// out of reach Merlin tells him so, and the back button begins the move again.
/// </summary>
public sealed class TutorialMoveState : TutorialState<TutorialMoveEAD>
{
    private const string MistakeDialogID = "Fighter_Info_Hero_Merlin_Dialog", UndoHighlightID = "Undo_Highlight",
        PointerId = "Place_Pointer";
    private const string AfterUndoDialogKey = "LKey_Tutorial Dialogue 073", MistakeDialogKey = "LKey_Tutorial Dialogue 073_Help";

    private TutorialCharacterDialog? _mistakeDialog;
    private int _movesLeft;
    private bool _needUndo;

    /// <summary>
    /// Worked out anew at each read from the fighter and _movesLeft as they are now, so two reads
    /// around a move give different answers.
    /// </summary>
    private MoveFighterData Reach => GameModel.GenerateMoveFighterData(GameModel.GetFighterOfId(Step.fighterID)!, false,
        HowManyMovePoints.MovePointType.Concrete, _movesLeft, BreadthFirstSearch.DoorMode.BlockMove);

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => When(_needUndo);

    public override bool ShouldUpperHintBeRefreshedNow() => !_needUndo;

    // The rules have not heard of the free moves, so they can't take them back.
    public override bool Undo()
    {
        GameModel.TutorialMoveFighter(Step.fighterID, Step.startPosition);
        return false;
    }

    protected override void OnEnter()
    {
        base.OnEnter();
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
            // Read once, because Fields and RangeList belong together by index.
            var reach = Reach;
            ViewControllersManager.FighterUICanvasController.SetMovesLeft([Step.fighterID], [_movesLeft]);
            Board.SetCanMoveNumberBeVisible(true);
            Board.SetSpacesAsAvailableToMove(reach.Fields, reach.RangeList);
        }

        Board.GetSpaceControllerWithId(SpaceOf(Step.fighterID))?.SetAsSelected();
        if (_needUndo)
            Parent.setupUpperTooltip(LanguageManager.GetLocalized("LKey_Undo Your Move"), 0, LocalPlayerId);
    }

    protected override void OnExit()
    {
        Board.GetSpaceControllerWithId(Step.startPosition)?.SetAsNotSelected();
        if (!Step.allowMistakes)
            return;
        _mistakeDialog?.Disable(true);
        Switch(UndoHighlightID, false);
        Switch(PointerId, false);
        ViewControllersManager.FighterUICanvasController.SetMovesLeft([], []);
        Board.SetAllSpacesAsNormal();
    }

    private void Begin()
    {
        // The fighter may stand anywhere after free moves, so he goes back to the start before the
        // full range counts again.
        GameModel.TutorialMoveFighter(Step.fighterID, Step.startPosition);
        _movesLeft = Step.range;
        _needUndo = false;
        if (Step.allowMistakes)
            _mistakeDialog = OpenDialog(MistakeDialogID, AfterUndoDialogKey, false);
    }

    private void OnSpaceChosen(int space)
    {
        // Looked up before the action, since afterwards SpaceOf gives the new space and the old
        // one would keep its mark.
        var from = Board.GetSpaceControllerWithId(SpaceOf(Step.fighterID));
        // No dialog asks for a move that allows mistakes, so going back has to stop at the move itself.
        var status = Parent.PerformAction(new TutorialMovePAD(Step.OwnerPlayerId, space, _movesLeft),
            Step.allowMistakes ? PerformType_Core.Manually : PerformType_Core.Automatically);
        // Only a space off the rules' list counts as a mistake. Any other refusal returns below,
        // with the fighter, his mark and the moves left as they were.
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
        // Taken before anything changes: the index of the space in Fields picks its cost in
        // RangeList. With a range of 3, a space that costs 2 leaves 1, and the goal must then lie
        // within 1 of the new space.
        var reach = Reach;
        _movesLeft -= reach.RangeList[reach.Fields.IndexOf(space)];
        GameModel.TutorialMoveFighter(Step.fighterID, space);
        // This Reach is a new one, from the new space with fewer moves. While the goal is still in
        // it the player may walk on; once he has been told to go back, the dialog isn't opened a
        // second time.
        if (_needUndo || Reach.Fields.Contains(Step.expectedPosition))
            return;
        _needUndo = true;
        _mistakeDialog = OpenDialog(MistakeDialogID, MistakeDialogKey, true);
        Switch(UndoHighlightID, true);
    }

    private void OnBackClicked()
    {
        // Has to come before Begin, which moves the fighter to the start; after that SpaceOf no
        // longer finds the space that bears the mark.
        Board.GetSpaceControllerWithId(SpaceOf(Step.fighterID))?.SetAsNotSelected();
        Begin();
        Switch(UndoHighlightID, false);
        DecideAfter(MoveFigures());
    }
}
