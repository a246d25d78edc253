namespace Orvane.Logic;

/// <summary>Defeats a fighter of the present fight outright.</summary>
public sealed class DefeatFighterTriggerEAD(DefeatFighterTriggerEAD.FighterType fighterToKill, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public enum FighterType
    {
        Attacker = 0,
        Deffender = 1,
        BattleOpponent = 2,
    }

    public FighterType FighterToKill { get; private set; } = fighterToKill;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterToKill = f.Value(nameof(FighterToKill), FighterToKill);
    }
}

public sealed class DefeatFighterTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
