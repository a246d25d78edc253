namespace Orvane.Logic;

/// <summary>A card's boost was added to one side of a fight.</summary>
public sealed class BoostBattleByCardRAD(bool defender, CardID card) : ResultActionData_core
{
    public bool Defender { get; private set; } = defender;
    public CardID Card { get; private set; } = card;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Defender = f.Value(nameof(Defender), Defender);
        Card = f.Value(nameof(Card), Card);
    }
}
