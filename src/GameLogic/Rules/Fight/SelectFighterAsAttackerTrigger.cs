/*
 * Narrows the player's fighters down to those who can attack with the chosen card, and hands them
 * on together with that card.
 */
namespace Orvane.Logic;

/// <summary>Works out who can attack with the chosen card.</summary>
public sealed class SelectFighterAsAttackerTriggerEAD(CardID selectedCard, int ownerId) : ExpectedActionData_core(ownerId)
{
    public CardID SelectedCard { get; private set; } = selectedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCard = f.Value(nameof(SelectedCard), SelectedCard);
    }
}

public sealed class SelectFighterAsAttackerTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectFighterAsAttackerTriggerPAD(SelectFighterAsAttackerTriggerPAD pad)
    {
        var card = Answered<SelectFighterAsAttackerTriggerEAD>().SelectedCard;
        var fighters = GetAvalibleFighters(card, pad.OwnerPlayerId);
        // GetAvalibleFighters looks at life and type only, so reach is checked here. If a hero and
        // two sidekicks may play the card but one sidekick has an opponent in range, only that
        // sidekick is offered.
        fighters.RemoveAll(fighter => !HasAnyOpponentInRange(GetFighterOfId(fighter)!));
        Timeline.AddEAD(new SelectFighterAsAttackerEAD(card, fighters, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
