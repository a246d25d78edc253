namespace Client;

/// <summary>Merlin haunts two spaces: a click takes the first, and the one beside it is picked and confirmed.</summary>
public sealed class RestlessSpiritsState : GameplayControllerState
{
    private int? adjacentSelectedSpaceID;

    protected override PerformedActionData_core? ConfirmedAnswer =>
        adjacentSelectedSpaceID is { } space ? new RestlessSpiritsSelectAdjacentSpacePAD(currentPlayerId, space) : null;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    protected override void onEnter() => ListenToSpaces(onSpaceSelected);

    protected override void RefreshState()
    {
        if (IsNewQuestion)
            adjacentSelectedSpaceID = null;
        ShowChoice();
    }

    protected override void onExit() => Hand.HideWariningTooltipForSelectedCard();

    private void onSpaceSelected(int space)
    {
        if (Expects<RestlessSpiritsSelectSpaceEAD>(out var first) && first.AvailableSpaces.Contains(space))
        {
            Answer(new RestlessSpiritsSelectSpacePAD(currentPlayerId, space));
        }
        else if (Expects<RestlessSpiritsSelectAdjacentSpaceEAD>(out var second) && second.AvailableSpaces.Contains(space))
        {
            adjacentSelectedSpaceID = space;
            ShowChoice();
            refreshMainButtons();
        }
    }

    private void ShowChoice()
    {
        ResetBoard();
        Hand.HideWariningTooltipForSelectedCard();
        if (Expects<RestlessSpiritsSelectSpaceEAD>(out var first))
            Board.SetSpacesAsEndangered(first.AvailableSpaces);
        if (!Expects<RestlessSpiritsSelectAdjacentSpaceEAD>(out var second))
            return;

        Board.SetSpacesAsEndangered(second.AvailableSpaces);
        MarkAsSelected(second.SelectedSpaceId, SpaceState.ENDANGERED);
        if (adjacentSelectedSpaceID is not { } adjacent)
            return;
        MarkAsSelected(adjacent, SpaceState.ENDANGERED);
        var spaces = gameModel.Board.Fields;
        if (GameModel.GetOpponenFightersInFields(currentPlayerId, [spaces[second.SelectedSpaceId], spaces[adjacent]]).Count == 0)
            Hand.SetAndShowWarningTooltipForSelectedCard(LanguageManager.GetLocalized("LKey_1_10_Warning"));
    }
}
