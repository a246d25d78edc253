namespace GameLogic.Tests;

/// <summary>
/// A position on the ladder board between two heroes with made-up decks: cards 0 to 4 attack and 5 to 9 defend, all with value and
/// boost 5, and 10 to 14 are schemes. Everybody has 10 health, moves 2 and fights hand to hand; sidekicks wait beside the board.
/// </summary>
internal sealed class Position
{
    public Position(PlayerCharacterType hero, int heroAt, int enemyAt, IDeckLoader? decks = null,
        PlayerCharacterType enemy = PlayerCharacterType.LittleRedPlayer)
    {
        Game = TestGames.Create(seed: 1, [hero, enemy], decks);
        Game.TurnOwnerPlayerId = 0;
        Place(Hero, heroAt);
        Place(Enemy, enemyAt);
    }

    public GameModel Game { get; }
    public Fighter Hero => Game.Players[0].Heroes[0];
    public Fighter Enemy => Game.Players[1].Heroes[0];

    public Position Place(Fighter fighter, int field)
    {
        Game.PlaceFighter(fighter, [field]);
        fighter.PositionAtTheBeginningOfTurn = fighter.PlacesOnBoard;
        return this;
    }

    /// <summary>Moves cards from the player's draw pile.</summary>
    public Position Give(int player, CardHolderType to, params int[] cards)
    {
        foreach (var card in cards)
        {
            Game.Players[player].RemoveCardFromStack(CardHolderType.DrawPile, new CardID(player, card, 0));
            Game.Players[player].AddCardToStack(to, new CardID(player, card, 0));
        }

        return this;
    }

    /// <summary>Lets actions come up, and the end of the turn after them.</summary>
    public Position Expect(params ExpectedActionData_core[] actions)
    {
        Game.Timeline.AddListOfEAD([.. actions, new ConfirmEndTurnEAD(0)]);
        Game.invalidateCachedExpectedActionList();
        return GoOn();
    }

    /// <summary>Answers what comes first, and goes on to the next decision.</summary>
    public Position Answer(PerformedActionData_core answer)
    {
        Assert.Equal(ActionStatus_core.Ok, Game.PerformAction(answer, PerformType_Core.Manually));
        return GoOn();
    }

    /// <summary>
    /// The hero attacks the enemy, who defends with a card or with none. Ends before the fight is closed, or at the decision of an ability.
    /// </summary>
    public Position Fight(int attackCard, int defenceCard = -1, bool enemyAttacks = false)
    {
        var (attacker, defender) = enemyAttacks ? (Enemy, Hero) : (Hero, Enemy);
        var (from, to) = (attacker.fighterID.PlayerID, defender.fighterID.PlayerID);
        Give(from, CardHolderType.Hand, attackCard);
        // A second card, so that the defender is asked at all.
        var second = Game.CardManager.CadrsAsList(to)[^1].IndexAtDeck;
        Give(to, CardHolderType.Hand, defenceCard < 0 ? [second] : [second, defenceCard]);
        Game.TurnOwnerPlayerId = from;
        Expect(new StartActionEAD(from), new EndActionEAD(from));
        Answer(new StartFightWithCardPAD(new CardID(from, attackCard, 0), from));
        Answer(new SelectFighterAsAttackerPAD(attacker.fighterID, from));
        Answer(new SelectFighterAsDefenderPAD(defender.fighterID, from));
        Answer(new ConfirmAttackerAndDefenderSelectionPAD(from));
        return DefendWith(defenceCard);
    }

    /// <summary>Nothing when somebody else is asked first.</summary>
    public Position DefendWith(int card)
    {
        if (Game.GetFirstExpected() is SelectCardForDefenceTriggerEAD { OwnerPlayerId: var asked })
            Answer(new SelectCardForDefenceTriggerPAD(asked));
        if (Game.GetFirstExpected() is SelectCardForDefenceEAD { OwnerPlayerId: var defender })
            Answer(card < 0 ? new SkipPAD_Core(defender) : new SelectCardForDefencePAD(new CardID(defender, card, 0), defender));
        return this;
    }

    /// <summary>What is asked now; the test fails when it is something else.</summary>
    public T Asked<T>() where T : ExpectedActionData_core =>
        Assert.IsType<T>(Game.generateExpectedActionsListForFirstAction().Find(action => action is T) ?? Game.GetFirstExpected());

    private Position GoOn()
    {
        while (Game.GetFirstExpected() is { } first
            && AutomaticAnswers.For(Game, Game.GenerateExpectedActionsList(first.OwnerPlayerId), first.OwnerPlayerId) is { } answer)
            Assert.Equal(ActionStatus_core.Ok, Game.PerformAction(answer, PerformType_Core.Automatically));
        return this;
    }
}
