/*
 * Asks a player how many top cards of the draw pile to look at, then queues the steps that follow
 * from the number. The legality check reads the limits from the action that awaits an answer,
 * while performing reads the rest from the timeline's current action. Zero does nothing, one is a
 * plain draw, and more go through the revealed pile.
 */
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

    /// <summary>
    /// Each property is set to what f returns for it, hence the private setters. The property's
    /// name goes along as the field's name, so renaming one renames the other.
    /// </summary>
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

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_ChooseHowManyCardsDrawToTakeAndPutBackPAD(ChooseHowManyCardsDrawToTakeAndPutBackPAD pad)
    {
        var expected = Expected<ChooseHowManyCardsDrawToTakeAndPutBackEAD>(pad);
        // Both limits are allowed themselves: with 0 and 3, a count of 3 passes and 4 is TooMuch.
        return pad.SelectedCount > expected.MaxToChoose ? ActionStatus.TooMuch
            : pad.SelectedCount < expected.MinToChoose ? ActionStatus.NotEnough
            : ActionStatus_core.Ok;
    }

    internal ActionStatus_core performAction_ChooseHowManyCardsDrawToTakeAndPutBackPAD(ChooseHowManyCardsDrawToTakeAndPutBackPAD pad)
    {
        var expected = Answered<ChooseHowManyCardsDrawToTakeAndPutBackEAD>();
        // One card skips the reveal steps, so HowManyToTake and DeckSide play no part in it.
        if (pad.SelectedCount == 1)
            AddDraws(pad.OwnerPlayerId, 1);
        else if (pad.SelectedCount > 1)
            AddLookAtTopCards(pad.OwnerPlayerId, pad.SelectedCount, expected.HowManyToTake, expected.DeckSide);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Choosing zero uncovers nothing and can be taken back. Any other count follows the rule for
    /// draws: undo is allowed only when the draw pile is empty.
    /// </summary>
    internal ActionStatus_core canActionBeUndo_ChooseHowManyCardsDrawToTakeAndPutBackPAD(ChooseHowManyCardsDrawToTakeAndPutBackPAD pad) =>
        pad.SelectedCount == 0 ? ActionStatus_core.Ok : CanUndoDrawBy(pad.OwnerPlayerId);

    /// <summary>Turns over top cards, lets the player take some of them, and put the rest back.</summary>
    private void AddLookAtTopCards(int playerID, int howMany, int howManyToTake, DeckSide putBackOn) => Timeline.AddListOfEAD(
    [
        new PlaceCardFromDrawPileOnRevealedEAD(howMany, playerID),
        new DrawCardFromRevealTriggerEAD(howManyToTake, playerID),
        new SelectCardFromRevealToPutBackTriggerEAD(playerID, putBackOn),
    ]);
}
