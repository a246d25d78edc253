/*
 * Puts an IgnoreCardValueTagComponent on the side that fights against the effect's player, through
 * AddToSide, which records the side for undo first and answers Unknown if there is none.
 */
namespace Orvane.Logic;

/// <summary>The value of the opponent's card counts nothing.</summary>
public sealed class IgnoreOpponentsCardsValueEAD(int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class IgnoreOpponentsCardsValuePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_IgnoreOpponentsCardsValuePAD(IgnoreOpponentsCardsValuePAD pad) => AddToSide(
        GetFightSideAgainst(GetEffectTargetPlayerID(Answered<IgnoreOpponentsCardsValueEAD>())), new IgnoreCardValueTagComponent());
}
