/*
 * Resolves a guess at a printed value in the opponent's hand. Performing it collects the matching
 * cards and queues one of three outcomes: the hand is marked as seen, the single known card is
 * discarded for damage, or the opponent chooses among the matches. The undo check applies the same
 * search to decide whether the answer gave anything away.
 */
namespace Orvane.Logic;

/// <summary>Confirm Suspicion: a printed value that the opponent is thought to hold.</summary>
public sealed class ConfirmSuspicionCardEAD(int ownerId, IReadOnlyList<int> possibleValues, int opponentID)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public IReadOnlyList<int> PossibleValues { get; private set; } = possibleValues;
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PossibleValues = f.List(nameof(PossibleValues), PossibleValues);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed class ConfirmSuspicionCardPAD(int ownerId, int namedValue) : PerformedActionData_core(ownerId)
{
    public int NamedValue { get; private set; } = namedValue;
    /// <summary>
    /// Not part of the constructor: performing the action fills it in, and Describe lists it with
    /// the other fields.
    /// </summary>
    public PredictionStatus predictionStatus { get; set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        NamedValue = f.Value(nameof(NamedValue), NamedValue);
        predictionStatus = f.Value(nameof(predictionStatus), predictionStatus);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Only the offered values are checked here; whether the opponent holds one is left to the
    /// performing step.
    /// </summary>
    internal ActionStatus_core isActionLegal_ConfirmSuspicionCardPAD(ConfirmSuspicionCardPAD pad) =>
        Expected<ConfirmSuspicionCardEAD>(pad).PossibleValues.Contains(pad.NamedValue) ? ActionStatus_core.Ok : ActionStatus_core.Unknown;

    internal ActionStatus_core performAction_ConfirmSuspicionCardPAD(ConfirmSuspicionCardPAD pad)
    {
        var opponent = Players[Answered<ConfirmSuspicionCardEAD>().OpponentID];
        var matching = FindCardsOfValue(opponent, pad.NamedValue);
        if (matching.Count == 0)
        {
            // The guess was wrong, so the opponent's hand is marked as seen.
            Timeline.AddListOfEAD(
            [
                new MarkOpponentHandAsSeenEAD(pad.OwnerPlayerId, new Target(Target.TargetType.Concrete, opponent.Id)),
                new FinishMarkOpponentHandAsSeenEAD(pad.OwnerPlayerId),
            ]);
        }
        else if (matching.Count == 1 && KnowsHandOf(opponent, pad.OwnerPlayerId))
        {
            // One match in a hand the player already knows leaves nothing to choose or to reveal,
            // so the card is named directly.
            Timeline.AddEAD(new DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostEAD(pad.OwnerPlayerId, matching[0]));
        }
        else
        {
            // Several matches, or one that the player can't know of, leave the choice to the
            // opponent. With values 2, 3 and 3 in hand, naming 3 offers him two cards; naming 2
            // gets here only if the hand is unknown.
            Timeline.AddEAD(new DiscardCardAndTakeDamageEqualToItsBoostEAD(opponent.Id, matching));
        }

        pad.predictionStatus = matching.Count == 0 ? PredictionStatus.Failed : PredictionStatus.Success;
        return ActionStatus_core.Ok;
    }

    /// <summary>Only who learned nothing by his answer can take it back.</summary>
    internal ActionStatus_core canActionBeUndo_ConfirmSuspicionCardPAD(ConfirmSuspicionCardPAD pad)
    {
        // The opponent's id is read from the answered offer on the timeline; without such an entry
        // the action can't be undone.
        var answered = Timeline.GetDoneTimelineElementOfExpectedType<ConfirmSuspicionCardEAD>(pad.OwnerPlayerId);
        if (answered is not [{ EAD: ConfirmSuspicionCardEAD asked }, ..])
            return ActionStatus_core.ActionCannotBeUndo;
        var opponent = Players[asked.OpponentID];
        // Needs exactly one match: in a known hand of 2 and 3, naming 2 passes, but naming 5 finds
        // none and fails. An empty hand passes on its own.
        var learnedNothing = KnowsHandOf(opponent, pad.OwnerPlayerId) && FindCardsOfValue(opponent, pad.NamedValue).Count == 1;
        return learnedNothing || opponent.cardInHand.Count == 0 ? ActionStatus_core.Ok : ActionStatus_core.ActionCannotBeUndo;
    }

    private List<CardID> FindCardsOfValue(Player player, int value) =>
        [.. CardManager.GetAllCardsFromHand(player).Where(card => card.PrintedValue == value).Select(card => card.ID)];
}
