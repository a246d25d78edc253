namespace Orvane.Logic;

/// <summary>How many top cards of the draw pile the player looks at, to take some and put the rest back.</summary>
public sealed class ChooseHowManyCardsDrawToTakeAndPutBackEAD(
    int ownerId, int minToChoose, int maxToChoose, int howManyToTake, DeckSide deckSide)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public int MinToChoose { get; private set; } = minToChoose;
    public int MaxToChoose { get; private set; } = maxToChoose;
    public int HowManyToTake { get; private set; } = howManyToTake;
    public DeckSide DeckSide { get; private set; } = deckSide;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        MinToChoose = f.Value(nameof(MinToChoose), MinToChoose);
        MaxToChoose = f.Value(nameof(MaxToChoose), MaxToChoose);
        HowManyToTake = f.Value(nameof(HowManyToTake), HowManyToTake);
        DeckSide = f.Value(nameof(DeckSide), DeckSide);
    }
}

public sealed class ChooseHowManyCardsDrawToTakeAndPutBackPAD(int ownerId, int selectedCount) : PerformedActionData_core(ownerId)
{
    public int SelectedCount { get; private set; } = selectedCount;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCount = f.Value(nameof(SelectedCount), SelectedCount);
    }
}
