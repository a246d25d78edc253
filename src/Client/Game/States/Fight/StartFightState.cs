/*
 * Goes through attacker, defender and confirmation, with marks and clicks that follow the question
 * at hand. A single possible step is answered automatically; otherwise RefreshState marks the
 * fighters that OnSpaceClicked will accept. While the pair awaits confirmation, the other
 * defenders stay marked and can still be chosen.
 */
namespace Client;

/// <summary>An attack card is played: the player chooses who attacks and whom, and confirms the pair.</summary>
public sealed class StartFightState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmAttackerAndDefenderSelectionPAD(CurrentPlayerId);

    /// <summary>Whom the player could attack instead of the defender that he has chosen.</summary>
    private IReadOnlyList<FighterID> OtherDefenders =>
        (GameModel.Timeline.GetLastDoneTimelineElement()?.EAD as SelectFighterAsDefenderEAD)?.FightersToSelect ?? [];

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Attack;

    protected override void OnEnter()
    {
        OfferToPlayCards();
        ListenToSpaces(OnSpaceClicked);
    }

    protected override void RefreshState()
    {
        RefreshSelectedCardFromAttack();
        MarkOnlyFighters();
        // Tested first, so fighters are marked only when there is more than one way to go on.
        if (OnlyStep is { } step)
            AnswerAutomatically(step);
        else if (Expects<SelectFighterAsAttackerEAD>(out var attackers))
            Board.MarkFightersAsAvailableToSelect(attackers.Fighters);
        else
            Board.MarkFightersAsEndangered(
                Expects<SelectFighterAsDefenderEAD>(out var defenders) ? defenders.FightersToSelect : OtherDefenders);
    }

    private void OnSpaceClicked(int space)
    {
        var fighter = FighterOn(space);
        if (Expects<SelectFighterAsAttackerEAD>(out var attackers))
        {
            if (attackers.Fighters.Contains(fighter))
                Answer(new SelectFighterAsAttackerPAD(fighter, CurrentPlayerId));
        }
        else if (Expects<SelectFighterAsDefenderEAD>(out var defenders)
            ? defenders.FightersToSelect.Contains(fighter)
            : OtherDefenders.Count > 1 && OtherDefenders.Contains(fighter) && Parent.UndoMoveInGameModel(CurrentPlayerId))
        {
            // At the confirmation the previous defender has already been undone here. The undo
            // stands last in the condition, so a click on an empty space or a fighter not on the
            // list takes nothing back, and neither does any click when there was only one defender
            // to choose from.
            Answer(new SelectFighterAsDefenderPAD(fighter, CurrentPlayerId));
        }
    }
}
