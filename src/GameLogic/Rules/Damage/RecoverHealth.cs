namespace Orvane.Logic;

/// <summary>Gives health back to a fighter.</summary>
public sealed class RecoverHealthEAD(int effectTargetPlayerID, int howMuch, FighterID fighterID) : EffectEAD(effectTargetPlayerID)
{
    public int HowMuch { get; private set; } = howMuch;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMuch = f.Value(nameof(HowMuch), HowMuch);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed class RecoverHealthPAD : EffectPAD
{
    public RecoverHealthPAD(int effectTargetPlayerID) => AddComponent(new EffectTargetPlayerIDComponent(effectTargetPlayerID));
}
