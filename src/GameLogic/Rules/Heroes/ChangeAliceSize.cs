namespace Orvane.Logic;

/// <summary>Changes Alice's size.</summary>
public sealed class ChangeAliceSizeEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class ChangeAliceSizePAD : EffectPAD;
