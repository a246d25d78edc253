namespace Orvane.Logic;

/// <summary>Discards an opponent's card and hurts his hero by its boost.</summary>
public sealed class DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostEAD(int ownerId, CardID cardToDiscard)
    : ExpectedActionData_core(ownerId)
{
    public CardID CardToDiscard { get; private set; } = cardToDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardToDiscard = f.Value(nameof(CardToDiscard), CardToDiscard);
    }
}

public sealed class DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD(int ownerId) : PerformedActionData_core(ownerId);
