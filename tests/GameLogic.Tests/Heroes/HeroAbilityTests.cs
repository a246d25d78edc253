/*
 * Plays out one small position per hero ability. Position sets player 0's hero and an enemy on
 * numbered fields, Expect queues what the game has to deal with and runs what needs no answer, and
 * Answer replies in the order the game asks. Results are read from the live game: hit points,
 * hands, offered fields or the boosts of a fight side. Where card numbers refer to the standard
 * decks, the test passes a loader for them. One test needs four players and sets up its game
 * without Position.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests.Heroes;

public sealed class HeroAbilityTests
{
    [Fact]
    public void Sinbads_voyages_carry_him_further()
    {
        const int anyVoyage = 9, anotherVoyage = 10, thirdVoyage = 11, noVoyage = 0;
        // The discard pile holds two voyages and one other card that must not count. The third
        // voyage is in the hand and must not count yet either, hence the + 2 below.
        var position = new Position(SinbadPlayer, heroAt: 0, enemyAt: 5, new StandardDeckLoader(ContentFolder.Find()))
            .Give(0, CardHolderType.DiscardPile, anyVoyage, anotherVoyage, noVoyage).Give(0, CardHolderType.Hand, thirdVoyage)
            .Expect(new StartActionEAD(0), new EndActionEAD(0));
        var boost = new CardID(0, thirdVoyage, 0);

        position.Answer(new StartManeuverPAD(0));
        Assert.Equal(position.Hero.PrintedMoveValue + 2, position.Game.CurrentMovementData!.HowManyMovePoints.value);
        position.Answer(new SelectCardToBoostManeuverPAD(boost, 0)).Answer(new ConfirmCardToBoostManeuverPAD(0));
        // Spent as a boost, the third voyage gives its printed value and one more.
        Assert.Equal(position.Game.CardManager.GetCardWithIdOrNULL(boost)!.PrintedBoostValue + 1,
            position.Game.CurrentMovementData.CurrentBoostValue);
    }

    [Theory]
    [InlineData(AliceSize.Big, false, 2)]
    [InlineData(AliceSize.Big, true, 0)]
    [InlineData(AliceSize.Small, false, 0)]
    [InlineData(AliceSize.Small, true, 1)]
    public void Big_Alice_hits_harder_and_small_Alice_defends_better(AliceSize size, bool isAttacked, int boost)
    {
        // Fields 2 and 3 are neighbours, so either side can attack the other.
        var position = new Position(AlicePlayer, heroAt: 2, enemyAt: 3);
        position.Hero.GetFirstComponentOfType<AliceSizeComponent>()!.Size = size;
        position.Fight(attackCard: 0, defenceCard: 5, enemyAttacks: isAttacked);

        var side = position.Game.GetFightSideOf(0)!;
        Assert.Equal(boost, side.CombatValueChangers.Sum(changer => changer.BoostValue));
        // Attack card 0 and defence card 5 cancel out, so only the boost hurts: big Alice leaves
        // 10 - 2 = 8. When she is the one attacked, the enemy keeps 10.
        Assert.Equal(isAttacked ? 10 : 10 - boost, position.Enemy.HitPointsLeft);
    }

    [Fact]
    public void Medusa_hurts_an_enemy_in_her_zone_when_her_turn_starts()
    {
        var position = new Position(MedusaPlayer, heroAt: 0, enemyAt: 2);
        // The sidekick on 4 stands outside Medusa's zone, so only the enemy on 2 may be offered.
        position.Place(position.Game.Players[1].SideKicks[0], 4).Expect(new StartYourTurnEAD(0, UndoStateType_core.CanNotBeUndo));

        position.Answer(new StartYourTurnPAD(0));
        Assert.Equal([position.Enemy.fighterID], position.Asked<SelectFighterToDealDamageEAD>().Fighters);
        position.Answer(new SelectFighterToDealDamagePAD(position.Enemy.fighterID, 0));
        Assert.Equal(9, position.Enemy.HitPointsLeft);
    }

    [Fact]
    public void Attacking_King_Arthur_adds_a_second_card_as_a_boost()
    {
        var position =
            new Position(KingArthurPlayer, heroAt: 2, enemyAt: 3).Give(0, CardHolderType.Hand, 1).Fight(attackCard: 0, defenceCard: 5);

        // The boost is asked for before the defence, so the defence is given by hand once the
        // boost is confirmed.
        position.Answer(new SelectCardAsFightExtraBoostPAD(new CardID(0, 1, 0), 0)).Answer(new ConfirmAttackCardBoostPAD(0)).DefendWith(5)
            .Answer(new FinishFightPAD(0));
        // Cards 0 and 5 cancel out again, so the 5 lost points are the boost of card 1.
        Assert.Equal(5, position.Enemy.HitPointsLeft);
        Assert.Contains(new CardID(0, 1, 0), position.Game.Players[0].Deck.CardsOnDiscard);
    }

    [Theory]
    [InlineData(1, 1, 2)]
    [InlineData(3, 1, 3)]
    [InlineData(1, 10, 1)]
    [InlineData(1, 0, 1)]
    public void Beowulf_rages_when_he_survives_damage(int rage, int damage, int rageAfter)
    {
        // One damage lifts the rage from 1 to 2, but 3 is its top. It stays at 1 when 10 damage
        // kills him and when the damage is 0.
        var position = new Position(BeowulfPlayer, heroAt: 2, enemyAt: 3);
        var component = position.Hero.GetFirstComponentOfType<RageComponent>()!;
        component.Rage = rage;

        // No answer follows, because the damage is dealt while Expect runs.
        position.Expect(
            new DealDamageEAD(damage, position.Hero.fighterID, new DamageSource(DamageSource.DamageSourceType.Game, FighterID.Invalid), 1));
        Assert.Equal(rageAfter, component.Rage);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void A_number_may_follow_the_rage(int rage, int heirloomOptions)
    {
        var game = new Position(BeowulfPlayer, heroAt: 2, enemyAt: 3).Game;
        // The expected heirloom number is half the rage, rounded up: 1 and 2 both give 1, and 3
        // gives 2.
        game.GetRageComponent(0)!.Rage = rage;
        IntValue[] values = [new(IntValue.ValueTypes.RageValue), new(IntValue.ValueTypes.HeirloomCost), new(4), default];

        Assert.Equal([rage, heirloomOptions, 4, -1], values.Select(value => game.GetIntValue(value, 0)));
        // Player 1 has no rage, so the two values that follow it are 0. The fixed 4 and the -1 of
        // a default value don't depend on the player.
        Assert.Equal([0, 0, 4, -1], values.Select(value => game.GetIntValue(value, 1)));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(0, true)]
    public void Bigfoot_draws_when_nobody_is_near(int enemyAt, bool isAlone)
    {
        // Field 3 is beside Bigfoot on 4, while 0 is far off.
        var position = new Position(BigfootPlayer, heroAt: 4, enemyAt).Expect(new EndYourTurnEAD(0));

        // With an enemy near, the turn ends without the question and the hand stays empty.
        Assert.Equal(isAlone, position.Game.GetFirstExpected() is BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD);
        if (isAlone)
            position.Answer(new BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(BigFootAbilityChoiceType.DrawCard, 0));
        Assert.Equal(isAlone ? 1 : 0, position.Game.Players[0].cardInHand.Count);
    }

    [Fact]
    public void A_partner_is_no_enemy_of_Bigfoot()
    {
        var game = TestGames.Create(seed: 1, [BigfootPlayer, AlicePlayer, MedusaPlayer, SinbadPlayer]);
        // The heroes leave the board first, so none is put on a field that another still holds.
        foreach (var player in game.Players)
            game.PlaceFighter(player.Heroes[0], []);
        // Medusa, the third player, stands on 1 beside Bigfoot, the other two on 4 and 5. If she
        // counted as an enemy, the choice would not come.
        foreach (var (player, place) in game.Players.Zip([0, 4, 1, 5]))
            game.PlaceFighter(player.Heroes[0], [place]);
        game.Timeline.AddEAD(new EndYourTurnEAD(0));
        game.PerformAction(new EndYourTurnPAD(0), PerformType_Core.Manually);

        Assert.IsType<BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD>(game.GetFirstExpected());
    }

    [Fact]
    public void Bigfoots_way_is_counted_in_spaces_and_without_the_Jackalopes()
    {
        var position = new Position(BigfootPlayer, heroAt: 0, enemyAt: 5, new StandardDeckLoader(ContentFolder.Find()));
        var jackalope = position.Game.Players[0].SideKicks[0];
        position.Place(jackalope, 6).Expect(new StartActionEAD(0), new EndActionEAD(0)).Answer(new StartManeuverPAD(0));
        // The Jackalope walks first, two spaces from 6 to 8, which must add nothing.
        position.Answer(new SelectFighterToStartMovePAD(jackalope.fighterID, 0)).Answer(new MoveFighterPAD(8, 0));
        position.Answer(new FinishCurrentFighterMovePAD(0));
        // A single answer takes Bigfoot from 0 to 2, so the count must follow the way: 2 spaces,
        // not 1 move.
        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0)).Answer(new MoveFighterPAD(2, 0));

        Assert.Equal(2, position.Game.BattleTrackedStats.BigfootCurentTurnTraveledDistance);
    }

    [Fact]
    public void Robin_Hood_moves_on_after_his_attack()
    {
        var position = new Position(RobinHoodPlayer, heroAt: 2, enemyAt: 3).Fight(attackCard: 0);

        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0));
        // Two steps from 2, with the enemy blocking 3: field 9 is still reached through 8, but 4
        // is too far.
        Assert.Equal([0, 1, 2, 7, 8, 9], position.Asked<MoveFighterEAD>().Fields.Order());
    }

    [Theory]
    [InlineData(3, 9, 1)]
    [InlineData(5, 10, 0)]
    public void Dracula_drinks_from_whoever_is_beside_him(int enemyAt, int health, int cards)
    {
        var position = new Position(DraculaPlayer, heroAt: 2, enemyAt).Expect(new StartYourTurnEAD(0, UndoStateType_core.CanNotBeUndo));

        position.Answer(new StartYourTurnPAD(0));
        // The question can also come with nobody to choose. It then has to be skipped, and no card
        // is drawn.
        if (position.Game.GetFirstExpected() is SelectFighterToDealDamageEAD { Fighters.Count: > 0 })
            position.Answer(new SelectFighterToDealDamagePAD(position.Enemy.fighterID, 0));
        else if (position.Game.GetFirstExpected() is SelectFighterToDealDamageEAD)
            position.Answer(new SkipPAD_Core(0));
        Assert.Equal((health, cards), (position.Enemy.HitPointsLeft, position.Game.Players[0].cardInHand.Count));
    }

    [Theory]
    [InlineData(JekyllAndHydePersonality.Jekyll, 10)]
    [InlineData(JekyllAndHydePersonality.Hyde, 9)]
    public void Maneuvers_hurt_Hyde(JekyllAndHydePersonality personality, int health)
    {
        var position = new Position(JekyllHydePlayer, heroAt: 2, enemyAt: 5)
            .Expect(new StartYourTurnEAD(0, UndoStateType_core.CanNotBeUndo), new StartActionEAD(0), new EndActionEAD(0));

        // The personality is asked for at the start of the turn, so it is settled before the
        // maneuver that costs Hyde one point.
        position.Answer(new StartYourTurnPAD(0)).Answer(new SelectJekyllAndHydePersonalityPAD(0, personality))
            .Answer(new StartManeuverPAD(0));
        Assert.Equal(health, position.Hero.HitPointsLeft);
    }

    [Fact]
    public void The_Invisible_Man_steps_through_the_fog_and_is_hard_to_hit_in_it()
    {
        var position = new Position(InvisibleManPlayer, heroAt: 0, enemyAt: 1);
        var fog = position.Game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!;
        fog.MoveFog(0, 0);
        fog.MoveFog(1, 5);

        position.Expect(new StartActionEAD(0), new EndActionEAD(0)).Answer(new StartManeuverPAD(0));
        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0));
        // The enemy blocks 1, so plain steps reach only 6 and 7. One step leads from the fog on 0
        // to the fog on 5, and the second from there to 4 or 11.
        Assert.Equal([0, 4, 5, 6, 7, 11], position.Asked<MoveFighterEAD>().Fields.Order());

        // A fresh position, because the first one is in the middle of a maneuver.
        var attacked = new Position(InvisibleManPlayer, heroAt: 0, enemyAt: 1);
        attacked.Game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!.MoveFog(0, 0);
        attacked.Fight(attackCard: 0, enemyAttacks: true, defenceCard: 5);
        Assert.Equal(1, attacked.Game.GetFightSideOf(0)!.CombatValueChangers.Sum(changer => changer.BoostValue));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(5, false)]
    public void The_Invisible_Man_begins_his_turn_where_he_returns(int returnsTo, bool comesFromFog)
    {
        const int emergeFromMist = 4;
        var position = new Position(InvisibleManPlayer, heroAt: 3, enemyAt: 1, new StandardDeckLoader(ContentFolder.Find()));
        var (game, hero) = (position.Game, position.Hero);
        game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!.MoveStartingFog(0, 0);
        // Off the board and tagged as invisible, he is asked at the start of his turn where to
        // return.
        game.PlaceFighter(hero, []);
        hero.AddComponent(new InvisibleTag());

        position.Expect(new StartYourTurnEAD(0, UndoStateType_core.CanNotBeUndo)).Answer(new StartYourTurnPAD(0));
        position.Answer(new SelectNewPositionPAD(returnsTo, 0)).Answer(new ConfirmNewPositionPAD(0));
        // Puts the enemy beside him: on 1 when he returns to 0, on 4 when he returns to 5, since 6
        // begins the other row and is no neighbour of 5.
        position.Place(position.Enemy, returnsTo + 1 == 6 ? 4 : 1).Fight(emergeFromMist);
        Assert.Equal(comesFromFog, game.GetFightSideOf(0)!.CombatValueChangers.Sum(changer => changer.BoostValue) > 0);
    }

    [Theory]
    [InlineData(JekyllAndHydePersonality.Jekyll)]
    [InlineData(JekyllAndHydePersonality.Hyde)]
    public void Dracula_bids_nobody_to_attack_with_cards_that_he_could_not_play(JekyllAndHydePersonality personality)
    {
        // Indexes into two different decks: the first is Dracula's card, the other three belong to
        // Jekyll and Hyde.
        const int doMyBidding = 4, shared = 3, ofHyde = 2, ofJekyll = 7;
        var position = new Position(DraculaPlayer, heroAt: 2, enemyAt: 3, new StandardDeckLoader(ContentFolder.Find()), JekyllHydePlayer);
        position.Game.Players[1].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality = personality;
        // Both personal cards are in the hand, so only the personality can rule one out. The
        // shared card is the attack already played and must be offered again.
        position.Give(1, CardHolderType.Hand, ofHyde, ofJekyll).Fight(shared, doMyBidding, enemyAttacks: true);

        var own = personality == JekyllAndHydePersonality.Hyde ? ofHyde : ofJekyll;
        // Both sides are sorted, as the order of the offer is not what is tested.
        Assert.Equal(new[] { own, shared }.Order(),
            position.Asked<SelectNewAttackCardForOpponentEAD>().Cards.Select(card => card.IndexAtDeck).Order());
    }
}
