namespace Orvane.Logic;

/// <summary>Raises the value of a side by the rage of its fighter.</summary>
public sealed class IncreaseBattleValueByRageEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class IncreaseBattleValueByRagePAD : EffectPAD;
