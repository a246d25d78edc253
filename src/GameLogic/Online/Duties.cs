namespace Orvane.Logic;

/// <summary>
/// Who gives the next step of an online game, and what a device may keep to itself. Game, server and tools ask nobody else.
/// <list type="bullet">
/// <item>A decision belongs to its player, at his own device. The game waits for him, however long he is away. Only where he has a single
/// way to go does the server go it for him.</item>
/// <item>For a computer player the master client decides: of the devices that are there, the one that came first.</item>
/// <item>What follows by itself comes from the device of the person whom it meets, and from the server when he is away.</item>
/// <item>A device holds its steps back while they can be taken back and nobody else has to act on them. So while he is away, a person may
/// have steps of the game on his screen that nobody knows of: these are nobody else's to give.</item>
/// </list>
/// </summary>
/// <param name="present">The persons whose devices are there, by player id. The first one is the master client.</param>
public sealed class Duties(IReadOnlyList<int> present)
{
    public static bool IsOver(GameModel game) => game.GetFirstExpected() is EndGameEAD;

    public static bool IsOut(GameModel game, int playerId) => game.isPlayerDefeated(game.GetPlayerWithId(playerId));

    public bool IsPresent(int playerId) => present.Contains(playerId);

    /// <summary>None where somebody has to decide. Who is out need not put away the fight in which he fell, either.</summary>
    public static PerformedActionData_core? GetAutomaticAnswer(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        return AutomaticAnswers.For(game, game.GenerateExpectedActionsList(owner), owner)
            ?? (game.GetFirstExpected() is FinishFightEAD && IsOut(game, owner) ? new FinishFightPAD(owner) : null);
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
    /// The person whose time is running: the owner of the next step, or a present one whom a step of the game is for, or who answers
    /// in the computer's place. Nobody else would answer for him, so without a clock he could hold the game up for ever.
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
            ? GetPersonConcerned(game)
            : game.WhatPlayerShouldDoAlternativeOwnerAction(game.GetFirstExpected(), out _);
        return present.Contains(person) || MayBeDoneAlready(game) ? person : null;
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
    /// Whether the device of this player gives the next answer even while its screen still shows him what came before: the computer's
    /// moves, and steps of the game that others wait for.
    /// </summary>
    public bool IsAnsweredUnseenBy(int playerId, GameModel game) =>
        AnsweredBy(game) == playerId && (WaitsFor(game) is null || (GetAutomaticAnswer(game) is not null && !MayBeDoneAlready(game)));

    /// <summary>
    /// Whether the device of this player keeps a step to itself that it has just done: it may still be taken back, it is a person's or
    /// meets one, and the next answer comes from the same device. Whoever answers for a computer player can take nothing back.
    /// </summary>
    /// <param name="game">The game right after the step.</param>
    /// <param name="step">Its place among the done steps.</param>
    public bool IsHeldBackBy(int playerId, GameModel game, int step) => CanStayBack(game, step) && AnsweredBy(game) == playerId;

    /// <summary>A step that the server gives when no device does: it needs no decision, and nobody can have done it already.</summary>
    public static PerformedActionData_core? GetAnswerOfServer(GameModel game) =>
        MayBeDoneAlready(game) ? null : GetAutomaticAnswer(game) ?? GetAnswerWithoutChoice(game);

    /// <summary>What the server has to give from here on, as one move; none when there is nothing.</summary>
    public byte[]? GetOrphanedSteps(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        var steps = new List<PerformedActionData_core>();
        game = game.GetCopy();
        while (steps.Count < MoveData.MostActions && AnsweredBy(game) is null && GetAnswerOfServer(game) is { } step && TryPerform(game, step))
            steps.Add(step);
        return steps.Count == 0 ? null : MoveData.Write(owner, steps);
    }

    /// <summary>
    /// The move that gives a seat to the computer. That is legal while the player's own action is expected first, so the steps of the game
    /// that he might have held back go before it.
    /// </summary>
    public static byte[] HandOver(GameModel game, int playerId)
    {
        var steps = new List<PerformedActionData_core>();
        game = game.GetCopy();
        while (game.GetFirstExpectedOwnerId() != playerId && MayBeDoneAlready(game) && GetAutomaticAnswer(game) is { } step
            && TryPerform(game, step))
            steps.Add(step);
        return MoveData.Write(playerId, [.. steps, new ChangePlayerTypePAD_core(playerId, PlayerType.AIMedium)]);
    }

    /// <summary>
    /// Whether the next step may be done already on the device of the person whom it meets, and held back there: all that follows by
    /// itself stays back, and then he has something to decide again.
    /// </summary>
    public static bool MayBeDoneAlready(GameModel game)
    {
        var person = GetPersonConcerned(game);
        if (game.GetPlayerType(person) != PlayerType.Human || GetAutomaticAnswer(game) is not { } answer)
            return false;
        game = game.GetCopy();
        for (var next = answer; next is not null; next = GetAutomaticAnswer(game) ?? GetAnswerWithoutChoice(game))
        {
            var step = game.Timeline.DoneActions.Count;
            if (!TryPerform(game, next) || !CanStayBack(game, step) || GetPersonConcerned(game) != person)
                return false;
        }

        return !IsOver(game);
    }

    private static bool CanStayBack(GameModel game, int step) =>
        game.Timeline.DoneActions[step] is { PAD: { } answer, EAD: var asked }
        && game.CanUndoLastDoneAction(answer.OwnerPlayerId, false) == ActionStatus_core.Ok
        && game.GetPlayerType(GameModel.GetEffectTargetPlayerID(asked)) == PlayerType.Human;

    private static int GetPersonConcerned(GameModel game) => GameModel.GetEffectTargetPlayerID(game.GetFirstExpected());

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
