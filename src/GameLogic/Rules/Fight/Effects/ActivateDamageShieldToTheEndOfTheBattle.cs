/*
 * Puts a DamageShiledTag on the fight side of the player the effect is meant for. The status
 * returned is that of AddToSide.
 */
namespace Orvane.Logic;

/// <summary>Keeps a side from taking damage until the fight is over.</summary>
public sealed class ActivateDamageShieldToTheEndOfTheBattleEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class ActivateDamageShieldToTheEndOfTheBattlePAD : EffectPAD;

public sealed partial class GameModel
{
    /// <summary>
    /// Refused until the fight has a defender, even if the shield is meant for the attacker.
    /// </summary>
    internal ActionStatus_core isActionLegal_ActivateDamageShieldToTheEndOfTheBattlePAD(ActivateDamageShieldToTheEndOfTheBattlePAD pad) =>
        CurrentFightInfo?.Defender is null ? ActionStatus.CurrentFightNULL : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_ActivateDamageShieldToTheEndOfTheBattlePAD(ActivateDamageShieldToTheEndOfTheBattlePAD pad) =>
        AddToSide(GetFightSideOf(GetEffectTargetPlayerID(Answered<ActivateDamageShieldToTheEndOfTheBattleEAD>())), new DamageShiledTag());
}
