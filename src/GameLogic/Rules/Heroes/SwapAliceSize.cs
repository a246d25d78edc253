namespace Orvane.Logic;

/// <summary>Makes a big Alice small and a small one big.</summary>
public sealed class SwapAliceSizeEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class SwapAliceSizePAD : EffectPAD;
