namespace Client;

/// <summary>Answers that need no decision, and the playing of cards from the hand.</summary>
public sealed class ActionHelper(GameModel gameModel)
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

    public PerformedActionData_core? GetAutomaticActionForCurrentExpectedForLocalPlayer(GameplayController controller, int playerId) =>
        AutomaticAnswers.For(gameModel, controller.ExpectedActionsForLocalPlayer, playerId);

    public bool IsCurrentActionAutomatic(GameplayController controller) =>
        GetAutomaticActionForCurrentExpectedForLocalPlayer(controller, LogicConsts_core.InvalidId) is not null;

    /// <summary>Answers the first of the actions when it needs no decision, or leaves nothing to decide.</summary>
    /// <param name="controller">Performs the answer.</param>
    /// <param name="expected">What the local player may answer.</param>
    /// <param name="pad">What was performed.</param>
    public bool MakeAutomaticActionForGivenExpectedList(GameplayController controller, IReadOnlyList<ExpectedActionData_core> expected,
        [NotNullWhen(true)] out PerformedActionData_core? pad)
    {
        pad = null;
        if (expected is not [var first, ..])
            return false;
        pad = AutomaticAnswers.For(gameModel, [first], first.OwnerPlayerId) ?? ConfirmAfterNothing(controller, first);
        if (pad is null)
            return false;

        var status = controller.PerformAction(pad, PerformType_Core.Automatically);
        if (status == ActionStatus_core.NotAllConditionWereFullfilled)
            status =
                controller.PerformAction(pad = new ConditionNotFullfilledPAD_Core(first.OwnerPlayerId), PerformType_Core.Automatically);
        return status == ActionStatus_core.Ok;
    }

    /// <summary>Starts a fight or a scheme with a card from the hand.</summary>
    public bool PlayCard(GameplayController controller, CardID card, int playerId)
    {
        PerformedActionData_core? pad = null;
        if (controller.CurrentExpectedActionsForLocalPlayerContains<StartFightWithCardEAD>(out var fight) && fight.Cards.Contains(card))
            pad = new StartFightWithCardPAD(card, playerId);
        else if (controller.CurrentExpectedActionsForLocalPlayerContains<StartSchemeWithCardEAD>(out var scheme)
            && scheme.CardsToPlay.Contains(card))
            pad = new StartSchemeWithCardPAD(card, playerId);
        return pad is not null && controller.PerformAction(pad, PerformType_Core.Manually) == ActionStatus_core.Ok;
    }

    /// <summary>Whether the last choice in the game was this player's, and neither it nor anything after it is final.</summary>
    public static bool IsLastChoiceReversible(GameModel game, int playerId) =>
        game.AllLastDoneTimelineElements is [{ WasDoneManually: true } choice, ..] steps && choice.EAD.OwnerPlayerId == playerId
        && steps.All(step => IsOf(step.EAD, playerId)) && game.CanUndoAllLastDoneActions();

    /// <summary>
    /// Whether one click's steps could be taken back after all that follows from them by itself. Where somebody else goes on, it is
    /// too late.
    /// </summary>
    public bool CanBeTakenBack(IReadOnlyList<PerformedActionData_core> steps)
    {
        var after = gameModel.GetCopy();
        var player = steps[0].OwnerPlayerId;
        var status = ActionStatus_core.Ok;
        for (var i = 0; i < steps.Count && status == ActionStatus_core.Ok; i++)
            status = after.PerformAction(steps[i].GetCopy(), i == 0 ? PerformType_Core.Manually : PerformType_Core.Automatically);
        while (status == ActionStatus_core.Ok && after.GetFirstExpected() is { } next && IsOf(next, player)
            && FindNextByItself(after, next) is { } step)
            status = after.PerformAction(step, PerformType_Core.Automatically);
        return after.GetFirstExpected() is { } asked && IsOf(asked, player) && IsLastChoiceReversible(after, player);
    }

    /// <summary>Whether the card that began this action can still be taken back, and this one be played in its place.</summary>
    public bool IsPlayedCardChangeAvailable(CardID card, int playerId)
    {
        var before = gameModel.GetCopy();
        while (before.GetFirstExpected() is not StartActionEAD)
        {
            if (before.UndoAction(playerId) != ActionStatus_core.Ok)
                return false;
        }

        return before.GenerateExpectedActionsList(playerId).Exists(action =>
            (action is StartFightWithCardEAD fight && fight.Cards.Contains(card))
            || (action is StartSchemeWithCardEAD scheme && scheme.CardsToPlay.Contains(card)));
    }

    private static PerformedActionData_core? FindNextByItself(GameModel game, ExpectedActionData_core next)
    {
        var expected = game.GenerateExpectedActionsList(next.OwnerPlayerId);
        // The states that show the cards give these answers.
        var isShown = next is KingArthurProphecyEAD or PlaceCardFromDrawPileOnRevealedEAD
            or SelectBattleOpponentCardFromHandToDiscardTriggerEAD;
        return isShown ? OfferedAnswers.OnlyAnswerTo(expected, game) : AutomaticAnswers.For(game, expected, next.OwnerPlayerId);
    }

    private static bool IsOf(ExpectedActionData_core action, int playerId) =>
        action.OwnerPlayerId == playerId || action.OwnerPlayerId == LogicConsts_core.ControllerActionPlayerID;

    /// <summary>Who has nothing to take back needn't close it before somebody else acts.</summary>
    private static ConfirmPassActionToOtherPlayerPAD? ConfirmAfterNothing(GameplayController controller, ExpectedActionData_core action) =>
        action is ConfirmPassActionToOtherPlayerEAD && !controller.canUndoLastAction(action.OwnerPlayerId)
            ? new ConfirmPassActionToOtherPlayerPAD(action.OwnerPlayerId)
            : null;
}
