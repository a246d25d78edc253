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
    internal ActionStatus_core undoResult_ReturnOpponentSelectedAttackCardRAD(ReturnOpponentSelectedAttackCardRAD rad)
    {
        if (CurrentFightInfo?.Attacker is not { } attacker)
            return ActionStatus_core.NullValue;
        foreach (var element in Timeline.ExpectedActions)
        {
            // What the card would still do is in force again.
            var expected = element.EAD;
            if (GetEffectTargetPlayerID(expected) == attacker.FighterID.PlayerID
                && expected.GetFirstComponentOfType<CardSource>()?.CardID == rad.CardID
                && expected.HasComponentOfType<CardEffectTag>()
                && expected.GetFirstComponentOfType<CancelledTag_Core>() is { } cancelled)
                expected.RemoveComponent(cancelled);
        }

        return ActionStatus_core.Ok;
    }
}
