namespace Orvane.Logic;

/// <summary>Tells whose business the next step of an online game is.</summary>
/// <param name="present">The persons whose devices are there, by player id. The first one is the master client.</param>
public sealed class Duties(IReadOnlyList<int> present)
{
    public static bool IsOver(GameModel game) => game.GetFirstExpected() is EndGameEAD;

    public bool IsPresent(int playerId) => present.Contains(playerId);

    /// <summary>None where somebody has to decide. Who is out need not put away the fight in which he fell, either.</summary>
    public static PerformedActionData_core? GetAutomaticAnswer(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        return AutomaticAnswers.For(game, game.GenerateExpectedActionsList(owner), owner)
            ?? (game.GetFirstExpected() is FinishFightEAD && IsOut(game, owner) ? new FinishFightPAD(owner) : null);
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
            && TryPerform(game, step))
            steps.Add(step);
        return MoveData.Write(playerId, [.. steps, new ChangePlayerTypePAD_core(playerId, PlayerType.AIMedium)]);
    }

    public static bool IsOut(GameModel game, int playerId) => game.isPlayerDefeated(game.GetPlayerWithId(playerId));

    /// <summary>
    /// The person whose time is running: the owner of the next step, or a present one whom a step of the game is for, or who answers
    /// in the computer's place. Nobody else would answer for him, so without a clock he could hold the game up for ever.
    /// A step of the game that he may hold back is his also while he is away.
    /// Who is out and gone has nothing more to decide, and another device gives his steps as it does the computer's.
    /// </summary>
    public int? WaitsFor(GameModel game)
    {
        if (IsOver(game))
            return null;
        var owner = game.GetFirstExpectedOwnerId();
        if (game.GetPlayerType(owner) == PlayerType.Human)
            return present.Contains(owner) || !IsOut(game, owner) || GetAutomaticAnswer(game) is null ? owner : null;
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

    /// <summary>
    /// The only answer of a person who has no choice before somebody else has to decide, or the game is over. None where he has one, now or
    /// on the way there.
    /// </summary>
    public static PerformedActionData_core? GetAnswerWithoutChoice(GameModel game)
    {
        var person = game.GetFirstExpectedOwnerId();
        var answer = game.GetPlayerType(person) == PlayerType.Human ? GetOnlyAnswer(game) : null;
        if (answer is null)
            return null;
        game = game.GetCopy();
        var step = answer;
        for (var steps = 0; step is not null && steps < MoveData.MostActions && TryPerform(game, step); steps++)
            step = GetAutomaticAnswer(game) ?? (game.GetFirstExpectedOwnerId() == person ? GetOnlyAnswer(game) : null);
        return IsOver(game) || game.GetFirstExpectedOwnerId() != person ? answer : null;
    }

    /// <summary>
    /// The steps from here on that need no decision, and that no device has given or will give, as one move; none when there are none.
    /// </summary>
    public byte[]? GetOrphanedSteps(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        var steps = new List<PerformedActionData_core>();
        game = game.GetCopy();
        while (steps.Count < MoveData.MostActions && AnsweredBy(game) is null && !HeldSteps.MayIncludeNextOf(game)
            && (GetAutomaticAnswer(game) ?? GetAnswerWithoutChoice(game)) is { } step && TryPerform(game, step))
            steps.Add(step);
        return steps.Count == 0 ? null : MoveData.Write(owner, steps);
    }

    private static PerformedActionData_core? GetOnlyAnswer(GameModel game) =>
        OfferedAnswers.OnlyAnswerTo(
            [.. game.generateExpectedActionsListForFirstAction().Where(action => !IsNoAlternative(game, action))], game);

    /// <summary>Who is in motion may have no other space in reach, and nobody hands himself over to the computer.</summary>
    private static bool IsNoAlternative(GameModel game, ExpectedActionData_core action) =>
        action is ChangePlayerTypeEAD_core
        || (action is MoveFighterEAD or MoveFogEAD && OfferedAnswers.PickTo(action, game, _ => 0) is null);

    private static bool TryPerform(GameModel game, PerformedActionData_core step) =>
        game.PerformAction(step.GetCopy(), PerformType_Core.Automatically) == ActionStatus_core.Ok;
}
