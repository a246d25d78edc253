/*
 * Asks for two spaces in two ways. The first is answered to the game at once by a click, while the
 * adjacent one is only remembered here until the player confirms, so he can change it freely.
 * ShowChoice draws both from what is expected and from the remembered pick.
 */
namespace Client;

/// <summary>Merlin haunts two spaces: a click takes the first, and the one beside it is picked and confirmed.</summary>
public sealed class RestlessSpiritsState : GameplayControllerState
{
    private int? _adjacentSelectedSpaceID;

    protected override PerformedActionData_core? ConfirmedAnswer =>
        _adjacentSelectedSpaceID is { } space ? new RestlessSpiritsSelectAdjacentSpacePAD(CurrentPlayerId, space) : null;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    protected override void OnEnter() => ListenToSpaces(OnSpaceSelected);

    protected override void RefreshState()
    {
        // A refresh of the same question keeps the pick; a new question drops it, so that a space
        // of an earlier one can't be confirmed.
        if (IsNewQuestion)
            _adjacentSelectedSpaceID = null;
        ShowChoice();
    }

    protected override void OnExit() => Hand.HideWariningTooltipForSelectedCard();

    private void OnSpaceSelected(int space)
    {
        if (Expects<RestlessSpiritsSelectSpaceEAD>(out var first) && first.AvailableSpaces.Contains(space))
        {
            Answer(new RestlessSpiritsSelectSpacePAD(CurrentPlayerId, space));
        }
        else if (Expects<RestlessSpiritsSelectAdjacentSpaceEAD>(out var second) && second.AvailableSpaces.Contains(space))
        {
            _adjacentSelectedSpaceID = space;
            // No answer is sent here, so the board and the buttons have to be refreshed by hand.
            ShowChoice();
            RefreshMainButtons();
        }
    }

    private void ShowChoice()
    {
        ResetBoard();
        // Hidden first, because the new pick may no longer deserve the warning, which returns only
        // when neither of the two spaces holds an opposing fighter.
        Hand.HideWariningTooltipForSelectedCard();
        if (Expects<RestlessSpiritsSelectSpaceEAD>(out var first))
            Board.SetSpacesAsEndangered(first.AvailableSpaces);
        if (!Expects<RestlessSpiritsSelectAdjacentSpaceEAD>(out var second))
            return;

        Board.SetSpacesAsEndangered(second.AvailableSpaces);
        MarkAsSelected(second.SelectedSpaceId, SpaceState.ENDANGERED);
        if (_adjacentSelectedSpaceID is not { } adjacent)
            return;
        MarkAsSelected(adjacent, SpaceState.ENDANGERED);
        var spaces = GameModel.Board.Fields;
        if (GameModel.GetOpponenFightersInFields(CurrentPlayerId, [spaces[second.SelectedSpaceId], spaces[adjacent]]).Count == 0)
            Hand.SetAndShowWarningTooltipForSelectedCard(LanguageManager.GetLocalized("LKey_1_10_Warning"));
    }
}
