namespace Orvane.Logic;

/// <summary>A fight ended.</summary>
public sealed class EndBattleRAD(FightData fight) : ResultActionData_core
{
    public FightData Fight { get; private set; } = fight;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fight = f.Object(nameof(Fight), Fight);
    }
}
