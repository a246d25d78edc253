/*
 * Tries candidate answers from the most fitting to the crudest and returns the first that the
 * rules accept. Candidates is lazy, so a later one is built only after those before it were null
 * or illegal. Nothing is performed on the game here; the caller puts the answer into a move.
 */
namespace Orvane.AI;

/// <summary>Finds some legal answer when neither the search nor the fixed line has one, so that the game goes on.</summary>
public static class LastResort
{
    /// <summary>These are answered before anything is skipped, the first of them that is expected.</summary>
    private static readonly Type[] Preferred =
    [
        typeof(SelectStartPositionEAD), typeof(SetAliceSizeEAD), typeof(ConfirmSurrenderOrSpectateEAD), typeof(SelectOptionsFromListEAD),
        typeof(StartManeuverEAD), typeof(SelectFighterToStartMoveEAD), typeof(MoveFighterEAD), typeof(StartYourTurnEAD),
        typeof(SelectCardForDefenceTriggerEAD), typeof(SelectCardForDefenceEAD), typeof(SelectFighterToDealDamageEAD),
        typeof(SelectCardToDiscardEAD),
    ];

    /// <returns>Null when nothing that is expected of the player can be answered.</returns>
    public static PerformedActionData_core? AnswerFor(GameModel game, int playerId) =>
        Candidates(game, playerId).FirstOrDefault(answer => answer is not null && game.IsActionLegal(answer) == ActionStatus_core.Ok);

    private static IEnumerable<PerformedActionData_core?> Candidates(GameModel game, int playerId)
    {
        var expected = AkcjeAutomatyczne.ExpectedOf(game, playerId);
        yield return AutomaticAnswers.For(game, expected, playerId);
        // The order of Preferred decides, not that of the expected list. Types must match exactly,
        // and if one answer is refused, the next match is tried.
        foreach (var action in Preferred.SelectMany(kind => expected.Where(action => action.GetType() == kind)))
            yield return PreferredAnswer(game, action);
        // Comes before the sweep below, so that one is reached only where skipping is refused.
        yield return new SkipPAD_Core(playerId);
        foreach (var action in expected)
            yield return OfferedAnswers.PickTo(action, game, _ => 0);
    }

    private static PerformedActionData_core? PreferredAnswer(GameModel game, ExpectedActionData_core action)
    {
        // Seeded from the position, so asking twice gives the same draw, while each further step
        // done shifts the seed by one. The sum may wrap round.
        var chance = new SubtractiveGenerator(unchecked(game.Randomizer.TimeSeed + game.Timeline.DoneActions.Count));
        var owner = action.OwnerPlayerId;
        // A minimum of 0 options still picks [0], a minimum of 2 picks [0, 1]. Finishing replaces
        // a fighter's move only when PickTo gives null, not when its pick is illegal.
        return action switch
        {
            SetAliceSizeEAD => new SetAliceSizePAD(AliceSize.Big, owner),
            SelectOptionsFromListEAD list =>
                new SelectOptionsFromListPAD(owner, [.. Enumerable.Range(0, Math.Max(1, list.MinToActionsToChoose))]),
            SelectCardToDiscardEAD discard => new SelectCardToDiscardPAD([.. discard.CardList.Take(discard.HowManyCardToDiscard)], owner),
            MoveFighterEAD => OfferedAnswers.PickTo(action, game, sides => chance.Next(0, sides)) ?? new FinishCurrentFighterMovePAD(owner),
            _ => OfferedAnswers.PickTo(action, game, _ => 0),
        };
    }
}
