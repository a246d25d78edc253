/*
 * Covers a fight from being offered to being handed over: who can be attacked, what a card is
 * worth, how effects are cancelled or taken back, and when a confirmation is asked for. Except for
 * the first test, the fights are not played from the start. The tests fill CurrentFightInfo with
 * an attacker and, where needed, a defender, queue the actions they care about, perform one or
 * more and then look at the timeline, the hands or the computed value.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests.Fight;

public sealed class FightTests
{
    /// <summary>Spaces 3 and 5 lie in one zone. Nothing but the two doors leads from one to the other.</summary>
    [Theory]
    [InlineData(MedusaPlayer, 5, DoorState.Open, true)]
    [InlineData(MedusaPlayer, 5, DoorState.Closed, false)]
    [InlineData(MedusaPlayer, 4, DoorState.Closed, false)]
    [InlineData(MedusaPlayer, 0, DoorState.Open, false)]
    [InlineData(AlicePlayer, 5, DoorState.Open, false)]
    [InlineData(AlicePlayer, 4, DoorState.Open, true)]
    [InlineData(AlicePlayer, 4, DoorState.Closed, false)]
    public void Attack_is_offered_only_where_somebody_can_be_attacked(PlayerCharacterType hero, int enemyAt, DoorState doors,
        bool isOffered)
    {
        var position = new Position(hero, heroAt: 3, enemyAt, new StandardDeckLoader(ContentFolder.Find()));
        position.Game.Board.SetDoorState(position.Game.Board.Lines.First(line => line.DoorExists), doors);
        // The hand gets card numbers 0 to 9, so a missing offer comes from the board and not from
        // a lack of attack cards.
        position.Give(0, CardHolderType.Hand, [.. Enumerable.Range(0, 10)]).Expect(new StartActionEAD(0), new EndActionEAD(0));
        Assert.Equal(isOffered, position.Game.generateExpectedActionsListForFirstAction().ListHasAnyEADOfType<StartFightWithCardEAD>());
        // The list of defenders must agree with the offer, or a player could start a fight with
        // nobody to choose.
        Assert.Equal(isOffered, position.Game.GetDefendersInRange(position.Hero.fighterID).Count > 0);
    }

    /// <summary>Card value, then a changer each: "+2" boosts, "=3" sets, "x" in front cancels it.</summary>
    [Theory]
    [InlineData("", 5)]
    [InlineData("+2", 7)]
    [InlineData("=0 +2", 2)]
    [InlineData("=4 +1 =3", 4)]
    [InlineData("x+2 +1 x=0", 6)]
    public void Last_set_value_holds_and_boosts_add_up(string changers, int value)
    {
        var position = new Position(AlicePlayer, heroAt: 3, enemyAt: 4);
        var side = new PlayerFightInfo(position.Hero.fighterID, new CardID(0, 0, 0))
        {
            CombatValueChangers = [.. changers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Read)],
        };
        Assert.Equal(value, position.Game.CalculateBattlePoints(side).TotalValue);
        // Without a card the side is worth 0, whatever changers are still listed.
        side.SelectedCardID = CardID.Invalid;
        Assert.Equal(0, position.Game.CalculateBattlePoints(side).TotalValue);

        static CombatValueChanger Read(string text)
        {
            // Reads the last character alone, so amounts are limited to one digit.
            var amount = text[^1] - '0';
            var changer = text.Contains('=')
                ? CombatValueChanger.CraeteSetValue(amount, CombatValueChangerSourceType.CardEffect)
                : CombatValueChanger.CreateBoost(amount, CombatValueChangerSourceType.Boost);
            return changer with { IsCancelled = text[0] == 'x' };
        }
    }

    [Fact]
    public void Cancelling_spares_what_cant_be_cancelled_and_is_taken_back_exactly()
    {
        var position = new Position(KingArthurPlayer, heroAt: 2, enemyAt: 3);
        var game = position.Game;
        game.CurrentFightInfo = new FightData(0);
        game.SetAttackerForFight(0, position.Hero.fighterID, new CardID(0, 0, 0));
        game.SetDefenderForFight(1, position.Enemy.fighterID);
        // Two kinds of changer: a boost, which is to survive, and the king's ability, which comes
        // from another card and is to be cancelled.
        game.CurrentFightInfo.Attacker!.CombatValueChangers =
        [
            CombatValueChanger.CreateBoost(1, CombatValueChangerSourceType.Boost),
            CombatValueChanger.CreateBoost(3, CombatValueChangerSourceType.KingsArthurAbility, new CardID(0, 1, 0)),
        ];
        // Around the canceller stand an ordinary effect of player 0, one that can't be cancelled,
        // one already cancelled, one of player 1, and two confirmations that are no card effects.
        game.Timeline.AddListOfEAD(
        [
            new CancelAllOponentFightEffectsEAD(new Target(Target.TargetType.BattleOpponent, -1), effectTargetPlayerID: 1),
            new ConfirmEndTurnEAD(1), Effect(0), Effect(0, new CantBeCancelledTag()), Effect(0, new CancelledTag_Core()), Effect(1),
            new ConfirmEndTurnEAD(0),
        ]);
        // Taken after the whole setup, so the undo is compared with the state just before the
        // cancelling.
        var before = StateText.Of(game);

        Assert.Equal(ActionStatus_core.Ok, game.PerformAction(new CancelAllOponentFightEffectsPAD(), PerformType_Core.Manually));
        // The canceller itself is gone, leaving six. Marked are player 0's ordinary effect and the
        // one that was cancelled before; the protected effect, player 1's effect and both
        // confirmations stay as they were.
        Assert.Equal([false, true, false, true, false, false],
            game.Timeline.ExpectedActions.Select(element => element.EAD.HasComponentOfType<CancelledTag_Core>()));
        // 5 for the card and 1 for the boost; the 3 of the king's ability no longer counts.
        Assert.Equal(6, game.CalculateBattlePoints(game.CurrentFightInfo!.Attacker).TotalValue);
        Assert.True(game.CurrentFightInfo.Attacker!.CardsEffectsCancelled);

        Assert.Equal(ActionStatus_core.Ok, game.FullUndo());
        // The effect that was cancelled beforehand must keep its mark, so the undo may take back
        // just the marks that this action set.
        Assert.Equal(before, StateText.Of(game));

        // The tag is what makes a plain draw count as a card effect; the optional mark is added on
        // top.
        static ExpectedActionData_core Effect(int player, Component_core? mark = null)
        {
            var effect = new DrawCardEAD(player);
            effect.AddComponent(new CardEffectTag());
            if (mark is not null)
                effect.AddComponent(mark);
            return effect;
        }
    }

    /// <summary>The card would discard the top card of its owner's deck.</summary>
    [Fact]
    public void Attack_card_that_is_taken_back_does_nothing_more()
    {
        const int maxnomeFoe = 8;
        // The card starts in the pile for played cards, where it can be taken back from, and the
        // real deck is loaded because its printed effect is needed.
        var position = new Position(AlicePlayer, heroAt: 2, enemyAt: 3, new StandardDeckLoader(ContentFolder.Find()))
            .Give(0, CardHolderType.ReviledPile, maxnomeFoe);
        var (game, card) = (position.Game, new CardID(0, maxnomeFoe, 0));
        game.CurrentFightInfo = new FightData(0);
        game.SetAttackerForFight(0, position.Hero.fighterID, card);
        game.SetDefenderForFight(1, position.Enemy.fighterID);
        // Order matters: the return has to be played before the card's own effect, which is added
        // behind it.
        var effects = new List<ExpectedActionData_core> { new ReturnOpponentSelectedAttackCardEAD(1) };
        GameModel.AddEffectToList(effects, game.CardManager.GetCardWithIdOrNULL(card), effectsCancelled: false, TimingType.FightDurning);
        // Guards the setup: if the card had no effect at this timing, the empty discard pile below
        // would prove nothing.
        Assert.Equal(2, effects.Count);

        position.Expect([.. effects]);
        // Back in hand, and its effect went with it: nothing was discarded from the deck.
        Assert.Equal([card], game.Players[0].cardInHand);
        Assert.Empty(game.Players[0].Deck.CardsOnDiscard);
    }

    /// <summary>Online, a player closes what he could still take back before the other side acts.</summary>
    [Theory]
    [InlineData(GameNetworkMode.Local, 0)]
    [InlineData(GameNetworkMode.Online, 1)]
    public void Hand_over_is_confirmed_online(GameNetworkMode mode, int confirmations)
    {
        var game = TestGames.Create(seed: 1, [RobinHoodPlayer, AlicePlayer], mode: mode);
        game.PlaceFighter(game.Players[0].Heroes[0], [2]);
        game.PlaceFighter(game.Players[1].Heroes[0], [3]);
        game.CurrentFightInfo = new FightData(0);
        game.SetAttackerForFight(0, new FighterID(0, 0), CardID.Invalid);
        game.SetDefenderForFight(1, new FighterID(1, 0));
        // The confirmation for player 1 stands behind the resolving, so there is a change of
        // player for the game to notice.
        game.Timeline.AddListOfEAD([new ResolveFightEAD(LogicConsts_core.ControllerActionPlayerID), new ConfirmEndTurnEAD(1)]);

        game.PerformAction(new ResolveFightPAD(LogicConsts_core.ControllerActionPlayerID), PerformType_Core.Manually);
        // Robin Hood's move after the attack is his, and what follows is Alice's.
        Assert.Equal(confirmations, game.Timeline.GetExpectedTimelineElementOfExpectedType<ConfirmPassActionToOtherPlayerEAD>(0).Count);
    }
}
