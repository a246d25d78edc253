namespace Client;

/// <summary>Answers that need no decision, and the playing of cards from the hand.</summary>
public static class ActionHelper
{
    /// <summary>Finds the first action of exactly this kind; derived kinds don't count.</summary>
    public static bool ExpectedListsContains<T>(IReadOnlyList<ExpectedActionData_core>? expected, [NotNullWhen(true)] out T? found)
        where T : ExpectedActionData_core
    {
        found = null;
        for (var i = 0; found is null && i < expected?.Count; i++)
        {
            if (expected[i].GetType() == typeof(T))
                found = (T)expected[i];
        }

        return found is not null;
    }

    public static bool IsActionFromSpecialAbility(ExpectedActionData_core? ead, PlayerCharacterType hero) =>
        ead?.GetFirstComponentOfType<SpecialAbilitySourceTag>()?.PlayerCharacterType == hero;

    /// <summary>None while the maneuver can't be boosted.</summary>
    public static IReadOnlyList<CardID>? GetCardsTooBoostManeuver(GameplayController controller) =>
        controller.CurrentExpectedActionsForLocalPlayerContains<SelectCardToBoostManeuverEAD>(out var boost) ? boost.CardsToSelect : null;

    public static bool MakeSelectCardAsManeuverBoostAction(GameplayController controller, CardID card, int playerId) =>
        controller.PerformAction(new SelectCardToBoostManeuverPAD(card, playerId), PerformType_Core.Manually) == ActionStatus_core.Ok;

    /// <summary>It counts as following from the choice of the card, so that the back button takes both back.</summary>
    public static bool MakeConfirmCardToBoostManeuverAction(GameplayController controller, int playerId) =>
        controller.PerformAction(new ConfirmCardToBoostManeuverPAD(playerId), PerformType_Core.Automatically) == ActionStatus_core.Ok;

    /// <summary>Answers the first of the actions when it needs no decision.</summary>
    /// <param name="controller">Performs the answer.</param>
    /// <param name="expected">What the local player may answer.</param>
    /// <param name="pad">What was performed.</param>
    public static bool MakeAutomaticActionForGivenExpectedList(GameplayController controller,
        IReadOnlyList<ExpectedActionData_core> expected, [NotNullWhen(true)] out PerformedActionData_core? pad)
    {
        pad = controller.gameplayHelper.NextSteps.FindAutomatic(expected);
        if (pad is null)
            return false;

        var status = controller.PerformAction(pad, PerformType_Core.Automatically);
        if (status == ActionStatus_core.NotAllConditionWereFullfilled)
        {
            pad = new ConditionNotFullfilledPAD_Core(expected[0].OwnerPlayerId);
            status = controller.PerformAction(pad, PerformType_Core.Automatically);
        }

        return status == ActionStatus_core.Ok;
    }

    /// <summary>Starts a fight or a scheme with a card from the hand.</summary>
    public static bool PlayCard(GameplayController controller, CardID card, int playerId)
    {
        PerformedActionData_core? pad = null;
        if (controller.CurrentExpectedActionsForLocalPlayerContains<StartFightWithCardEAD>(out var fight) && fight.Cards.Contains(card))
            pad = new StartFightWithCardPAD(card, playerId);
        else if (controller.CurrentExpectedActionsForLocalPlayerContains<StartSchemeWithCardEAD>(out var scheme)
            && scheme.CardsToPlay.Contains(card))
            pad = new StartSchemeWithCardPAD(card, playerId);
        return pad is not null && controller.PerformAction(pad, PerformType_Core.Manually) == ActionStatus_core.Ok;
    }

    /// <summary>Whether the card that began this action can still be taken back, and this one be played in its place.</summary>
    public static bool IsPlayedCardChangeAvailable(NextSteps next, CardID card) =>
        next.FindStartOfAction()?.GenerateExpectedActionsList(card.PlayerID).Exists(action =>
            (action is StartFightWithCardEAD fight && fight.Cards.Contains(card))
            || (action is StartSchemeWithCardEAD scheme && scheme.CardsToPlay.Contains(card))) == true;
}
