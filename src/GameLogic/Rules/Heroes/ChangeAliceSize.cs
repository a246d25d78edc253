/*
 * Switches the size of each Alice that the target player has on the board, by offering a
 * SetAliceSizeEAD with the opposite size as its only choice.
 */
namespace Orvane.Logic;

/// <summary>Changes Alice's size.</summary>
public sealed class ChangeAliceSizeEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class ChangeAliceSizePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ChangeAliceSizePAD(ChangeAliceSizePAD pad)
    {
        var playerID = GetEffectTargetPlayerID(Answered<ChangeAliceSizeEAD>());
        var choices = new List<ExpectedActionData_core>();
        // Fighters without an AliceSizeComponent are skipped, so the list stays empty when no
        // Alice is on the board.
        foreach (var fighter in Players[playerID].GetAllFighterOnBoard())
        {
            if (fighter.GetFirstComponentOfType<AliceSizeComponent>() is { } alice)
                choices.Add(new SetAliceSizeEAD(fighter.fighterID, [OtherSize(alice.Size)], playerID));
        }

        Timeline.AddListOfEAD(choices);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Small and Big swap; any other value is returned unchanged.
    /// </summary>
    private static AliceSize OtherSize(AliceSize size) => size switch
    {
        AliceSize.Small => AliceSize.Big,
        AliceSize.Big => AliceSize.Small,
        _ => size,
    };
}
