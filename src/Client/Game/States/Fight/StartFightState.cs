namespace Client;

/// <summary>An attack card is played: the player chooses who attacks and whom, and confirms the pair.</summary>
public sealed class StartFightState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmAttackerAndDefenderSelectionPAD(currentPlayerId);

    /// <summary>Whom the player could attack instead of the defender that he has chosen.</summary>
    private IReadOnlyList<FighterID> OtherDefenders =>
        (gameModel.Timeline.GetLastDoneTimelineElement()?.EAD as SelectFighterAsDefenderEAD)?.FightersToSelect ?? [];

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Attack;

    protected override void onEnter()
    {
        OfferToPlayCards();
        ListenToSpaces(onSpaceClicked);
    }

    protected override void RefreshState()
    {
        Board.SetAllSpacesAsNormal();
        refreshSelectedCardFromAttack();
        if (Expects<SelectFighterAsAttackerEAD>(out var attackers))
        {
            if (attackers.Fighters is [var only])
                AnswerAutomatically(new SelectFighterAsAttackerPAD(only, currentPlayerId));
            else
                Board.MarkFightersAsAvailableToSelect(attackers.Fighters);
        }
        else if (Expects<SelectFighterAsDefenderEAD>(out var defenders))
        {
            MarkOnlyFighters();
            if (defenders.FightersToSelect is [var only])
                AnswerAutomatically(new SelectFighterAsDefenderPAD(only, currentPlayerId));
            else
                Board.MarkFightersAsEndangered(defenders.FightersToSelect);
        }
        else
        {
            MarkOnlyFighters();
            Board.MarkFightersAsEndangered(OtherDefenders);
        }
    }

    private void onSpaceClicked(int space)
    {
        var fighter = FighterOn(space);
        if (Expects<SelectFighterAsAttackerEAD>(out var attackers))
        {
            if (attackers.Fighters.Contains(fighter))
                Answer(new SelectFighterAsAttackerPAD(fighter, currentPlayerId));
        }
        else if (Expects<SelectFighterAsDefenderEAD>(out var defenders)
            ? defenders.FightersToSelect.Contains(fighter)
            : OtherDefenders.Count > 1 && OtherDefenders.Contains(fighter) && parent.UndoMoveInGameModel(currentPlayerId))
        {
            Answer(new SelectFighterAsDefenderPAD(fighter, currentPlayerId));
        }
    }
}
