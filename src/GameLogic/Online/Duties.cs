namespace Orvane.Logic;

/// <summary>Tells whose business the next step of an online game is.</summary>
/// <param name="present">The persons whose devices are there, by player id. The first one is the master client.</param>
public sealed class Duties(IReadOnlyList<int> present)
{
    public static bool IsOver(GameModel game) => game.GetFirstExpected() is EndGameEAD;

    public bool IsPresent(int playerId) => present.Contains(playerId);

    /// <summary>None where somebody has to decide.</summary>
    public static PerformedActionData_core? GetAutomaticAnswer(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        return AutomaticAnswers.For(game, game.GenerateExpectedActionsList(owner), owner);
    }

    /// <summary>
    /// The move that gives a seat to the computer. That is legal while the player's own action is expected first, so the steps of the game
    /// that he might have held back go before it.
    /// </summary>
    public static byte[] HandOver(GameModel game, int playerId)
    {
        var steps = new List<PerformedActionData_core>();
        game = game.GetCopy();
        while (game.GetFirstExpectedOwnerId() != playerId && HeldSteps.MayIncludeNextOf(game) && GetAutomaticAnswer(game) is { } step
            && game.PerformAction(step.GetCopy(), PerformType_Core.Automatically) == ActionStatus_core.Ok)
            steps.Add(step);
        return MoveData.Write(playerId, [.. steps, new ChangePlayerTypePAD_core(playerId, PlayerType.AIMedium)]);
    }

    /// <summary>
    /// The person whose time is running: the owner of the next step, or a present one whom a step of the game is for, or who answers
    /// in the computer's place. Nobody else would answer for him, so without a clock he could hold the game up for ever.
    /// A step of the game that he may hold back is his also while he is away.
    /// </summary>
    public int? WaitsFor(GameModel game)
    {
        if (IsOver(game))
            return null;
        var owner = game.GetFirstExpectedOwnerId();
        if (game.GetPlayerType(owner) == PlayerType.Human)
            return owner;
        var person = owner == LogicConsts_core.ControllerActionPlayerID
            ? GameModel.GetEffectTargetPlayerID(game.GetFirstExpected())
            : game.WhatPlayerShouldDoAlternativeOwnerAction(game.GetFirstExpected(), out _);
        return present.Contains(person) || HeldSteps.MayIncludeNextOf(game) ? person : null;
    }

    /// <summary>The present person whose device gives the next answer; none when no device will.</summary>
    public int? AnsweredBy(GameModel game)
    {
        if (IsOver(game) || present.Count == 0)
            return null;
        if (WaitsFor(game) is { } person)
            return present.Contains(person) ? person : null;
        return present[0];
    }

    /// <summary>The automatic steps from here on that no device has given or will give, as one move; none when there are none.</summary>
    public byte[]? GetOrphanedSteps(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        var steps = new List<PerformedActionData_core>();
        game = game.GetCopy();
        while (steps.Count < MoveData.MostActions && AnsweredBy(game) is null && !HeldSteps.MayIncludeNextOf(game)
            && GetAutomaticAnswer(game) is { } step
            && game.PerformAction(step.GetCopy(), PerformType_Core.Automatically) == ActionStatus_core.Ok)
            steps.Add(step);
        return steps.Count == 0 ? null : MoveData.Write(owner, steps);
    }
}
