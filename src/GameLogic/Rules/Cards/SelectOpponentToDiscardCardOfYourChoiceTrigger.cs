namespace Orvane.Logic;

/// <summary>Lets the player name an opponent and discard a card from his hand.</summary>
public sealed class SelectOpponentToDiscardCardOfYourChoiceTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectOpponentToDiscardCardOfYourChoiceTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectOpponentToDiscardCardOfYourChoiceTriggerPAD(
        SelectOpponentToDiscardCardOfYourChoiceTriggerPAD pad)
    {
        Timeline.AddEAD(new SelectOpponentToDiscardCardOfYourChoiceEAD(pad.OwnerPlayerId, GetOpponentsToChooseFrom(pad.OwnerPlayerId)));
        return ActionStatus_core.Ok;
    }

    /// <summary>The opponents whom a card may name. An Invisible Man who has vanished can't be found.</summary>
    private List<int> GetOpponentsToChooseFrom(int playerID) =>
        GetOpponentsInPlay(playerID).FindAll(opponent => !Players[opponent].Heroes.Any(hero => hero.HasComponentOfType<InvisibleTag>()));
}
