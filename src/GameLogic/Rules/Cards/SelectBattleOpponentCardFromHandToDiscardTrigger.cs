namespace Orvane.Logic;

/// <summary>Lets the player choose what his opponent in the fight discards.</summary>
public sealed class SelectBattleOpponentCardFromHandToDiscardTriggerEAD(int howManyCardToDiscard, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public int HowManyCardToDiscard { get; private set; } = howManyCardToDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyCardToDiscard = f.Value(nameof(HowManyCardToDiscard), HowManyCardToDiscard);
    }
}

public sealed class SelectBattleOpponentCardFromHandToDiscardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
