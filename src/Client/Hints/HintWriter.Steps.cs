/*
 * Turns a step that the game takes by itself into a sentence for the reader, or into null where
 * nothing would change. Tell chooses the words by the type of the step, and the helpers below it
 * read the timeline, the decks and the fight for the numbers and for whether there is an effect at
 * all. After a null, WriteStep may go on to an automatic answer, a word of waiting or a question.
 * The game is only read here, but the end of a fight and damage also write the player of the hint.
 */
using static Orvane.Logic.DamageSource;

namespace Client;

// What the game does by itself. Whoever reads it is "you", and everybody else has a name.
internal sealed partial class HintWriter
{
    /// <returns>None for a step that has no words of its own, or changes nothing.</returns>
    private Sentence? Tell(ExpectedActionData_core step, HintHelper.HintMessage hint)
    {
        var player = OwnerOf(step);
        // Where a pattern or a guard fails, such as taking back zero cards or discarding from an
        // empty stack, the step drops to the default and gives null.
        switch (step)
        {
            case DealDamageEAD damage:
                return TellDamage(damage, hint);
            case RecoverHealthEAD recovery:
                return new Sentence("LKey_Recovers Health", NameOf(recovery.FighterID), recovery.HowMuch);
            case DefeatFighterEAD defeat:
                return new Sentence("LKey_Falls", NameOf(defeat.FighterToRemove));
            case ShowFightSummaryEAD or FinishFightEAD:
                var result = new FightResult(game);
                // The hint belongs to the winner, or to nobody (-1) when FindWinner gives none.
                hint.playerId = result.FindWinner()?.FighterID.PlayerID ?? -1;
                return result.TellBlow();

            case DrawCardEAD:
                return CountDraws(player) is > 0 and var drawn ? Of("LKey_Draws", player, drawn) : null;
            case TakeCardsFomDiscardEAD { Cards.Count: > 0 and var taken }:
                return Of("LKey_Takes Back", player, taken);
            case ReturnBattleCardToHandEAD or ReturnCardFromTopDiscardEAD:
                return Of("LKey_Takes Back", player, 1);
            case DiscardRandomCardEAD discard when game.Players[player].GetStack(discard.From).Count > 0:
                return Of("LKey_Discards Random", player);
            case MarkOpponentHandAsSeenEAD look when game.GetTargetPlayer(look.Target, player) is { } seen:
                return Between("LKey_Looks At Hand", player, seen.Id);

            case CancelAllOponentFightEffectsEAD when FindOpponent(player) is { } opponent:
                return Between("LKey_Cancels Effects", player, opponent);
            case IgnoreOpponentsCardsValueEAD when FindOpponent(player) is { } opponent:
                return Of("LKey_Counts As Nothing", opponent);
            case ActivateDamageShieldToTheEndOfTheBattleEAD:
                return new Sentence("LKey_No Damage");
            case SetCombatValueEAD change:
                return TellNewValue(player, change);
            case IncreaseCurrentCombatValueEAD { HowMuch: var more }:
                return TellGain(player, more);
            // The last card in the discard list is the one that counts. A missing player, an empty
            // pile or an unknown card gives 0, for which TellGain returns null.
            case BoostOwnerBattleValueByLastCardOnTargetDiscardEAD boost:
                return TellGain(player, game.GetTargetPlayer(boost.Target, player)?.Deck.CardsOnDiscard is [.., var top]
                    ? game.CardManager.GetCardWithIdOrNULL(top)?.PrintedBoostValue ?? 0
                    : 0);
            case DiscardTopCardAndAddItsBoostToFightEAD when game.Players[player].Deck.CardsOnDrawPile.Count > 0:
                return Of("LKey_Adds Top Card", player);
            case DiscardRandomCardFromHandAndBoostOwnerBattleEAD boost
                when game.GetTargetPlayer(boost.Target, player) is { cardInHand.Count: > 0 } robbed:
                return Between("LKey_Adds Random Card", player, robbed.Id);

            case IncreaseRageEAD { HowMany: var rage }:
                return TellRage(player, rage);
            case SwapAliceSizeEAD:
                return new Sentence(FindSizeOfAlice(player) == AliceSize.Big ? "LKey_Shrinks" : "LKey_Grows", NameOf(player));
            case SwapJekyllHydePersonalityEAD:
                return TellChangeOf(game.Players[player].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality);
            default:
                return null;
        }
    }

    /// <summary>A sentence about one player: his own words for the one who reads it.</summary>
    private Sentence Of(string key, int player, params ReadOnlySpan<object> numbers) =>
        new(player == reader ? key + Sentence.You : key, [NameOf(player), .. numbers]);

    /// <summary>A sentence about one who does something and one to whom it happens: each of them has his own words.</summary>
    private Sentence Between(string key, int doer, int other) =>
        new(doer == reader ? key + Sentence.You : other == reader ? key + Sentence.ToYou : key, NameOf(doer), NameOf(other));

    private int? FindOpponent(int player) => game.GetFightSideAgainst(player)?.FighterID.PlayerID;

    /// <summary>Those just made, and those that come next. A draw whose condition doesn't hold, or without a card, is none.</summary>
    private int CountDraws(int player)
    {
        // A run of draws is told as one number: the finished draws at the end of the done steps
        // plus the expected ones at the front. With three draws and enough cards it is 0 + 3 at
        // first and 1 + 2 after one of them, so it holds while the cards come.
        var timeline = game.Timeline;
        var drawn = timeline.DoneActions.Reverse().TakeWhile(step => IsDrawOf(step, player) && step.PAD is DrawCardPAD)
            .Count(step => step.Results.OfType<CardMovedRAD>().Any());
        // A cancelled draw, or one whose condition fails, is not counted but does not end the run;
        // a step of another kind or player does.
        var coming = timeline.ExpectedActions.TakeWhile(step => IsDrawOf(step, player))
            .Count(step => !step.EAD.HasComponentOfType<CancelledTag_Core>() && step.EAD.AllConditionFullfield(game));
        // Only the coming draws are limited by the pile, since the finished ones have already left
        // it: 1 done, 3 coming and 2 cards left make 3.
        return drawn + Math.Min(coming, game.Players[player].Deck.CardsOnDrawPile.Count);
    }

    private static bool IsDrawOf(TimelineElement_core step, int player) => step.EAD is DrawCardEAD && OwnerOf(step.EAD) == player;

    /// <summary>
    /// A gain is told only if it shows: the side must count its card, and the tag must not hold its
    /// value fixed. Zero or less gives null, which the boost case of Tell relies on.
    /// </summary>
    private Sentence? TellGain(int player, int more) =>
        more > 0 && FindCountingSide(player) is { } side && !side.HasComponentOfType<CardValuModificationDisableTag>()
            ? Of("LKey_Value Grows", player, more)
            : null;

    private Sentence? TellNewValue(int player, SetCombatValueEAD change)
    {
        if (FindCountingSide(player) is not { } side)
            return null;
        var value = side.GetFirstComponentOfType<CardValuModificationDisableTag>()?.staticValueOfCard ?? change.SetValue;
        // It is told before the step, or right after it.
        var before = game.Timeline.GetLastDoneTimelineElement() is { } last && last.EAD == change
            ? last.Results.OfType<FightSideChangedRAD>().FirstOrDefault()?.Before
            : null;
        // Once the step is done, the side holds the new value, and comparing with that would hide
        // the change. For a card going from 3 to 5, Before still yields 3, so the sentence says 5.
        return value == game.CalculateBattlePoints(before ?? side).CardValue ? null : Of("LKey_Value Becomes", player, value);
    }

    /// <summary>None when the player's card counts nothing, whatever is done to it.</summary>
    private PlayerFightInfo? FindCountingSide(int player) =>
        game.GetFightSideOf(player) is { } side && !side.HasComponentOfType<IgnoreCardValueTagComponent>() ? side : null;

    private Sentence? TellRage(int player, int rage)
    {
        var fighter = game.GetRageFighter(player);
        // A missing fighter or component counts as full of rage, so nothing is gained, and
        // fighter! is reached only when there is a fighter. One point below the maximum, a gain of
        // 2 is told as 1.
        var gained = Math.Min(rage, LogicConst.MaxRage - (fighter?.GetFirstComponentOfType<RageComponent>()?.Rage ?? LogicConst.MaxRage));
        return gained > 0 ? new Sentence("LKey_Gains Rage", NameOf(fighter!.fighterID), gained) : null;
    }

    private static Sentence TellChangeOf(JekyllAndHydePersonality person) => new("LKey_Takes Over",
        LocalizationHelper.NamePersonality(person == JekyllAndHydePersonality.Jekyll
            ? JekyllAndHydePersonality.Hyde
            : JekyllAndHydePersonality.Jekyll));

    /// <summary>
    /// Looks at the first hero only, and gives null if there is none or he has no size.
    /// </summary>
    private AliceSize? FindSizeOfAlice(int player) =>
        game.Players[player].Heroes.Select(hero => hero.GetFirstComponentOfType<AliceSizeComponent>()?.Size).FirstOrDefault();

    private Sentence? TellDamage(DealDamageEAD damage, HintHelper.HintMessage hint)
    {
        // Write has put the target of the effect here. Damage belongs to nobody until a dealer is
        // found, and the returns before that leave -1.
        hint.playerId = -1;
        var (source, hurt) = (damage.DamageSource, damage.FighterID);
        // This comes before the test for an empty deck, because both kinds of damage have the type
        // Game; here the fighter is also his own source.
        if (source.Type == DamageSourceType.Game && source.FighterID == hurt)
            return new Sentence("LKey_Hyde Maneuver Damage");
        if (source.Type == DamageSourceType.Game && ComesFromEmptyDeck())
            return new Sentence(hurt.PlayerID == reader ? "LKey_Exhausted Damage" + Sentence.You : "LKey_Exhausted Damage",
                NameOf(hurt.PlayerID), NameOf(hurt), damage.Damage);

        // The rules count what a sidekick's scheme does for the hero.
        var dealer = Scheme is { FighterID: var schemer } && schemer != FighterID.Invalid ? schemer
            : source.Type == DamageSourceType.ConcreteFighter ? source.FighterID
            : game.GetHeroOfPlayerID(OwnerOf(damage))?.fighterID ?? FighterID.Invalid;
        // The dealer was sought in order: the fighter of the running scheme, the concrete fighter
        // of the source, the hero of the step's player. If none is found, there is no sentence.
        if (dealer == FighterID.Invalid || hurt == FighterID.Invalid)
            return null;
        hint.playerId = dealer.PlayerID;
        return new Sentence("LKey_Combat Damage Dealt", NameOf(dealer), damage.Damage, NameOf(hurt));
    }

    /// <summary>Fighters are hurt in turn, so the draw that found no card may lie some steps back.</summary>
    private bool ComesFromEmptyDeck() => game.Timeline.DoneActions.LastOrDefault(done =>
        done.EAD is not (DealDamageEAD or DefeatFighterEAD or IncreaseRageEAD))?.EAD is DrawCardEAD;
}
