/*
 * Lets the robbed player settle Steal from the Rich. The offer belongs to him but remembers in
 * RobinOwnerID who played the card, so that his answer can queue either one draw for the thief or
 * one discard from his own hand.
 */
namespace Orvane.Logic;

/// <summary>Steal from the Rich: the robbed player discards a card or lets the thief draw one more.</summary>
public sealed class MakeChoiceForStealFromTheRichCardEAD(int robinOwnerID, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    /// <summary>Who played the card; the choice itself belongs to the robbed player.</summary>
    public int RobinOwnerID { get; private set; } = robinOwnerID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        RobinOwnerID = f.Value(nameof(RobinOwnerID), RobinOwnerID);
    }
}

public sealed class MakeChoiceForStealFromTheRichCardPAD(StealFromTheRichChoiceType selectedChoice, int ownerId)
    : PerformedActionData_core(ownerId)
{
    public StealFromTheRichChoiceType SelectedChoice { get; private set; } = selectedChoice;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedChoice = f.Value(nameof(SelectedChoice), SelectedChoice);
    }
}

/// <summary>How the robbed player pays.</summary>
public enum StealFromTheRichChoiceType
{
    /// <summary>
    /// The default value; the legality check refuses it, so an unset choice can't pass.
    /// </summary>
    NoChoice = 0,
    Discard = 1,
    LetOpponentDraw = 2,
}

public sealed partial class GameModel
{
    /// <summary>
    /// Names the two accepted values outright, which also refuses numbers outside the enum.
    /// </summary>
    internal ActionStatus_core isActionLegal_MakeChoiceForStealFromTheRichCardPAD(MakeChoiceForStealFromTheRichCardPAD pad) =>
        pad.SelectedChoice is StealFromTheRichChoiceType.Discard or StealFromTheRichChoiceType.LetOpponentDraw
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidEnumValue;

    internal ActionStatus_core performAction_MakeChoiceForStealFromTheRichCardPAD(MakeChoiceForStealFromTheRichCardPAD pad)
    {
        // The thief's id is taken from the answered offer, because the action knows only the
        // robbed player. The discard is offered only with at least one card in hand, and can't be
        // skipped.
        if (pad.SelectedChoice == StealFromTheRichChoiceType.LetOpponentDraw)
            Timeline.AddEAD(new DrawCardEAD(Answered<MakeChoiceForStealFromTheRichCardEAD>().RobinOwnerID));
        else if (Players[pad.OwnerPlayerId].cardInHand is { Count: > 0 } cards)
            Timeline.AddEAD(new SelectCardToDiscardEAD(cards, 1, CardHolderType.Hand, pad.OwnerPlayerId, maySkip: false));
        // Also reached when a discard was chosen with an empty hand: nothing is queued and the
        // action succeeds.
        return ActionStatus_core.Ok;
    }
}
