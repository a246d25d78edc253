/*
 * Turns the choice of an opponent into the list of values that may be guessed. An offered opponent
 * or -1 is accepted. Performing it collects the printed values of the attack and defense cards in
 * that opponent's hand and draw pile and passes them on, together with the opponent, to the guess
 * itself.
 */
namespace Orvane.Logic;

/// <summary>Confirm Suspicion: the opponent whose hand is guessed at.</summary>
public sealed class SelectOpponentForConfirmSuspicionsEAD(int ownerId, IReadOnlyList<int> opponentsIDs) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> OpponentsIDs { get; private set; } = opponentsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentsIDs = f.List(nameof(OpponentsIDs), OpponentsIDs);
    }
}

public sealed class SelectOpponentForConfirmSuspicionsPAD(int ownerId, int opponentID) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Because -1 passes whatever the list holds, the player can decline even when there are
    /// opponents to choose from.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectOpponentForConfirmSuspicionsPAD(SelectOpponentForConfirmSuspicionsPAD pad) =>
        pad.OpponentID == -1 || Expected<SelectOpponentForConfirmSuspicionsEAD>(pad).OpponentsIDs.Contains(pad.OpponentID)
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_SelectOpponentForConfirmSuspicionsPAD(SelectOpponentForConfirmSuspicionsPAD pad)
    {
        // Nobody chosen and an empty hand end alike: there is no card to guess at, so no question
        // follows.
        if (GetPlayerWithId(pad.OpponentID) is not { cardInHand.Count: > 0 } opponent)
            return ActionStatus_core.Ok;

        // What lies on the draw pile may be named too, so the list doesn't give the hand away.
        int[] values =
        [
            .. CardManager.GetAllCardsFromHand(opponent).Concat(CardManager.GetAllCardsFromDrawpile(opponent))
                .Where(card => card.IsTypeOf(CardType.Attack | CardType.Defense, this) && card.PrintedValue > 0)
                .Select(card => card.PrintedValue).Distinct().Order(),
        ];
        // Printed values of 3, 1, 3 and 0 become 1 and 3. If none is left, there is no number to
        // name and the guess is left out.
        if (values.Length > 0)
            Timeline.AddEAD(new ConfirmSuspicionCardEAD(pad.OwnerPlayerId, values, pad.OpponentID));
        return ActionStatus_core.Ok;
    }
}
