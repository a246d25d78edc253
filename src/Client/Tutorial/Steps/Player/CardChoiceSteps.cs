namespace Client;

/// <summary>The player asks for the details of a card in his hand.</summary>
public sealed class ScriptableTutorialSelectCardDetails(CardID card) : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialSelectCardDetailsEAD(card.PlayerID, card);

    public override PerformedActionData_core GetPAD() => new TutorialSelectCardDetailsPAD(card.PlayerID, card);

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.Hand.ClearCurrentlyFocusedCard();
}

/// <summary>The player lays one of these cards out, to attack or as a scheme. Later steps play it.</summary>
public sealed class ScriptableTutorialSelectCardToAttack(int playerID, params IReadOnlyList<CardID> allowedCards) : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialSelectCardToAttackEAD(playerID, allowedCards);

    public override PerformedActionData_core GetPAD() =>
        new TutorialSelectCardToAttackPAD(playerID, allowedCards.FirstOrDefault(CardID.Invalid));

    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        tutorial.Hand.ReturnCurrentSelectedCardBackToHand(animated);
}

/// <summary>The player defends with one of these cards.</summary>
public sealed class ScriptableTutorialSelectCardForDefence(int playerID, params IReadOnlyList<CardID> allowedCards) : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialSelectCardForDefenceEAD(playerID, allowedCards);

    public override PerformedActionData_core GetPAD() =>
        new TutorialSelectCardForDefencePAD(playerID, allowedCards.FirstOrDefault(CardID.Invalid));

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        tutorial.Hand.RefreshForPlayer(playerID, true);
        tutorial.FightHelper.FillLabels(tutorial.FightWindow, playerID, CardID.Invalid, hasDefenderChosen: false);
    }
}

/// <summary>The player boosts his maneuver with this card, and confirms it.</summary>
public sealed class ScriptableTutorialBoostManeuver(CardID card, string dialogElementId, string dialogMessage, string dialogMistakeMessage)
    : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() =>
        new TutorialBoostManeuverEAD(card.PlayerID, card, dialogElementId, dialogMessage, dialogMistakeMessage);

    public override PerformedActionData_core GetPAD() => new TutorialBoostManeuverPAD(card.PlayerID, card);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        tutorial.Hand.ReturnCurrentSelectedCardBackToHand(animated);
        tutorial.Hand.RefreshForCurrentTurnOwner();
    }
}
