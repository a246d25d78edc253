namespace Orvane.Logic;

/// <summary>The attack card went back to the attacker's hand, and with it what it would still have done.</summary>
public sealed class ReturnOpponentSelectedAttackCardRAD(CardID cardID) : ResultActionData_core
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}
