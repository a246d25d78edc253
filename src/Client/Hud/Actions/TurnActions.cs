namespace Client;

/// <summary>The state of one action of a turn.</summary>
public enum ActionIndicatorType { Invalid, Inactive, Active, CardInProgress, ManeuverInProgress, CardDone, ManeuverDone, Wasted }

/// <summary>One action of a turn, and the card with which it was taken.</summary>
public readonly record struct TurnAction(ActionIndicatorType State, CardType Card, CardID? Played = null);

/// <summary>Reads from the timeline which actions a player has taken in his turn, and how many he has left.</summary>
public static class TurnActions
{
    private const int ActionsInTutorial = 2;

    public static List<TurnAction> Read(GameModel game, int playerId)
    {
        var done = game.Timeline.GetGetDoneTimelineElementOfTypeExpectedTypeTUntilU<StartActionEAD, StartYourTurnEAD>(playerId);
        done.Reverse();
        var left = game.Timeline.GetExpectedTimelineElementOfExpectedType<StartActionEAD>(playerId).Count;
        // A tutorial expects the actions of all its turns at once.
        if (game.IsTutorialMode && done.Count + left > 0)
            left = Math.Max(0, ActionsInTutorial - done.Count);
        var current = playerId == TutorialController.LocalPlayerId && GameplayHelper.Instance?.Controller?.RunningTutorial is { } tutorial
            ? tutorial.GetCurrentIndicatorIndex()
            : FindCurrent(game, playerId, done.Count, left);
        return
        [
            .. done.Select((action, i) => action.PAD switch
            {
                null => new TurnAction(ActionIndicatorType.Wasted, CardType.Invalid),
                StartManeuverPAD => new(
                    i == current ? ActionIndicatorType.ManeuverInProgress : ActionIndicatorType.ManeuverDone, CardType.Invalid),
                var card => new(i == current ? ActionIndicatorType.CardInProgress : ActionIndicatorType.CardDone,
                    card is StartSchemeWithCardPAD ? CardType.Scheme : CardType.Attack, FindPlayedCard(card)),
            }),
            .. Enumerable.Range(done.Count, left)
                .Select(i => new TurnAction(i == current ? ActionIndicatorType.Active : ActionIndicatorType.Inactive, CardType.Invalid)),
        ];
    }

    private static CardID? FindPlayedCard(PerformedActionData_core action) => action switch
    {
        StartSchemeWithCardPAD scheme => scheme.SchemeCard,
        StartFightWithCardPAD fight => fight.CardID,
        _ => null,
    };

    /// <summary>The action that is being chosen or carried out; -1 for none.</summary>
    private static int FindCurrent(GameModel game, int playerId, int done, int left)
    {
        if (left == 0
            && game is { CurrentFightInfo: null, CurrentSchemeInfo: null, CurrentMovementData: null, CurrentFogMovementData: null })
            return -1;
        var expected = game.GetExpected(playerId);
        if (expected is StartActionEAD)
            return done;
        if (done > 0)
            return done - 1;
        var hasVanished = game.GetPlayerWithId(playerId)?.Heroes is [var hero, ..] && hero.HasComponentOfType<InvisibleTag>();
        return hasVanished || expected is SelectNewPositionEAD ? -1 : 0;
    }
}
