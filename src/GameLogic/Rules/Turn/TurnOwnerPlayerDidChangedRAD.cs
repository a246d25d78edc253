/*
 * Records a change of turn owner so that it can be undone. Creating the record changes nothing:
 * the performing code sets the owner itself, and undo copies the previous id back into
 * TurnOwnerPlayerId. The new id is carried along but not needed for that.
 */
namespace Orvane.Logic;

/// <summary>The turn passed from one player to another.</summary>
public sealed class TurnOwnerPlayerDidChangedRAD(int previousTurnOwnerPlayerId, int newTurnOwnerPlayerId) : ResultActionData_core
{
    public int PreviousTurnOwnerPlayerId { get; private set; } = previousTurnOwnerPlayerId;
    public int NewTurnOwnerPlayerId { get; private set; } = newTurnOwnerPlayerId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PreviousTurnOwnerPlayerId = f.Value(nameof(PreviousTurnOwnerPlayerId), PreviousTurnOwnerPlayerId);
        NewTurnOwnerPlayerId = f.Value(nameof(NewTurnOwnerPlayerId), NewTurnOwnerPlayerId);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_TurnOwnerPlayerDidChangedRAD(TurnOwnerPlayerDidChangedRAD rad)
    {
        TurnOwnerPlayerId = rad.PreviousTurnOwnerPlayerId;
        return ActionStatus_core.Ok;
    }
}
