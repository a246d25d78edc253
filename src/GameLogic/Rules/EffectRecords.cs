namespace Orvane.Logic;

/// <summary>
/// An expectation that the game itself answers and that concerns one player: the player of the card or ability behind it.
/// </summary>
public abstract class EffectEAD : ExpectedActionData_core
{
    protected EffectEAD(int effectTargetPlayerID, UndoStateType_core canBeUndo = UndoStateType_core.CanBeUndo)
        : base(LogicConsts_core.ControllerActionPlayerID, canBeUndo: canBeUndo) =>
        AddComponent(new EffectTargetPlayerIDComponent(effectTargetPlayerID));
}

/// <summary>An answer of the game itself.</summary>
public abstract class EffectPAD() : PerformedActionData_core(LogicConsts_core.ControllerActionPlayerID);
