namespace Orvane.Logic;

/// <summary>
/// Who gives the next step of an online game, and until when a device may keep a step to itself. Game, server and tools ask here.
/// <list type="bullet">
/// <item>A decision belongs to its player, at his own device. While he is away the game waits for him. Only where he has a single way to
/// go does the server go it for him.</item>
/// <item>A computer player's decisions come from the master client, the first of the devices that are there.</item>
/// <item>A step that follows by itself comes from the device of the person whom it meets: who draws the card, or takes the damage. If he
/// is away, or it meets nobody, the master client or the server gives it. The server takes it from no other device.</item>
/// <item>A device holds a step back while it can be taken back and nobody else has to act on it. Say a player has moved a figure, not ended
/// his turn, and lost the line: the server doesn't know of the move, so nobody may play on for him. A step that follows by itself is held
/// back only behind a choice that he can still take back: what is final for him must not look different to the others.</item>
/// </list>
/// </summary>
/// <param name="present">The persons whose devices are there, by player id. The first one is the master client.</param>
public sealed class Duties(IReadOnlyList<int> present)
{
    public static bool IsOver(GameModel game) => game.GetFirstExpected() is EndGameEAD;

    public static bool IsOut(GameModel game, int playerId) => game.isPlayerDefeated(game.GetPlayerWithId(playerId));

    public bool IsPresent(int playerId) => present.Contains(playerId);

    /// <summary>
    /// The step that follows by itself; none where somebody is asked. Who is defeated need not put away the fight in which he fell, either.
    /// </summary>
    public static PerformedActionData_core? GetAutomaticAnswer(GameModel game)
    {
        var owner = game.GetFirstExpectedOwnerId();
        return AutomaticAnswers.For(game, game.GenerateExpectedActionsList(owner), owner)
            ?? (game.GetFirstExpected() is FinishFightEAD && IsOut(game, owner) ? new FinishFightPAD(owner) : null);
    }

    /// <summary>
    /// The answer of a person who is asked, but has only this one, and no choice either before it is somebody else's turn to decide. None
    /// where he has one.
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
    /// The person whose time is running: who has to decide, or who is there and meets with a step of the game. In a fight against a
    /// computer player that is also who answers in its place. Without a clock he could hold the game up for ever.
    /// For somebody who is defeated and has left, nobody waits: another device gives his steps as it does the computer's.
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

    /// <summary>Whether the sender may decide this. What follows by itself is no decision: there <see cref="AnsweredBy"/> counts.</summary>
    public static bool MayDecide(GameModel game, PerformedActionData_core action, MoveSender sender)
    {
        // The rules would let anybody hand any seat to the computer.
        if (action is ChangePlayerTypePAD_core || action.OwnerPlayerId != game.GetFirstExpectedOwnerId())
            return false;
        return game.GetPlayerType(action.OwnerPlayerId).IsAI()
            ? sender.IsMaster || game.WhatPlayerShouldDoAlternativeOwnerAction(game.GetFirstExpected(), out _) == sender.PlayerId
            : action.OwnerPlayerId == sender.PlayerId;
    }

    /// <summary>
    /// Whether the device of this player gives the next answer even while he is still watching a replay: the computer's moves, and steps
    /// of the game that others wait for.
    /// </summary>
    public bool IsAnsweredUnseenBy(int playerId, GameModel game) =>
        AnsweredBy(game) == playerId && (WaitsFor(game) is null || (GetAutomaticAnswer(game) is not null && !MayBeDoneAlready(game)));

    /// <summary>
    /// Whether the device of this player keeps a step to itself that it has just done. It does while the step can be taken back and the
    /// next answer comes from the same device. What it does for a computer player can't be taken back, and is sent at once.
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
        while (steps.Count < MoveData.MostActions && AnsweredBy(game) is null && GetAnswerOfServer(game) is { } step
            && TryPerform(game, step))
            steps.Add(step);
        return steps.Count == 0 ? null : MoveData.Write(owner, steps);
    }

    /// <summary>
    /// The move that gives a seat to the computer. The rules allow that only while the player himself is asked, so the steps of the game
    /// that lead there go before it.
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
    /// Whether the next step may be done already on the device of the person whom it meets, and held back there or lost on its way. That is
    /// so if every step up to his next decision can be taken back and concerns only him.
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
