/*
 * Resolves an effect that moves fog into a concrete StartFogMovementEAD. It finds the moving
 * player from the target and the tokens from the fog type, and adds the offer only if both exist.
 * The tokens moved last come from the movement in progress or from the newest FinishFogMovementRAD
 * in the timeline. The choice of an opponent for a scheme is made here as well.
 */
namespace Orvane.Logic;

/// <summary>Works out which fog tokens may move, how far, and who moves them.</summary>
public sealed class StartFogMovementTriggerEAD(
    HowManyFighters howManyFogs, HowManyFogMovePoints howManyMovePoints, FogTypeToMove fogType, IReadOnlyList<Fog> availableFogs,
    Target target, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public HowManyFighters HowManyFogs { get; private set; } = howManyFogs;
    public HowManyFogMovePoints HowManyMovePoints { get; private set; } = howManyMovePoints;

    /// <summary>Read when certain tokens are meant.</summary>
    public IReadOnlyList<Fog> AvailableFogs { get; private set; } = availableFogs;

    public FogTypeToMove FogType { get; private set; } = fogType;
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyFogs = f.Value(nameof(HowManyFogs), HowManyFogs);
        HowManyMovePoints = f.Value(nameof(HowManyMovePoints), HowManyMovePoints);
        AvailableFogs = f.List(nameof(AvailableFogs), AvailableFogs);
        FogType = f.Value(nameof(FogType), FogType);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class StartFogMovementTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StartFogMovementTriggerPAD(StartFogMovementTriggerPAD pad)
    {
        var trigger = Answered<StartFogMovementTriggerEAD>();
        var mover = GetPlayerIdBasedOnTarget(trigger.Target, pad.OwnerPlayerId);
        var fogs = GetFogsToMove(trigger);
        // If the mover isn't found or is defeated, or no token qualifies, the effect ends with Ok
        // and no offer.
        if (GetPlayerWithId(mover) is { } player && !isPlayerDefeated(player) && fogs.Count > 0)
            Timeline.AddEAD(new StartFogMovementEAD(trigger.HowManyFogs, trigger.HowManyMovePoints, fogs, mover));
        return ActionStatus_core.Ok;
    }

    private IReadOnlyList<Fog> GetFogsToMove(StartFogMovementTriggerEAD trigger)
    {
        // Concrete tokens are passed on as given, before the fog player is looked at.
        if (trigger.FogType == FogTypeToMove.Concrete)
            return trigger.AvailableFogs;
        // Without the Invisible Man the fog hides nobody.
        if (GetFogPlayer() is not { } player || isPlayerDefeated(player))
            return [];
        // GetFogPlayer picks a player by this very component, so it can't be null here.
        var tokens = player.GetFirstComponentOfType<InvisibleManFogComponent>()!;
        // If B of the tokens A, B and C moved last, NotLastMoved leaves A and C. An unknown type
        // gives no tokens, and so no movement.
        return trigger.FogType switch
        {
            FogTypeToMove.AnyFog => tokens.FogFields,
            FogTypeToMove.NotLastMoved => [.. tokens.FogFields.Except(GetFogMovedLast())],
            FogTypeToMove.UnderInvisibleMan => [.. tokens.FogFields.Where(fog => player.Heroes[0].PlacesOnBoard.Contains(fog.FieldId))],
            _ => [],
        };
    }

    /// <summary>The tokens that left their spaces in the movement of fog in progress, or else in the last one.</summary>
    public IEnumerable<Fog> GetFogMovedLast()
    {
        var movement = CurrentFogMovementData;
        // Goes from the newest action to the oldest and stops at the first finished movement. With
        // a movement in progress the loop doesn't run at all.
        for (var i = Timeline.DoneActions.Count - 1; i >= 0 && movement is null; i--)
            movement = Timeline.DoneActions[i].Results.OfType<FinishFogMovementRAD>().FirstOrDefault()?.FullMovementData;
        // The token in hand is counted too; OfType drops the null that Append adds when there is
        // none. Tokens that were selected but took no step are left out.
        return movement is null ? [] : movement.MovedFogsData.Append(movement.CurrentFogData).OfType<SingleFogMovementData>()
            .Where(moved => moved.Moves.Count > 0).Select(moved => moved.Fog);
    }

    /// <summary>The player with the fog tokens; at most the first one counts.</summary>
    public Player? GetFogPlayer() => Players.FirstOrDefault(player => player.HasComponentOfType<InvisibleManFogComponent>());

    /// <summary>The player whom an effect of the owner means; -1 for nobody.</summary>
    private int GetPlayerIdBasedOnTarget(Target target, int ownerId) => target.Type switch
    {
        Target.TargetType.Player => ownerId,
        Target.TargetType.SchemeOpponent => GetSchemeOpponent(ownerId),
        Target.TargetType.BattleOpponent when CurrentFightInfo is { } fight =>
            fight.PlayerID != ownerId ? fight.PlayerID : fight.Defender?.FighterID.PlayerID ?? LogicConsts_core.InvalidId,
        _ => LogicConsts_core.InvalidId,
    };

    /// <summary>Of two opponents a human one decides, then the stronger computer player, then whoever sits next.</summary>
    public int GetSchemeOpponent(int ownerId)
    {
        var opponents = GetOpponentsInPlay(ownerId);
        // A single opponent is the answer; none, or more than two, gives InvalidId.
        if (opponents is not [var first, var second])
            return opponents is [var only] ? only : LogicConsts_core.InvalidId;
        var (firstType, secondType) = (GetPlayerType(first), GetPlayerType(second));
        if (firstType == secondType)
            return GetNextOpponentId(ownerId);
        // The types differ from here on, so at most one of the two is human.
        if (firstType == PlayerType.Human || secondType == PlayerType.Human)
            return firstType == PlayerType.Human ? first : second;
        // Compares the numeric values of PlayerType, so the order of that enum's values decides
        // the result.
        return firstType > secondType ? first : second;
    }

    /// <summary>
    /// Takes ids as seats from 0 to Count - 1 and wraps around: with 3 players, 2 is followed by (2
    /// + 1) % 3 = 0.
    /// </summary>
    private int GetNextOpponentId(int currentPlayerId) => (currentPlayerId + 1) % Players.Count;
}
