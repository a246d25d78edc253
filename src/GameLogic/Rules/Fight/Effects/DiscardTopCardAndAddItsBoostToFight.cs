namespace Orvane.Logic;

/// <summary>Discards the top card of the draw pile and adds its boost.</summary>
public sealed class DiscardTopCardAndAddItsBoostToFightEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class DiscardTopCardAndAddItsBoostToFightPAD : EffectPAD;
