/*
 * Flips the size of the target player's Alice and records the size she had before.
 */
namespace Orvane.Logic;

/// <summary>Makes a big Alice small and a small one big.</summary>
public sealed class SwapAliceSizeEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class SwapAliceSizePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SwapAliceSizePAD(SwapAliceSizePAD pad)
    {
        var player = Players[GetEffectTargetPlayerID(Answered<SwapAliceSizeEAD>())];
        var fighter = player.GetAllFighterOnBoard().Find(f => f.HasComponentOfType<AliceSizeComponent>());
        // With no Alice on the board the effect ends in Ok and leaves no record, unlike
        // SetAliceSize, which answers WrongFighter.
        if (fighter?.GetFirstComponentOfType<AliceSizeComponent>() is not { } alice)
            return ActionStatus_core.Ok;
        Timeline.AddRADToCurrentAction(new SwappedAliceSizeRAD(alice.Size, fighter.fighterID));
        alice.Size = OtherSize(alice.Size);
        return ActionStatus_core.Ok;
    }
}
