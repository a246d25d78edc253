/*
 * Changes the type of a player during a game and can take the change back. The update step offers
 * the action, the legality check tests the chosen type and player, and performing records the old
 * type, sets the new one and puts the displaced expected action back on the timeline. The result
 * holds the player and the old type, which is all that undo reads.
 */
namespace Orvane.Logic.ObjectCore;

/// <summary>The game may hand a player over to the computer, or back, whenever it likes.</summary>
public sealed class ChangePlayerTypeEAD_core : ExpectedActionData_core
{
    public ChangePlayerTypeEAD_core()
        : base(LogicConsts_core.ControllerActionPlayerID, SkipStateType_core.CanNotBeSkipped, UndoStateType_core.CanBeUndo,
            IsExpectedVirtual_core.False, AutomationType_core.Never) =>
        AddComponent(new AlwaysLegalTag_core());
}

public sealed class ChangePlayerTypePAD_core : PerformedActionData_core
{
    public ChangePlayerTypePAD_core(int playerIdToChange, PlayerType typeToChangeTo)
        : base(LogicConsts_core.ControllerActionPlayerID)
    {
        PlayerIDToChange = playerIdToChange;
        TypeToChangeTo = typeToChangeTo;
        // With this tag the action can answer an expected element that was meant for something
        // else, which is why performing has to add that element again.
        AddComponent(new AlwaysLegalTag_core());
    }

    public int PlayerIDToChange { get; private set; }
    public PlayerType TypeToChangeTo { get; private set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerIDToChange = f.Value(nameof(PlayerIDToChange), PlayerIDToChange);
        TypeToChangeTo = f.Value(nameof(TypeToChangeTo), TypeToChangeTo);
    }
}

public sealed class PlayerTypeChangedRAD_core(int changedPlayerID, PlayerType previousPlayerType) : ResultActionData_core
{
    public PlayerType PreviousPlayerType { get; private set; } = previousPlayerType;
    public int ChangePlayerID { get; private set; } = changedPlayerID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PreviousPlayerType = f.Value(nameof(PreviousPlayerType), PreviousPlayerType);
        ChangePlayerID = f.Value(nameof(ChangePlayerID), ChangePlayerID);
    }
}

public abstract partial class GameModel_core
{
    /// <summary>Offered where nothing else is, or only what never holds up the game.</summary>
    private bool updateExpectedActionsList_ChangePlayerTypeEAD_core(List<ExpectedActionData_core> expected)
    {
        if (IsTutorialMode)
            return false;
        // An empty list passes the loop and gets the offer. One element without the tag is enough
        // to refuse it, and the test for the class itself keeps a second offer out.
        foreach (var ead in expected)
        {
            if (ead is ChangePlayerTypeEAD_core || !ead.HasComponentOfType<AlwaysLegalTag_core>())
                return false;
        }

        expected.Add(new ChangePlayerTypeEAD_core());
        return true;
    }

    private ActionStatus_core isActionLegal_ChangePlayerTypePAD_core(ChangePlayerTypePAD_core pad)
    {
        if (CheckChoice(pad.TypeToChangeTo) != ActionStatus_core.Ok)
            return ActionStatus_core.InvalidEnumValue;
        // Without this refusal a change from A to A could be performed, and its undo would then
        // fail with the same status.
        if (GetPlayerType(pad.PlayerIDToChange) == pad.TypeToChangeTo)
            return ActionStatus_core.PlayerIsAlreadyOfType;
        // The id is an index into Players, from 0 to Count - 1. Performing uses it as such without
        // a check of its own.
        return pad.PlayerIDToChange >= 0 && pad.PlayerIDToChange < Players.Count ? ActionStatus_core.Ok : ActionStatus_core.InvalidPlayerID;
    }

    private ActionStatus_core performAction_ChangePlayerTypePAD_core(ChangePlayerTypePAD_core pad)
    {
        // The action has taken whatever was expected first, which has to stay open.
        var interrupted = Timeline.CurrentAction!.EAD;
        var player = Players[pad.PlayerIDToChange];
        // Reads the old type before SetPlayerType replaces it.
        Timeline.AddRADToCurrentAction(new PlayerTypeChangedRAD_core(pad.PlayerIDToChange, player.PlayerType));
        player.SetPlayerType(pad.TypeToChangeTo);
        Timeline.AddEAD(interrupted);
        return ActionStatus_core.Ok;
    }

    private ActionStatus_core undoResult_PlayerTypeChangedRAD_core(PlayerTypeChangedRAD_core rad)
    {
        if (rad.ChangePlayerID < 0 || rad.ChangePlayerID >= Players.Count)
            return ActionStatus_core.InvalidPlayerID;
        // After a change from A to B the player is expected to stand at B. Finding A here means
        // there is nothing to take back, so the player stays as is.
        if (Players[rad.ChangePlayerID].PlayerType == rad.PreviousPlayerType)
            return ActionStatus_core.PlayerIsAlreadyOfType;
        Players[rad.ChangePlayerID].SetPlayerType(rad.PreviousPlayerType);
        return ActionStatus_core.Ok;
    }
}
