namespace Orvane.Logic;

/// <summary>The start of the tutorial's game. Fighters and cards are left to the steps that follow.</summary>
public sealed class TutorialStartGameEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class TutorialStartGamePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TutorialStartGamePAD(TutorialStartGamePAD pad)
    {
        TurnOwnerPlayerId = firstTurnOwnerPlayerId;
        for (var i = 1; i <= Players.Count; i++)
            SetupTutorialPlayer(pad, Players[(firstTurnOwnerPlayerId - i + Players.Count) % Players.Count]);
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core canActionBeUndo_TutorialStartGamePAD(TutorialStartGamePAD pad) => ActionStatus_core.ActionCannotBeUndo;

    internal ActionStatus_core undoPerformAction_TutorialStartGamePAD(TutorialStartGamePAD pad) => ActionStatus_core.ActionCannotBeUndo;

    private void SetupTutorialPlayer(TutorialStartGamePAD pad, Player player)
    {
        Timeline.AddRADToCurrentAction(new TurnOwnerPlayerDidChangedRAD(pad.OwnerPlayerId, player.Id));
        // The script names the cards that it needs; the game that follows it must not draw in deck order.
        player.Deck.CardsOnDrawPile = Randomizer.Shuffle(CardManager.CadrsAsList(player.Id), seedModifier: 0);
    }
}
