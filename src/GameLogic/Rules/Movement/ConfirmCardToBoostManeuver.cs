namespace Orvane.Logic;

/// <summary>Shows the chosen boost card to everybody and adds its points to the movement.</summary>
public sealed class ConfirmCardToBoostManeuverEAD(int ownerId, CardID boostCard) : ExpectedActionData_core(ownerId)
{
    public CardID BoostCard { get; private set; } = boostCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        BoostCard = f.Value(nameof(BoostCard), BoostCard);
    }
}

public sealed class ConfirmCardToBoostManeuverPAD(int ownerId) : PerformedActionData_core(ownerId);
