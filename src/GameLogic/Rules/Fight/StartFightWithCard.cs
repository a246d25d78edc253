/*
 * Offers an attack as one of the turn's actions and, once a card is chosen, opens the fight and
 * queues its course. CurrentFightInfo, created here, is the state that the later steps fill and
 * read until FinishFight. In a tutorial the action is offered without a card list, any card is
 * legal, and performing it neither opens a fight nor queues anything.
 */
namespace Orvane.Logic;

/// <summary>Attacks with a card from the hand.</summary>
public sealed class StartFightWithCardEAD(IReadOnlyList<CardID> cards, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
    }
}

public sealed class StartFightWithCardPAD(CardID cardID, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Returns true only if it added the action. The check for an existing StartFightWithCardEAD
    /// keeps a repeated call from adding a second one.
    /// </summary>
    internal bool updateExpectedActionsList_StartFightWithCardEAD(List<ExpectedActionData_core> list)
    {
        if (!list.ListHasAnyEADOfType<StartActionEAD>() || list.ListHasAnyEADOfType<StartFightWithCardEAD>())
            return false;
        // A tutorial's script tells which card attacks.
        var cards = IsTutorialMode ? [] : GetCardsToAttackWith(Players[TurnOwnerPlayerId]);
        if (cards.Count == 0 && !IsTutorialMode)
            return false;
        list.Add(new StartFightWithCardEAD(cards, TurnOwnerPlayerId));
        return true;
    }

    internal ActionStatus_core isActionLegal_StartFightWithCardPAD(StartFightWithCardPAD pad) =>
        IsTutorialMode || Expected<StartFightWithCardEAD>(pad).Cards.Contains(pad.CardID)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_StartFightWithCardPAD(StartFightWithCardPAD pad)
    {
        if (IsTutorialMode)
            return ActionStatus_core.Ok;
        CurrentFightInfo = new FightData(pad.OwnerPlayerId);
        var finish = new FinishFightEAD(pad.OwnerPlayerId);
        finish.AddComponent(new AlternativeOwnerIDWhenOriginalIsAI());
        // The order matters, as each step relies on the one before: the attacker decides who can
        // be reached, both sides must exist before cards are revealed, and the result must stand
        // before the cards are put away. Steps queued along the way come in between.
        Timeline.AddListOfEAD(
        [
            new SelectFighterAsAttackerTriggerEAD(pad.CardID, pad.OwnerPlayerId),
            new SelectFighterAsDefenderTriggerEAD(pad.OwnerPlayerId),
            new RevealCardsUsedToFightEAD(LogicConsts_core.ControllerActionPlayerID),
            new ResolveFightEAD(LogicConsts_core.ControllerActionPlayerID),
            finish,
        ]);
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_StartFightWithCardPAD(StartFightWithCardPAD pad)
    {
        CurrentFightInfo = null;
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// A card must fit a type that has somebody in range and have a living fighter to play it. If
    /// only a sidekick can reach an opponent, cards for heroes alone drop out, while cards for both
    /// types stay.
    /// </summary>
    private List<CardID> GetCardsToAttackWith(Player player)
    {
        var reaching = FighterType.Invalid;
        if (HasAnyOpponentInRange(player.Id, FighterType.Hero))
            reaching |= FighterType.Hero;
        if (HasAnyOpponentInRange(player.Id, FighterType.Sidekick))
            reaching |= FighterType.Sidekick;

        var cards = new List<CardID>();
        if (reaching == FighterType.Invalid)
            return cards;
        foreach (var card in CardManager.GetAllCardsFromHandOfType(CardType.Attack, player, this))
        {
            // HasCasterFromCardOnBoard also compares the personality that a Jekyll and Hyde card
            // requires.
            if ((card.FighterType & reaching) != 0 && HasCasterFromCardOnBoard(player.Id, card.ID))
                cards.Add(card.ID);
        }

        return cards;
    }
}
