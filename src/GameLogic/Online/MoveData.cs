namespace Orvane.Logic;

/// <summary>The one form in which a move travels and is stored.</summary>
public static class MoveData
{
    public const int MostBytes = 4096;
    public const int MostActions = 256;

    /// <summary>Leaves out what the actions have gathered on this device: the rules would take any component, achievements too.</summary>
    public static byte[] Write(MoveInfo_core move) =>
        StateWriter.Write(new MoveInfo_core { PlayerID = move.PlayerID, Actions = move.Actions.ConvertAll(Bare) }, StateTypes.All);

    public static byte[] Write(int playerId, params IEnumerable<PerformedActionData_core> actions) =>
        Write(new MoveInfo_core { PlayerID = playerId, Actions = [.. actions] });

    /// <summary>None for all that <see cref="Write(MoveInfo_core)"/> would not have written.</summary>
    public static MoveInfo_core? Read(byte[] data) =>
        data.Length <= MostBytes
        && StateReader.TryRead(data, StateTypes.All, out MoveInfo_core? move, out _)
        && move.Actions.Count is > 0 and <= MostActions
        && Write(move).AsSpan().SequenceEqual(data)
            ? move
            : null;

    public static bool AreEqual(PerformedActionData_core one, PerformedActionData_core other) =>
        one.GetType() == other.GetType() && Write(0, one).AsSpan().SequenceEqual(Write(0, other));

    /// <summary>How many of the answers, from the first on, the game has among its steps from this place on.</summary>
    public static int CountKnown(GameModel game, int place, IReadOnlyList<PerformedActionData_core> answers)
    {
        var known = 0;
        foreach (var step in game.Timeline.DoneActions.Skip(place))
        {
            if (known < answers.Count && step.PAD is { } done && AreEqual(done, answers[known]))
                known++;
        }

        return known;
    }

    /// <summary>The answer as another device would get it.</summary>
    public static PerformedActionData_core Bare(PerformedActionData_core action)
    {
        // A handover needs the tag that it is made with, to go before what is expected.
        if (action is ChangePlayerTypePAD_core handover)
            return new ChangePlayerTypePAD_core(handover.PlayerIDToChange, handover.TypeToChangeTo);
        var bare = action.GetCopy();
        var target = bare.GetFirstComponentOfType<EffectTargetPlayerIDComponent>();
        while (bare.Components.Count > 0)
            bare.RemoveComponent(bare.Components[0]);
        if (bare is DrawCardPAD or RecoverHealthPAD && target is not null)
            bare.AddComponent(new EffectTargetPlayerIDComponent(target.TargetPlayerID));
        ForgetOutcome(bare);
        return bare;
    }

    /// <summary>The rules note these on an action when they perform it, so they are no part of the answer.</summary>
    private static void ForgetOutcome(PerformedActionData_core action)
    {
        if (action is ConfirmSuspicionCardPAD suspicion)
            suspicion.predictionStatus = default;
        else if (action is MakeOpponentAttackCardPrintedValuePredictionPAD prediction)
            prediction.predictionStatus = default;
        else if (action is TeleportToFogPAD teleport)
            teleport.StartingField = default;
    }
}
