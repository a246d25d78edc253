/*
 * Handles a list question whose first option both spends rage and defeats a fighter. The static
 * check recognises such a question from the expected actions, and the open state reads the same
 * first option for the rage on the button and for the space to mark. Confirming answers with index
 * 0, which is that option.
 */
namespace Client;

/// <summary>Beowulf may spend rage to defeat a sidekick outright: the player confirms, or skips.</summary>
public sealed class NoContestExpectethState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new SelectOptionsFromListPAD(CurrentPlayerId, [0]);

    private IReadOnlyList<ExpectedActionData_core> Option => FirstOption(Parent.ExpectedActionsForLocalPlayer);

    public static bool IsNoContestExpectethState(IReadOnlyList<ExpectedActionData_core> expected) =>
        FirstOption(expected) is var option && option.OfType<SpendRageEAD>().Any() && option.OfType<DefeatFighterTriggerEAD>().Any();

    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsDuringFight ? Bar : null;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow()
    {
        Buttons.SetRageValueOnConfirm(BeowulfCardsSubstates.RageOf(Option));
        return ConfirmButtonType.Rage;
    }

    protected override void OnEnter() => ShowBoardInFight();

    protected override void RefreshState()
    {
        ResetBoard();
        var space = SpaceOf(GameModel.GetFighterID(Option.OfType<DefeatFighterTriggerEAD>().First()));
        Board.SetSpacesAsEndangered([space]);
        MarkAsSelected(space, SpaceState.ENDANGERED);
    }

    /// <summary>
    /// A missing question or an empty list gives an empty option, which fails the check;
    /// RefreshState takes the first defeat action and needs an option that has passed it.
    /// </summary>
    private static IReadOnlyList<ExpectedActionData_core> FirstOption(IReadOnlyList<ExpectedActionData_core> expected) =>
        expected.OfType<SelectOptionsFromListEAD>().FirstOrDefault()?.ActionsToChooseFrom is [var first, ..] ? first : [];
}
