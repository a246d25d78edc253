/*
 * Checks that conditions printed on cards turn into components that answer correctly for a given
 * game state. A named situation goes to Situation, which builds a fresh game through NewGame,
 * usually adds a combat through Fight, and applies one small change. The tests then attach a
 * condition to an action or build it directly, and ask it about that game. Situation names are
 * plain strings shared by the test data and the switch, so a renamed situation has to change in
 * both. No game is shared between cases, so a change made for one can't leak into another.
 */
namespace GameLogic.Tests.Conditions;

public sealed class ConditionTests
{
    /// <summary>The situation, the condition as it is printed, and whether it holds for player 0 in it.</summary>
    public static TheoryData<string, BasicConditionsType, int[], bool> Cases => new()
    {
        { "no fight", BasicConditionsType.IfYouWonTheCombat, [], false },
        { "no fight", BasicConditionsType.IfYouLostTheCombat, [], true },
        { "fight", BasicConditionsType.IfYouWonTheCombat, [], false },
        { "fight", BasicConditionsType.IfYouLostTheCombat, [], true },
        { "fight won", BasicConditionsType.IfYouWonTheCombat, [], true },
        { "fight won", BasicConditionsType.IfYouLostTheCombat, [], false },

        { "no fight", BasicConditionsType.IsCurrentCombatDefenderAHero, [], false },
        { "no fight", BasicConditionsType.IsCurrentCombatDefenderASidekick, [], true },
        { "fight", BasicConditionsType.IsCurrentCombatDefenderAHero, [], true },
        { "sidekick attacked", BasicConditionsType.IsCurrentCombatDefenderAHero, [], false },
        { "sidekick attacked", BasicConditionsType.IsCurrentCombatDefenderASidekick, [], true },
        { "sidekick fallen", BasicConditionsType.IsCurrentCombatDefenderASidekick, [], false },

        { "fight", BasicConditionsType.CurrentCombatFightersAreInMeleeRange, [], false },
        { "side by side", BasicConditionsType.CurrentCombatFightersAreInMeleeRange, [], true },
        { "closed door between", BasicConditionsType.CurrentCombatFightersAreInMeleeRange, [], false },
        { "no fight", BasicConditionsType.CurrentCombatFightersAreInMeleeRange, [], false },

        { "fight", BasicConditionsType.IsFighterStartPositionDifferentThanCurrentOne, [], false },
        { "side by side", BasicConditionsType.IsFighterStartPositionDifferentThanCurrentOne, [], true },
        { "fallen and gone", BasicConditionsType.IsFighterStartPositionDifferentThanCurrentOne, [], false },

        { "health 3", BasicConditionsType.HasFighterHealthInRange, [1, 3], true },
        { "health 3", BasicConditionsType.HasFighterHealthInRange, [3, 9], true },
        { "health 3", BasicConditionsType.HasFighterHealthInRange, [1, 2], false },
        { "health 3", BasicConditionsType.IsFighterAlive, [], true },
        { "defeated", BasicConditionsType.IsFighterAlive, [], false },
        { "no fight", BasicConditionsType.IsFighterAlive, [], false },

        { "rage 2", BasicConditionsType.HasRage, [2], true },
        { "rage 2", BasicConditionsType.HasRage, [3], false },
        { "rage 2 off the board", BasicConditionsType.HasRage, [1], false },

        { "fight", BasicConditionsType.HasAttackCardValuePredictionSucceded, [], false },
        { "wrong guess", BasicConditionsType.HasAttackCardValuePredictionSucceded, [], false },
        { "right guess", BasicConditionsType.HasAttackCardValuePredictionSucceded, [], true },

        { "Jekyll attacks", BasicConditionsType.JekyllDefenderOrHydeAttacker, [], false },
        { "Hyde attacks", BasicConditionsType.JekyllDefenderOrHydeAttacker, [], true },
        { "Jekyll defends", BasicConditionsType.JekyllDefenderOrHydeAttacker, [], true },
        { "Hyde defends", BasicConditionsType.JekyllDefenderOrHydeAttacker, [], false },

        { "sidekick beside the hero", BasicConditionsType.AreHeroAndSidekickInMeleeRange, [], true },
        { "sidekick afar", BasicConditionsType.AreHeroAndSidekickInMeleeRange, [], false },

        { "on a fog token", BasicConditionsType.InvisibleManIsOnTheFog, [], true },
        { "on a fog token", BasicConditionsType.InvisibleManIsNotOnTheFog, [], false },
        { "on a fog token", BasicConditionsType.InvisibleManStartedTurnOnTheFog, [], false },
        { "started on a fog token", BasicConditionsType.InvisibleManIsOnTheFog, [], false },
        { "started on a fog token", BasicConditionsType.InvisibleManIsNotOnTheFog, [], true },
        { "started on a fog token", BasicConditionsType.InvisibleManStartedTurnOnTheFog, [], true },
        { "fight", BasicConditionsType.InvisibleManIsNotOnTheFog, [], true },

        { "empty basket", BasicConditionsType.CurrentLittleRedBasketEquals, [2], true },
        { "knife in the basket", BasicConditionsType.CurrentLittleRedBasketEquals, [2], true },
        { "knife in the basket", BasicConditionsType.CurrentLittleRedBasketEquals, [3], false },
        { "knife in the basket", BasicConditionsType.CurrentLittleRedBasketDoesNotEqual, [3], true },
        { "knife in the basket", BasicConditionsType.CurrentLittleRedBasketEquals, [4], false },
        { "wild basket", BasicConditionsType.CurrentLittleRedBasketEquals, [2], true },
        { "wild basket", BasicConditionsType.CurrentLittleRedBasketDoesNotEqual, [2], false },
    };

    /// <summary>
    /// Each row must yield exactly one component, since Assert.Single fails on none or on two. The
    /// rows also fix the answers at the edges: with no fight or an undecided one, "won" is false
    /// and "lost" is true, and a health range includes both ends, so health 3 fits [1, 3] and [3,
    /// 9] but not [1, 2].
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void A_printed_condition_holds_when_it_should(string situation, BasicConditionsType type, int[] modifiers, bool holds)
    {
        // The action is only a carrier here: AddBasicCondition returns nothing that is used, and
        // leaves its result in the action's Components.
        var action = new EndActionEAD(0);
        CardEffectConditions.AddBasicCondition(action, playerId: 0, [new(type, modifiers)]);

        var condition = Assert.IsAssignableFrom<ConditionComponent_core>(Assert.Single(action.Components));
        Assert.Equal(holds, condition.IsConditionFulfilled(Situation(situation)));
    }

    /// <summary>
    /// Five conditions go in and two components come out. NoType adds nothing, and neither does a
    /// condition that needs a number but gets an empty or null modifier list, as HasRage and
    /// CurrentLittleRedBasketEquals do here; they are dropped without an exception. The comparison
    /// is by exact type and in order, so the winner check must come before the tag.
    /// </summary>
    [Fact]
    public void Conditions_come_in_their_order_and_the_protection_is_a_mark()
    {
        var action = new EndActionEAD(0);

        CardEffectConditions.AddBasicCondition(action, 0,
        [
            new(BasicConditionsType.IfYouWonTheCombat, []), new(BasicConditionsType.NoType, []), new(BasicConditionsType.HasRage, []),
            new(BasicConditionsType.CurrentLittleRedBasketEquals, null), new(BasicConditionsType.CantBeCanceled, []),
        ]);

        Assert.Equal([typeof(IsWinnerOfCurrentFight), typeof(CantBeCancelledTag)],
            action.Components.Select(component => component.GetType()));
    }

    [Fact]
    public void A_pile_is_compared_with_what_it_held()
    {
        var game = TestGames.Start(PlayerCharacterType.AlicePlayer, PlayerCharacterType.MedusaPlayer);
        // The count is taken before the pile is touched, and both conditions get it as their fixed
        // reference. The draw pile must start with cards in it, or emptying it below would change
        // nothing and the second assertion would fail.
        var count = game.Players[1].Deck.CardsOnDrawPile.Count;
        var changed = new AreCardsCountChangedCondition(1, CardHolderType.DrawPile, count);
        var notChanged = new AreCardsCountNotChangedCondition(1, CardHolderType.DrawPile, count);

        Assert.Equal((false, true), (changed.IsConditionFulfilled(game), notChanged.IsConditionFulfilled(game)));
        game.Players[1].SetStack(CardHolderType.DrawPile, []);
        Assert.Equal((true, false), (changed.IsConditionFulfilled(game), notChanged.IsConditionFulfilled(game)));
    }

    /// <summary>
    /// The card's type is worked out from the game at the moment of asking, not read as a fixed
    /// value: the same card 8 of player 0 is Attack with wolfsbane on the discard pile, and Attack
    /// and Defense together with the knife there.
    /// </summary>
    [Theory]
    [InlineData("wolfsbane in the basket", CardType.Attack)]
    [InlineData("knife in the basket", CardType.Attack | CardType.Defense)]
    public void Big_ears_defend_only_while_the_basket_shows_a_knife(string situation, CardType type)
    {
        const int whatBigEarsYouHave = 8;
        var game = Situation(situation);
        Assert.Equal(type, game.CardManager.GetCardWithIdOrNULL(new CardID(0, whatBigEarsYouHave, 0))!.GetCardType(game));
    }

    /// <summary>
    /// Builds the game for a situation name. Names that share a case differ in one detail, which
    /// the body picks by looking at the name again; an unknown name throws, so a typing error in
    /// the test data fails loudly instead of testing a default game.
    /// </summary>
    private static GameModel Situation(string name)
    {
        switch (name)
        {
            case "no fight":
                return NewGame(PlayerCharacterType.AlicePlayer);
            case "fight":
                return Fight(PlayerCharacterType.AlicePlayer);
            case "fight won":
                // The winner is a player's number, so 0 makes player 0 the winner. Without this
                // line the fight counts as not won.
                return Fight(PlayerCharacterType.AlicePlayer, game => game.CurrentFightInfo!.WinnerID = 0);
            case "sidekick attacked":
                return Fight(PlayerCharacterType.AlicePlayer,
                    game => game.CurrentFightInfo!.Defender = new PlayerFightInfo(game.Players[1].SideKicks[0].fighterID, CardID.Invalid));
            // The defender is a sidekick as in the case above, but with no health left, and the
            // rows expect that it no longer counts as a defending sidekick.
            case "sidekick fallen":
                return Fight(PlayerCharacterType.AlicePlayer, game =>
                {
                    game.Players[1].SideKicks[0].HitPointsLeft = 0;
                    game.CurrentFightInfo!.Defender = new PlayerFightInfo(game.Players[1].SideKicks[0].fighterID, CardID.Invalid);
                });
            // Moves the hero from 0 to 4, next to Medusa on 5. This serves two conditions: the
            // fighters are now in melee range, and the hero's space differs from the one recorded
            // at the beginning of the turn.
            case "side by side":
                return Fight(PlayerCharacterType.AlicePlayer, game => Put(game, game.Players[0].Heroes[0], 4));
            // An empty list of spaces takes the hero off the board. Its recorded start is still
            // space 0, yet the row expects false: leaving the board does not count as having
            // another position.
            case "fallen and gone":
                return Fight(PlayerCharacterType.AlicePlayer, game => game.PlaceFighter(game.Players[0].Heroes[0], []));
            case "closed door between":
                return Fight(PlayerCharacterType.AlicePlayer, game =>
                {
                    Put(game, game.Players[0].Heroes[0], 3);
                    Put(game, game.Players[1].Heroes[0], 4);
                    // For the door to matter, the first line with a door must be the one joining 3
                    // and 4. Keep this in mind when the test board changes.
                    game.Board.SetDoorState(game.Board.Lines.First(line => line.DoorExists), DoorState.Closed);
                });
            case "health 3":
                return Fight(PlayerCharacterType.AlicePlayer, game => game.Players[0].Heroes[0].HitPointsLeft = 3);
            case "defeated":
                return Fight(PlayerCharacterType.AlicePlayer, game => game.Players[0].Heroes[0].HitPointsLeft = 0);
            // Both names give rage 2, which meets a demand of 2 but not of 3. Off the board even a
            // demand of 1 fails, so the fighter's presence is part of the condition.
            case "rage 2" or "rage 2 off the board":
                return Fight(PlayerCharacterType.BeowulfPlayer, game =>
                {
                    var beowulf = game.Players[0].Heroes[0];
                    beowulf.GetFirstComponentOfType<RageComponent>()!.Rage = 2;
                    if (name != "rage 2")
                        game.PlaceFighter(beowulf, []);
                });
            // The guess is right when the component's two numbers agree: 3 and 3 against 3 and 4.
            // It hangs on the defender's side of the fight, so it has to be added after Fight has
            // created that side.
            case "wrong guess" or "right guess":
                return Fight(PlayerCharacterType.AlicePlayer, game =>
                    game.CurrentFightInfo!.Defender!.AddComponent(
                        new AttackCardPrintedValuePredictionComponent(3, name == "right guess" ? 3 : 4)));
            case "Jekyll attacks" or "Hyde attacks":
                return Fight(PlayerCharacterType.JekyllHydePlayer, game => SetPersonality(game, name));
            // Fight always makes player 0 the attacker, so the two sides are swapped to let that
            // hero defend. The tuple reads both sides before writing either, so no temporary is
            // needed.
            case "Jekyll defends" or "Hyde defends":
                return Fight(PlayerCharacterType.JekyllHydePlayer, game =>
                {
                    SetPersonality(game, name);
                    var fight = game.CurrentFightInfo!;
                    (fight.Attacker, fight.Defender) = (fight.Defender, fight.Attacker);
                });
            // With the hero on 0, space 6 is within melee range and space 7 is not.
            case "sidekick beside the hero" or "sidekick afar":
                return Fight(PlayerCharacterType.AlicePlayer, game =>
                {
                    Put(game, game.Players[0].Heroes[0], 0);
                    Put(game, game.Players[0].SideKicks[0], name == "sidekick afar" ? 7 : 6);
                });
            // The hero stands on 1 and began the turn on 0. The token goes either to 1 through
            // MoveFog or to 0 through MoveStartingFog, so just one of "is on the fog" and "started
            // on the fog" holds in each situation.
            case "on a fog token" or "started on a fog token":
                return Fight(PlayerCharacterType.InvisibleManPlayer, game =>
                {
                    var hero = game.Players[0].Heroes[0];
                    Put(game, hero, 1);
                    hero.PositionAtTheBeginningOfTurn = [0];
                    var fog = game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!;
                    if (name == "on a fog token")
                        fog.MoveFog(2, 1);
                    else
                        fog.MoveStartingFog(2, 0);
                });
            case "empty basket" or "wolfsbane in the basket" or "knife in the basket" or "wild basket":
                var basket = NewGame(PlayerCharacterType.LittleRedPlayer);
                // The basket is read from the discard pile, which gets a single card here. "empty
                // basket" also falls into the last arm and gets 3, but the check below keeps that
                // number from being used.
                var last = name switch { "knife in the basket" => 0, "wolfsbane in the basket" => 2, _ => 3 };
                if (name != "empty basket")
                    basket.Players[0].SetStack(CardHolderType.DiscardPile, [new CardID(0, last, 0)]);
                return basket;
            default:
                throw new ArgumentException(name);
        }
    }

    /// <summary>The hero of player 0 attacks Medusa from afar; neither has moved.</summary>
    private static GameModel Fight(PlayerCharacterType hero, Action<GameModel>? change = null)
    {
        var game = NewGame(hero);
        // The start positions must be recorded before the change runs. Recorded afterwards, "side
        // by side" would compare 4 with 4 and the hero would seem not to have moved.
        foreach (var player in game.Players)
            player.Heroes[0].PositionAtTheBeginningOfTurn = player.Heroes[0].PlacesOnBoard;
        // Neither side has a played card and no winner is set; a situation that needs more adds it
        // in its change, which runs last and so can rely on both sides being there.
        game.CurrentFightInfo = new FightData(0)
        {
            Attacker = new PlayerFightInfo(game.Players[0].Heroes[0].fighterID, CardID.Invalid),
            Defender = new PlayerFightInfo(game.Players[1].Heroes[0].fighterID, CardID.Invalid),
        };
        change?.Invoke(game);
        return game;
    }

    /// <summary>
    /// Player 1 is Medusa in every situation. Spaces 0 and 5 are out of melee range of each other,
    /// which the plain "fight" row relies on.
    /// </summary>
    private static GameModel NewGame(PlayerCharacterType hero)
    {
        var game = TestGames.Start(7, [hero, PlayerCharacterType.MedusaPlayer], new StandardDeckLoader(ContentFolder.Find()));
        Put(game, game.Players[0].Heroes[0], 0);
        Put(game, game.Players[1].Heroes[0], 5);
        return game;
    }

    private static void Put(GameModel game, Fighter fighter, int field) => game.PlaceFighter(fighter, [field]);

    /// <summary>
    /// Only the beginning of the situation's name decides: "Hyde attacks" gives Hyde, and any name
    /// that does not start with "Hyde" gives Jekyll. The hero must be the Jekyll and Hyde player,
    /// as others would lack the component.
    /// </summary>
    private static void SetPersonality(GameModel game, string name) =>
        game.Players[0].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality =
            name.StartsWith("Hyde") ? JekyllAndHydePersonality.Hyde : JekyllAndHydePersonality.Jekyll;
}
