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

public sealed partial class GameModel
{
    /// <summary>What the card would still do is in force again through a record of its own.</summary>
    internal ActionStatus_core undoResult_ReturnOpponentSelectedAttackCardRAD(ReturnOpponentSelectedAttackCardRAD rad) =>
        CurrentFightInfo?.Attacker is null ? ActionStatus_core.NullValue : ActionStatus_core.Ok;
}
