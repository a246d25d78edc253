namespace Client;

/// <summary>Gives a player exactly these cards, from his draw pile or his discard pile.</summary>
public sealed class ScriptableTutorialDrawCard(int playerId, params IReadOnlyList<CardID> cards) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new GetSpecificCardsFromDeckAndDiscardEAD(playerId, cards);

    public override PerformedActionData_core GetPAD() => new GetSpecificCardsFromDeckAndDiscardPAD(playerId);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        if (playerId == TutorialController.LocalPlayerId)
            tutorial.Hand.RefreshForPlayer(playerId, true);
        else
            tutorial.viewControllersManager.HeroesPanelController.GetHeroPanelOfPlayer(playerId)?.Refresh(tutorial.Game.Players[playerId]);
    }
}

/// <summary>Lays a card of the draw pile on top of it.</summary>
public sealed class ScriptableTutorialSetCardAtTopOfDeck(CardID card) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialSetCardAtTopOfDeckEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new TutorialSetCardAtTopOfDeckPAD(TheGame, card);
}

/// <summary>A card of either player goes from his hand to the discard pile.</summary>
public sealed class ScriptableTutorialEnemyPlayCard(CardID card) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialPlayCardEAD(card.PlayerID, card);

    public override PerformedActionData_core GetPAD() => new TutorialPlayCardPAD(card.PlayerID, card);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        if (card.PlayerID != TutorialController.LocalPlayerId)
            return;
        tutorial.Hand.RefreshForPlayer(card.PlayerID, true);
        // The left edge belongs to the banner while there is a fight.
        if (!tutorial.FightHelper.IsDuringFight())
            tutorial.Hand.SetCardPlayedState(card, PlayerCardsPanel.CardPosition.LEFT);
    }
}

/// <summary>The computer shows two of the options of Looking Glass: 0 draws, 1 heals, 2 moves. Later steps carry them out.</summary>
public sealed class ScriptableTutorialAIChoseLookingGlassOption(int playerId, params IReadOnlyList<int> selectedOptions) : TutorialStep
{
    private const int OptionsToChoose = 2, Healing = 2;

    public override ExpectedActionData_core GetEAD() => new TutorialSelectCardOptionsEAD(playerId,
        [[new DrawCardEAD(playerId)], [new RecoverHealthTriggerEAD(playerId, Healing, HealthRecoveryTarget.YourCombatFighter)], [Move()]],
        OptionsToChoose, OptionsToChoose);

    public override PerformedActionData_core GetPAD() => new TutorialSelectCardOptionsPAD(playerId, selectedOptions);

    private StartMovementTriggerEAD Move() => new(
        howManyCardsCanBeUsedToBoost: 0,
        FighterTypeToMove.YourHero,
        new HowManyMovePoints(HowManyMovePoints.MovePointType.AnySpace, -1),
        availableFightersIds: [],
        passThroughOccupation: true,
        new HowManyFighters(HowManyFighters.HowManyFightersType.Invalid, 0),
        canUseDoors: true,
        playerId);
}
