/*
 * Turns the rage of the target player's fighter into an IncreaseCurrentCombatValueEAD for that
 * player's side of the fight.
 */
namespace Orvane.Logic;

/// <summary>Raises the value of a side by the rage of its fighter.</summary>
public sealed class IncreaseBattleValueByRageEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class IncreaseBattleValueByRagePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_IncreaseBattleValueByRagePAD(IncreaseBattleValueByRagePAD pad)
    {
        var playerID = GetEffectTargetPlayerID(Answered<IncreaseBattleValueByRageEAD>());
        // Without a side in the fight or a rage component, the effect does nothing and still
        // returns Ok.
        if (GetFightSideOf(playerID) is { } side && GetRageComponent(playerID) is { } rage)
        {
            Timeline.AddEAD(new IncreaseCurrentCombatValueEAD(
                playerID, rage.Rage, CombatValueChangerSourceType.CardEffect, side.SelectedCardID));
        }

        return ActionStatus_core.Ok;
    }
}
