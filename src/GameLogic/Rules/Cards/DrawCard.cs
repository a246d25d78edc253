namespace Orvane.Logic;

/// <summary>Draws one card; with an empty draw pile the fighters are exhausted and take damage.</summary>
public sealed class DrawCardEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.ItDepends);

public sealed class DrawCardPAD : PerformedActionData_core
{
    /// <param name="actionOwner">Who answers, which is the game itself as a rule.</param>
    /// <param name="drawCardOwner">Who draws.</param>
    public DrawCardPAD(int actionOwner, int drawCardOwner) : base(actionOwner) =>
        AddComponent(new EffectTargetPlayerIDComponent(drawCardOwner));
}
