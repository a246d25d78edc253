/*
 * Records which card boosted which side of the fight, so that the boost can be undone. The side is
 * kept as a flag and looked up in the current fight when undoing.
 */
namespace Orvane.Logic;

/// <summary>A card's boost was added to one side of a fight.</summary>
public sealed class BoostBattleByCardRAD(bool defender, CardID card) : ResultActionData_core
{
    public bool Defender { get; private set; } = defender;
    public CardID Card { get; private set; } = card;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Defender = f.Value(nameof(Defender), Defender);
        Card = f.Value(nameof(Card), Card);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_BoostBattleByCardRAD(BoostBattleByCardRAD rad)
    {
        var side = rad.Defender ? CurrentFightInfo?.Defender : CurrentFightInfo?.Attacker;
        if (side is null)
            return ActionStatus.CurrentFightNULL;
        // The changer is found by its card, so it must have been created with the same card as
        // this record.
        side.RemoveCombatValueChanger(rad.Card);
        return ActionStatus_core.Ok;
    }
}
