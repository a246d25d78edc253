/*
 * Records one side of the fight before an effect changed it, so that undoing can put that side
 * back.
 */
namespace Orvane.Logic;

/// <summary>An effect changed one side of a fight, which stood like this before.</summary>
public sealed class FightSideChangedRAD(bool defender, PlayerFightInfo before) : ResultActionData_core
{
    public bool Defender { get; private set; } = defender;
    public PlayerFightInfo Before { get; private set; } = before;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Defender = f.Value(nameof(Defender), Defender);
        Before = f.Object(nameof(Before), Before);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Restores a copy, so changes made later to the live side stay out of the record. With no
    /// fight open there is nothing to restore, and it answers CurrentFightNULL.
    /// </summary>
    internal ActionStatus_core undoResult_FightSideChangedRAD(FightSideChangedRAD rad)
    {
        if (CurrentFightInfo is null)
            return ActionStatus.CurrentFightNULL;
        if (rad.Defender)
            CurrentFightInfo.Defender = rad.Before.GetCopy();
        else
            CurrentFightInfo.Attacker = rad.Before.GetCopy();
        return ActionStatus_core.Ok;
    }
}
