namespace Orvane.Logic;

/// <summary>The card that the defender plays face down, or none.</summary>
public sealed class SelectCardForDefenceEAD(IReadOnlyList<CardID> cards, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
    }
}

public sealed class SelectCardForDefencePAD(CardID defenceCard, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID DefenceCard { get; private set; } = defenceCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DefenceCard = f.Value(nameof(DefenceCard), DefenceCard);
    }
}
