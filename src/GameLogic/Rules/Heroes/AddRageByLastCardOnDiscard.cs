namespace Orvane.Logic;

/// <summary>Gives as much rage as the boost of the top card of a discard pile.</summary>
public sealed class AddRageByLastCardOnDiscardEAD(int ownerId, int playerDiscard) : ExpectedActionData_core(ownerId)
{
    /// <summary>Whose discard pile is read.</summary>
    public int PlayerDiscard { get; private set; } = playerDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerDiscard = f.Value(nameof(PlayerDiscard), PlayerDiscard);
    }
}

public sealed class AddRageByLastCardOnDiscardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_AddRageByLastCardOnDiscardPAD(AddRageByLastCardOnDiscardPAD pad)
    {
        if (GetPlayerWithId(Answered<AddRageByLastCardOnDiscardEAD>().PlayerDiscard)?.Deck.CardsOnDiscard is [.., var top])
            Timeline.AddEAD(new IncreaseRageEAD(GetBoostOf(top), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
