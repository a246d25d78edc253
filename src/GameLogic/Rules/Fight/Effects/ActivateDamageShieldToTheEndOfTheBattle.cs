namespace Orvane.Logic;

/// <summary>Keeps a side from taking damage until the fight is over.</summary>
public sealed class ActivateDamageShieldToTheEndOfTheBattleEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class ActivateDamageShieldToTheEndOfTheBattlePAD : EffectPAD;
