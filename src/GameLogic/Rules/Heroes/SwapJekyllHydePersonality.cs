/*
 * Flips the hero's personality through ChangePersonality and counts the transformation in
 * BattleTrackedStats.
 */
namespace Orvane.Logic;

/// <summary>Turns Jekyll into Hyde and Hyde into Jekyll.</summary>
public sealed class SwapJekyllHydePersonalityEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SwapJekyllHydePersonalityPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SwapJekyllHydePersonalityPAD(SwapJekyllHydePersonalityPAD pad)
    {
        var status = ChangePersonality(pad.OwnerPlayerId,
            old => old == JekyllAndHydePersonality.Jekyll ? JekyllAndHydePersonality.Hyde : JekyllAndHydePersonality.Jekyll);
        // A failed change, such as for a player without the component, must not count, since
        // nothing was transformed.
        if (status == ActionStatus_core.Ok)
            BattleTrackedStats.JekyllAndHydeTransformationsCount++;
        return status;
    }

    /// <summary>
    /// Takes back the count alone; the personality has its own record, added by ChangePersonality.
    /// Math.Max keeps the counter from going below 0.
    /// </summary>
    internal ActionStatus_core undoPerformAction_SwapJekyllHydePersonalityPAD(SwapJekyllHydePersonalityPAD pad)
    {
        BattleTrackedStats.JekyllAndHydeTransformationsCount = Math.Max(0, BattleTrackedStats.JekyllAndHydeTransformationsCount - 1);
        return ActionStatus_core.Ok;
    }
}
