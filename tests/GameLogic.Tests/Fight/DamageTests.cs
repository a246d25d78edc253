/*
 * Checks who is hurt, healed, defeated or brought back, and what the game asks of its players
 * afterwards. The smaller tests set up a board with Start, queue an expected action and read the
 * timeline or the fighters. Tell turns the resulting actions into short text so that many targets
 * fit in one table. Two tests use four seats and let random players run the game until a certain
 * action is expected, because they are about turns and choices that follow a defeat.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;
using TargetType = Orvane.Logic.Target.TargetType;

namespace GameLogic.Tests.Fight;

public sealed class DamageTests
{
    /// <summary>
    /// Medusa stands on 2, her sidekicks on 8 and 1; the enemy's hero on 3 and his sidekick on 9. "0:1" is Medusa's first sidekick.
    /// The last one that is hurt stands first.
    /// </summary>
    [Theory]
    [InlineData(TargetType.Concrete, true, "hurts 1:0")]
    [InlineData(TargetType.BattleOpponent, true, "hurts 1:0")]
    [InlineData(TargetType.BattleOpponent, false, "")]
    [InlineData(TargetType.AdjacentToOwnerFighter, true, "asks 0:2 1:0 0:1")]
    [InlineData(TargetType.AdjacentToOwnerFighter, false, "")]
    [InlineData(TargetType.AllOpposingInHeroesZone, false, "hurts 1:1 1:0")]
    [InlineData(TargetType.AdjacentToOwnerFighterOpponents, true, "hurts 1:0")]
    [InlineData(TargetType.AdjacentToOwnerSidekick, false, "asks 0:0 1:1")]
    [InlineData(TargetType.AllAdjacentToOwnerSidekick, false, "hurts 1:1 0:0")]
    [InlineData(TargetType.AdjacentToOwnerHero, false, "asks 0:2 1:0 0:1")]
    [InlineData(TargetType.AllOpposingAdjacentToOwnerHero, false, "hurts 1:0")]
    [InlineData(TargetType.AllOpposingOnFog, false, "")]
    [InlineData(TargetType.AnyOneOpposing, false, "asks 1:0 1:1")]
    [InlineData(TargetType.SchemeOpponent, false, "")]
    [InlineData(TargetType.NoOne, false, "asks ")]
    public void Effects_reach_whom_they_name(TargetType target, bool inFight, string reached)
    {
        var game = Start().Game;
        // Battle targets are worked out from the current fight, so attacker and defender have to
        // be set before the trigger is performed.
        if (inFight)
        {
            game.CurrentFightInfo = new FightData(0);
            game.SetAttackerForFight(0, new FighterID(0, 0), new CardID(0, 0, 0));
            game.SetDefenderForFight(1, new FighterID(1, 0));
        }

        // Counted before the trigger is added, so that what was already waiting can be cut off the
        // end later.
        var waiting = game.Timeline.ExpectedActions.Count;
        game.Timeline.AddEAD(new DealDamageTriggerEAD(new Damage(2), new Target(target, Value: 1), effectTargetPlayerID: 0));
        // The action was put straight on the timeline, so the cached list of expected actions has
        // to be dropped before performing it.
        game.invalidateCachedExpectedActionList();
        Assert.Equal(ActionStatus_core.Ok, game.PerformAction(new DealDamageTriggerPAD(), PerformType_Core.Automatically));
        // The trigger's results go in front of what was waiting, so skipping that many from the
        // end leaves just the new ones.
        Assert.Equal(reached, Tell(game.Timeline.ExpectedActions.SkipLast(waiting).Select(element => element.EAD)));
    }

    /// <summary>
    /// Ally leaves out the fighter that the zone is taken from, while Anyone includes it as 0:0.
    /// Invalid offers no choice at all.
    /// </summary>
    [Theory]
    [InlineData(FighterAffiliation.Ally, "asks 0:2 0:1")]
    [InlineData(FighterAffiliation.Enemy, "asks 1:0 1:1")]
    [InlineData(FighterAffiliation.Anyone, "asks 0:2 0:0 1:0 0:1 1:1")]
    [InlineData(FighterAffiliation.Invalid, "")]
    public void Fighters_of_a_zone_are_offered(FighterAffiliation affiliation, string offered)
    {
        var position = Start().Expect(
            new SelectFighterToDealDamageInFighterZoneTriggerEAD(new FighterID(0, 0), dealDamage: 1, ownerId: 0, affiliation));
        Assert.Equal(offered, Tell([position.Game.GetFirstExpected()!]));
    }

    [Fact]
    public void Fallen_fighter_comes_back_whole_when_its_defeat_is_taken_back()
    {
        var position = Start();
        // Set directly and not by an action, so undoing everything must come back to 2, not to
        // full health.
        position.Enemy.HitPointsLeft = 2;
        // 5 damage against 2 health is more than enough to defeat the hero, which takes him off
        // the board and makes the end of the game the next expected action.
        position.Expect(new DealDamageEAD(5, position.Enemy.fighterID, default, effectTargetPlayerID: 0));
        Assert.False(position.Enemy.IsOnBoard);
        Assert.IsType<EndGameEAD>(position.Game.GetFirstExpected());

        // Runs until no done action is left, because the defeat is made of more steps than the
        // damage alone.
        position.Game.UndoWhileFuncTrue(() => position.Game.Timeline.DoneActions.Count > 0);
        Assert.Equal(2, position.Enemy.HitPointsLeft);
        Assert.Equal([3], position.Enemy.PlacesOnBoard);
        // The place is held twice, by the fighter and by the board's field, and the undo has to
        // restore both.
        Assert.Equal(position.Enemy.fighterID, position.Game.Board.Fields[3].fighterId);
    }

    /// <summary>
    /// The cap is 10: 3 + 4 gives 7, 8 + 4 stops at 10, and a fighter already at 10 stays there.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 7)]
    [InlineData(8, 4, 10)]
    [InlineData(10, 4, 10)]
    public void Nobody_recovers_more_than_he_lost(int health, int recovered, int healthAfterwards)
    {
        var position = Start();
        position.Hero.HitPointsLeft = health;
        position.Expect(new RecoverHealthTriggerEAD(0, recovered, HealthRecoveryTarget.YourFirstAliveHero));
        Assert.Equal(healthAfterwards, position.Hero.HitPointsLeft);
    }

    [Fact]
    public void Whoever_fell_in_the_fight_does_not_recover()
    {
        var position = Start();
        // The combat fighter is taken from the current fight, so one has to exist even though
        // nothing is fought here.
        position.Game.CurrentFightInfo = new FightData(0);
        position.Game.SetAttackerForFight(0, position.Hero.fighterID, new CardID(0, 0, 0));
        position.Hero.HitPointsLeft = 0;
        position.Expect(new RecoverHealthTriggerEAD(0, 2, HealthRecoveryTarget.YourCombatFighter));
        // Without the check for a fallen fighter this would be 0 + 2 = 2.
        Assert.Equal(0, position.Hero.HitPointsLeft);
    }

    /// <summary>Jekyll and Hyde have no sidekick, and their partner plays on.</summary>
    [Fact]
    public void Player_who_falls_in_his_own_turn_is_told_once_and_acts_no_more()
    {
        var game = TestGames.Create(seed: 1, [JekyllHydePlayer, AlicePlayer, SinbadPlayer, MedusaPlayer],
            new StandardDeckLoader(ContentFolder.Find()));
        game.TurnOwnerPlayerId = 0;
        // The damage comes first, so the two actions and the end of the turn are still queued when
        // player 0 falls, and the game has to get past them without him acting.
        game.Timeline.AddListOfEAD(
        [
            new DealDamageEAD(99, new FighterID(0, 0), default, effectTargetPlayerID: 1),
            new StartActionEAD(0), new EndActionEAD(0), new StartActionEAD(0), new EndActionEAD(0), new EndYourTurnEAD(0),
            new ConfirmEndTurnEAD(0),
        ]);
        var run = new GameRun(game, [.. game.Players.Select(player => new RandomPlayer(player.Id))]);
        // Stops at the next start of a turn, so the recorded answers cover the rest of player 0's
        // turn and nothing later.
        while (game.GetFirstExpected() is not StartYourTurnEAD)
            run.Step();

        Assert.Equal(1, game.TurnOwnerPlayerId);
        // Exactly one question about leaving or watching, although several of his actions were
        // still waiting.
        Assert.Single(run.Answers, answer => answer.Action is ConfirmSurrenderOrSpectatePAD);
        Assert.DoesNotContain(run.Answers, answer => answer.Action is StartManeuverPAD);
    }

    /// <summary>Alice has fallen, and so has her only sidekick; Medusa has fallen before her Harpies.</summary>
    [Fact]
    public void Only_who_still_has_a_fighter_is_asked_or_chosen()
    {
        var game = TestGames.Create(seed: 1, [RobinHoodPlayer, AlicePlayer, InvisibleManPlayer, MedusaPlayer]);
        // Player 1 loses every fighter and is out; player 3 loses the hero but keeps sidekicks and
        // stays in.
        foreach (var fallen in game.Players[1].GetAllFighters().Append(game.Players[3].Heroes[0]))
        {
            fallen.HitPointsLeft = 0;
            // An empty list of places takes the fighter off the board; zero health alone would
            // leave it standing there.
            game.PlaceFighter(fallen, []);
        }

        // Player 2's opponents are 1 and 3, and with 1 out the choice falls on 3.
        Assert.Equal(3, game.GetSchemeOpponent(2));
        game.Timeline.AddEAD(new StealFromTheRichCardEAD(0));
        var run = new GameRun(game, [.. game.Players.Select(player => new RandomPlayer(player.Id))]);
        while (game.GetFirstExpected() is not SelectOpponentForStealFromTheRichCardEAD)
            run.Step();
        // The same rule for a question to player 0: the player who is out is not offered.
        Assert.Equal([3], ((SelectOpponentForStealFromTheRichCardEAD)game.GetFirstExpected()!).Opponents);

        // What is left to decide for the player who is out is decided for him.
        game.Timeline.AddEAD(
            new SelectCardToDiscardEAD([new CardID(1, 0, 0), new CardID(1, 1, 0)], 1, CardHolderType.DrawPile, 1, maySkip: false));
        game.invalidateCachedExpectedActionList();
        run.Step();
        // Two cards were offered and one was to be discarded, so one on the pile shows that the
        // decision was really carried out.
        Assert.Single(game.Players[1].Deck.CardsOnDiscard);
        Assert.Equal(PerformType_Core.Automatically, run.Answers[^1].How);
    }

    [Fact]
    public void Fallen_sidekick_returns_to_the_zone_of_its_hero()
    {
        var position = Start();
        // This is fighter 0:2, which Start put on 1, so space 1 is free again once it is taken off
        // the board.
        var fallen = position.Game.Players[0].SideKicks[1];
        fallen.HitPointsLeft = 0;
        position.Game.PlaceFighter(fallen, []);
        position.Expect(new RespawnSidekickTriggerEAD(0));
        // The spaces 2, 3, 8 and 9 are missing because fighters stand on them.
        Assert.Equal([0, 1, 4, 5, 6, 7, 10, 11], position.Asked<RespawnSidekickEAD>().Places);
        // Changing who controls the player must not use up the waiting question: the sidekick can
        // still be placed afterwards.
        position.Answer(new ChangePlayerTypePAD_core(0, PlayerType.AIEasy));
        // There is nothing to confirm until the sidekick has been placed.
        Assert.Equal(ActionStatus_core.ActionNotExpected, position.Game.IsActionLegal(new ConfirmSidekickPlacementPAD(0)));
        // Space 3 holds the enemy's hero, and the refusal has to name that reason.
        Assert.Equal(ActionStatus.FieldIsOccupied, position.Game.IsActionLegal(new RespawnSidekickPAD(3, 0)));

        position.Answer(new RespawnSidekickPAD(7, 0));
        Assert.Equal(fallen.MaxHitPoints, fallen.HitPointsLeft);
        Assert.Equal([7], fallen.PlacesOnBoard);
    }

    /// <summary>
    /// The shared board of most tests here. The spaces are chosen for who touches whom, so moving a
    /// fighter changes the expected texts in the tables above.
    /// </summary>
    private static Position Start()
    {
        var position = new Position(MedusaPlayer, heroAt: 2, enemyAt: 3);
        position.Place(position.Game.Players[0].SideKicks[0], 8).Place(position.Game.Players[0].SideKicks[1], 1);
        return position.Place(position.Game.Players[1].SideKicks[0], 9);
    }

    private static string Tell(IEnumerable<ExpectedActionData_core> expected)
    {
        var fighters = expected.ToList();
        // A lone choice is told as "asks"; otherwise damage actions are gathered in timeline order
        // and other actions are passed over. With neither, the text is empty, which the tables
        // read as nobody reached.
        return fighters switch
        {
            [SelectFighterToDealDamageEAD choice] => $"asks {string.Join(' ', choice.Fighters.Select(NameOf))}",
            _ when fighters.OfType<DealDamageEAD>().ToList() is { Count: > 0 } hurt =>
                $"hurts {string.Join(' ', hurt.Select(damage => NameOf(damage.FighterID)))}",
            _ => "",
        };
    }

    private static string NameOf(FighterID fighter) => $"{fighter.PlayerID}:{fighter.FighterIndex}";
}
