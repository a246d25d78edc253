/*
 * Adds a boost to the fight value of the effect's player; other effects that raise a value queue
 * this one with the amount already worked out. ChangeValueOf records the side for undo, then
 * appends the changer, and answers CurrentFightNULL if the player has no side.
 */
namespace Orvane.Logic;

/// <summary>Raises the value of a player's side in the fight.</summary>
public sealed class IncreaseCurrentCombatValueEAD(
    int effectTargetPlayerID, int howMuch, CombatValueChangerSourceType boostSourceType, CardID sourceCardID)
    : EffectEAD(effectTargetPlayerID)
{
    public int HowMuch { get; private set; } = howMuch;
    public CombatValueChangerSourceType BoostSourceType { get; private set; } = boostSourceType;
    public CardID SourceCardID { get; private set; } = sourceCardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMuch = f.Value(nameof(HowMuch), HowMuch);
        BoostSourceType = f.Value(nameof(BoostSourceType), BoostSourceType);
        SourceCardID = f.Value(nameof(SourceCardID), SourceCardID);
    }
}

public sealed class IncreaseCurrentCombatValuePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_IncreaseCurrentCombatValuePAD(IncreaseCurrentCombatValuePAD pad)
    {
        var increase = Answered<IncreaseCurrentCombatValueEAD>();
        // The amount isn't final: on a side with a CardValuModificationDisableTag, AddChanger
        // writes the tag's locked value into the changer.
        return ChangeValueOf(GetEffectTargetPlayerID(increase),
            CombatValueChanger.CreateBoost(increase.HowMuch, increase.BoostSourceType, increase.SourceCardID));
    }
}
