namespace Orvane.Logic;

/// <summary>The card turned over that goes to the hand.</summary>
public sealed class DrawCardFromRevealEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class DrawCardFromRevealPAD(CardID cardID, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}
