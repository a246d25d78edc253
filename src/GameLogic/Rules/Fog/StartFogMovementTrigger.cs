namespace Orvane.Logic;

/// <summary>Works out which fog tokens may move, how far, and who moves them.</summary>
public sealed class StartFogMovementTriggerEAD(
    HowManyFighters howManyFogs, HowManyFogMovePoints howManyMovePoints, FogTypeToMove fogType, IReadOnlyList<Fog> availableFogs,
    Target target, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public HowManyFighters HowManyFogs { get; private set; } = howManyFogs;
    public HowManyFogMovePoints HowManyMovePoints { get; private set; } = howManyMovePoints;

    /// <summary>Read when certain tokens are meant.</summary>
    public IReadOnlyList<Fog> AvailableFogs { get; private set; } = availableFogs;

    public FogTypeToMove FogType { get; private set; } = fogType;
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyFogs = f.Value(nameof(HowManyFogs), HowManyFogs);
        HowManyMovePoints = f.Value(nameof(HowManyMovePoints), HowManyMovePoints);
        AvailableFogs = f.List(nameof(AvailableFogs), AvailableFogs);
        FogType = f.Value(nameof(FogType), FogType);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class StartFogMovementTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
