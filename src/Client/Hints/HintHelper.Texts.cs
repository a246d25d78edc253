/*
 * Picks the localized hint for a step of play where the words hang on the hero, the card being
 * played or the course of a fight. The methods read movement, fight, scheme and timeline from the
 * game model, choose a text key and fill in names and numbers; an empty string means there is
 * nothing to say. Several also set playerId on the message or call ShowAbilityOf on it before
 * returning. The fight summary, FindLoserInCaption and LossesToEffects all rest on the same fight,
 * and the first two must agree on whose loss the caption tells.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;
using SpecialCard = Client.CardsHelper.SpecialCard;

namespace Client;

// Hints that depend on the hero, or on the card that is being played.
public sealed partial class HintHelper
{
    private const int FogTokens = 3, WingedFrenzyRange = 3;
    /// <summary>
    /// These occur as move points but are compared as markers, not counted as steps.
    /// GetMovementHint sends values from 888 up to ForMoveWithoutBoost, which matches the three
    /// exactly and gives no text for others above 888.
    /// </summary>
    private const int AnySpaceInZone = 888, AnySpace = 999, NextToOpponent = 1002;

    /// <summary>Whoever may open or close a door beside him is told so.</summary>
    public string GetLocalizedMessageForMovementState(ref HintMessage message)
    {
        var text = GetMovementHint(message);
        // The door line is only added below a movement text. If that is empty, the result stays
        // empty even while a door could be changed.
        return text.Length > 0 && helper.Expects<ChangeDoorStateEAD>() ? $"{text}\n{Text("LKey_Hint Doors")}" : text;
    }

    private string GetMovementHint(HintMessage message)
    {
        var movement = gameModel.CurrentMovementData;
        // Fog movement takes precedence over a fighter's movement. For a fighter the boost is
        // added, so 2 points and a boost of 3 give 5; with neither kind of data the result is 0.
        var points = gameModel.CurrentFogMovementData?.HowManyMovePoints.value
            ?? (movement is null ? 0 : movement.HowManyMovePoints.value + movement.CurrentBoostValue);
        var text = getHintForMovementForSpecialCard();
        // A special card's own words come first; the ability is announced only when there were
        // none.
        if (text.Length == 0 && IsRobinHoodsAbilityExpected)
        {
            message.ShowAbilityOf(RobinHoodPlayer);
            text = Text("LKey_Move 2 Spaces");
        }

        // Tested before the text found above is returned, so this scheme overrides it.
        if (PlayedScheme() is (MedusaPlayer, 10))
            return Text("LKey_2_10_Help_1", WingedFrenzyRange);
        if (text.Length > 0)
            return text;
        if (helper.Expects<SelectCardToBoostManeuverEAD>())
            return Text("LKey_Maneuver", points);
        // Without movement data, points below 888 get the boosted wording. Once there is movement
        // data, points already include the boost and the wording depends on hero and scheme.
        return movement is null && points < AnySpaceInZone ? Text("LKey_Maneuver Boosted_0", points) : ForMoveWithoutBoost(points);
    }

    /// <summary>
    /// The order of the arms matters: heroes with words of their own must come before the arm that
    /// silences -1 and everything above 888. So 999 gives Alice her card's text but Medusa an empty
    /// one, and 1002 has words for Dracula alone. An ordinary count such as 4 falls to the last
    /// arm, where two schemes replace the general text.
    /// </summary>
    private string ForMoveWithoutBoost(int points) => (points, HeroOf(gameModel.GetFirstExpectedOwnerId())) switch
    {
        (AnySpaceInZone, _) => Text("LKey_CardEffect_6_01"),
        (-1 or AnySpace, AlicePlayer) => Text("LKey_CardEffect_0_06_2"),
        (-1 or AnySpace, KingArthurPlayer) => Text("LKey_CardEffect_1_01_1"),
        (-1 or AnySpace, LittleRedPlayer) => Text("LKey_CardEffect_5_03_0"),
        (-1 or AnySpace, DraculaPlayer) => Text("LKey_CardEffect_9_09"),
        (NextToOpponent, DraculaPlayer) => Text("LKey_CardEffect_9_12"),
        (-1 or > AnySpaceInZone, _) => "",
        _ => SpecialScheme() switch
        {
            SpecialCard.RaveningSeduction => Text("LKey_CardEffect_9_11"),
            SpecialCard.JackalopeHorns => Text("LKey_6_05 Help_0"),
            _ => Text("LKey_Maneuver Unboostable", points),
        },
    };

    /// <summary>
    /// A scheme in play decides; without one, the local player's own fight card is looked up, not
    /// the opponent's. GetMovementHint tests the result by its length, so a card without an entry
    /// must yield an empty string and not null.
    /// </summary>
    private string getHintForMovementForSpecialCard() =>
        TextOrNothing(helper.CardsHelper.GetSpecialCardType(Scheme?.CardID ?? FightCardOf(helper.GetLocalPlayerID())) switch
        {
            SpecialCard.GoldenDrinkingHorn => "LKey_CardEffect_4_03_1",
            SpecialCard.Skirmish => "LKey_SkirmishEffect",
            SpecialCard.IntoTheWoods => "LKey_CardEffect_5_01_0",
            SpecialCard.Lurking => "LKey_CardEffect_11_07_1",
            SpecialCard.IntoThinAir => "LKey_CardEffect_11_06_0",
            _ => null,
        });

    private string GetLocalizedMessageFromSelectFighterToDealDamage(SelectFighterToDealDamageEAD action, HintMessage message)
    {
        // Any of these three means that a card or a move led to the choice. With none of them, the
        // choice is put down to the owner's hero, whose ability is then shown.
        if (Fight is not null || Scheme is not null || gameModel.CurrentMovementData is not null)
        {
            return SpecialScheme() switch
            {
                SpecialCard.StrangeCase => Text("LKey_10_10_Help", action.DealDamage),
                SpecialCard.JackalopeHorns => Text("LKey_6_05 Help_1"),
                _ => Text("LKey_Choose Opposing Fighter"),
            };
        }

        var hero = HeroOf(action.OwnerPlayerId);
        message.ShowAbilityOf(hero);
        return TextOrNothing(hero switch
        {
            DraculaPlayer => "LKey_Dracula Ability Help",
            MedusaPlayer => "LKey_Medusa_Special_Help",
            _ => null,
        });
    }

    private string GetLocalizedMessageForDealDamage(DealDamageEAD action, HintMessage message)
    {
        // This holds for the returns below that name no dealer; the last step replaces it with the
        // dealer's player.
        message.playerId = -1;
        var owner = GameModel.GetEffectTargetPlayerID(action);
        // Words tied to a card go before every test of the damage source, so they win even when
        // the source would have its own text.
        if (getSpecialMessageForDealDamage(owner) is { Length: > 0 } special)
            return WordsOf(owner, special, message);

        var hurt = action.FighterID.PlayerID;
        if (action.DamageSource.Type == DamageSource.DamageSourceType.Game && action.DamageSource.FighterID == action.FighterID)
            return Text("LKey_Hyde Maneuver Damage");
        // A game source without a fighter does not prove an exhausted deck, so the draw pile and
        // the timeline are checked as well. If they do not agree, the damage goes on to the search
        // for a dealer below.
        if (action.DamageSource is { Type: DamageSource.DamageSourceType.Game } source && source.FighterID == FighterID.Invalid
            && damagedFromExhaustedDraw(hurt))
            return Text(hurt == helper.GetLocalPlayerID() ? "LKey_Exhausted Damage" : "LKey_Exhausted");

        // The rules count what a sidekick's scheme does for the hero.
        var dealer = Scheme is { FighterID: var schemer } && schemer != FighterID.Invalid ? schemer
            : action.DamageSource.Type == DamageSource.DamageSourceType.ConcreteFighter ? action.DamageSource.FighterID
            : gameModel.GetHeroOfPlayerID(action.OwnerPlayerId)?.fighterID ?? FighterID.Invalid;
        // The dealer is the scheme's fighter, else the concrete source, else the owner's hero. If
        // none is found it is Invalid, and the text comes back empty.
        message.playerId = dealer.PlayerID;
        return GetLocalizedMessageForDamageDealt(dealer, action.Damage, action.FighterID);
    }

    /// <summary>
    /// The player passed in is the one the effect targets. Robin Hood's entry ignores the scheme
    /// and needs both the phase after the fight and his own fight card at index 10.
    /// </summary>
    private string getSpecialMessageForDealDamage(int playerId) => TextOrNothing((HeroOf(playerId), PlayedScheme().Card) switch
    {
        (LittleRedPlayer, 3) => "LKey_CardEffect_5_03_1",
        (RobinHoodPlayer, _) when Fight?.CurrentPhase == TimingType.FightAfter && FightCardOf(playerId).IndexAtDeck == 10 =>
            "LKey_CardEffect_7_10",
        (InvisibleManPlayer, 8) => "LKey_CardEffect_11_08",
        (InvisibleManPlayer, 11) => "LKey_CardEffect_11_11_0",
        _ => null,
    });

    /// <summary>Fighters are hurt in turn, so the draw may lie some steps back. A scheme since then has done the damage itself.</summary>
    private bool damagedFromExhaustedDraw(int playerId) =>
        gameModel.GetPlayerWithId(playerId)?.Deck.CardsOnDrawPile.Count == 0
        && gameModel.Timeline.DoneActions.LastOrDefault(done => done.EAD is DrawCardEAD or ProceedSchemeEAD)?.EAD is DrawCardEAD;

    private string GetLocalizedMessageForDamageDealt(FighterID dealer, int damage, FighterID receiver) =>
        dealer == FighterID.Invalid || receiver == FighterID.Invalid
            ? ""
            : Text("LKey_Combat Damage Dealt", NameOf(dealer), damage, NameOf(receiver));

    private string GetLocalizedMessageForDrawCard(DrawCardEAD action)
    {
        // Most draws belong to the game itself.
        var player = GameModel.GetEffectTargetPlayerID(action);
        // That card lists the winner's second draw too, which the loser will not get.
        var lostWithRegroup = Fight is { } fight && fight.WinnerID != player
            && gameModel.CardManager.GetCardWithIdOrNULL(FightCardOf(player))?.Name == "REGROUP";
        // The lower bound of 1 covers a count of zero, which arises when no draw of this player
        // borders on the present point of the timeline.
        return Text("LKey_ Draw New Cards", lostWithRegroup ? 1 : Math.Max(1, CountDrawsOf(player)));
    }

    /// <summary>Those that were just made, and those that come next.</summary>
    private int CountDrawsOf(int player)
    {
        var timeline = gameModel.Timeline;
        // Both runs start at the present and stop at the first step that is not a draw for this
        // player. Two draws just made and one still expected give 3, so the number stays the same
        // while the draws are carried out one by one.
        return timeline.DoneActions.Reverse().TakeWhile(IsDraw).Count() + timeline.ExpectedActions.TakeWhile(IsDraw).Count();

        bool IsDraw(TimelineElement_core step) => step.EAD is DrawCardEAD && GameModel.GetEffectTargetPlayerID(step.EAD) == player;
    }

    private string GetLocalizedMessageForConfirmScheme()
    {
        // A card of a fight can bring somebody back too.
        if (Fight is not null)
            return Text("LKey_Confirm To Continue");
        // Medusa's line appears only while no matching respawn step is found for the turn's owner.
        // Effects chosen here are added under the general request to confirm, not put in its
        // place.
        var effect = PlayedScheme() switch
        {
            (MedusaPlayer, 10) when gameModel.Timeline
                .GetGetDoneTimelineElementOfTypeExpectedTypeTUntilU<RespawnSidekickEAD, RespawnSidekickTriggerEAD>(
                    gameModel.TurnOwnerPlayerId)
                .Count == 0 => "LKey_2_10_Help_0",
            (DraculaPlayer, 10) => "LKey_CardEffect_9_10",
            (DraculaPlayer, 1) => "LKey_CardEffect_9_01_1",
            _ => null,
        };
        return effect is null ? Text("LKey_Confirm Scheme") : $"{Text("LKey_Confirm Scheme")}\n{Text(effect)}";
    }

    private string GetLocalizedMessageForShowFightSummary(HintMessage message)
    {
        message.playerId = -1;
        if (Fight is not { } fight)
            return "";
        // This goes before the question of who won, because a surviving winner who lost health
        // takes over the caption. FindLoserInCaption follows the same order and has to change
        // along with it.
        if (ForHurtWinner() is { } both)
        {
            message.playerId = fight.WinnerID;
            return both;
        }

        var defender = fight.Defender?.FighterID ?? FighterID.Invalid;
        // The winner is known by player, not by fighter, so the attacker's player id is compared.
        if (fight.Attacker?.FighterID is { } attacker && attacker.PlayerID == fight.WinnerID)
        {
            message.playerId = attacker.PlayerID;
            return GetLocalizedMessageForDamageDealt(attacker, fight.Defender?.DamageReceived ?? 0, defender);
        }

        message.playerId = defender.PlayerID;
        // Reached when the attacker did not win. With no defender there is nobody to name, and the
        // text is empty.
        return defender == FighterID.Invalid ? "" : Text("LKey_Combat No Damage Dealt", NameOf(defender));
    }

    /// <summary>Effects can cost the winner health too. If they fell him, that is told with the losses.</summary>
    private string? ForHurtWinner() => Winner is { DamageReceived: > 0 and var lost, FighterID: var fighter } && IsAlive(fighter)
        ? Text("LKey_Combat Winner Hurt", NameOf(fighter), lost)
        : null;

    /// <summary>The fighter whose whole loss stands in the caption of the result.</summary>
    private FighterID FindLoserInCaption() =>
        (ForHurtWinner() is not null ? Winner : Winner == Fight?.Attacker ? Fight?.Defender : null)?.FighterID ?? FighterID.Invalid;

    /// <summary>
    /// A fighter the model cannot find counts as not alive.
    /// </summary>
    private bool IsAlive(FighterID fighter) => gameModel.GetFighterOfId(fighter)?.IsAlive == true;

    /// <summary>
    /// The deadly wordings name only the fighter; the others also give the amount lost.
    /// </summary>
    private string TellLoss(Loss loss) => loss switch
    {
        { IsDeadly: true } => Text(loss.ToExhaustion ? "LKey_Combat Fallen Exhausted" : "LKey_Combat Also Fallen", NameOf(loss.Fighter)),
        _ => Text(loss.ToExhaustion ? "LKey_Combat Also Exhausted" : "LKey_Combat Also Hurt", NameOf(loss.Fighter), loss.Lost),
    };

    /// <summary>What each fighter has lost in this fight, but for the attack's own blow.</summary>
    private IEnumerable<Loss> LossesToEffects()
    {
        var steps = gameModel.Timeline.DoneActions;
        // Walks back to just after the latest start of a fight, so that losses from earlier fights
        // are left out. If no such step exists, it reaches 0 and the whole timeline is read.
        var start = steps.Count;
        while (start > 0 && steps[start - 1].PAD is not StartFightWithCardPAD)
            start--;
        var hurt = steps.Skip(start).Select(step => step.EAD).OfType<DealDamageEAD>().Where(damage => damage.Damage > 0).ToList();
        // The attack's own blow is sought only from the resolving step onward, so an earlier
        // effect that hurt the defender is not mistaken for it. It is the first damage to the
        // defender there, and is looked for only if the fight dealt any.
        var resolved = steps.Skip(start).SkipWhile(step => step.EAD is not ResolveFightEAD).Select(step => step.EAD);
        var blow = Fight is { DealtDamage: > 0, Defender.FighterID: var struck }
            ? resolved.OfType<DealDamageEAD>().FirstOrDefault(damage => damage.FighterID == struck)
            : null;
        // Losses are summed per fighter and kind of source: 2 and 1 from cards plus 1 from the
        // game give two entries, 3 and 1. A dead fighter's entry is deadly only if it holds his
        // last damage. That is looked up in the list that still includes the blow, so when the
        // blow came last, no entry claims the death.
        return hurt.Where(damage => damage != blow)
            .GroupBy(damage => (damage.FighterID, damage.DamageSource.Type == DamageSource.DamageSourceType.Game))
            .Select(group => new Loss(group.Key.FighterID, group.Key.Item2, group.Sum(damage => damage.Damage),
                !IsAlive(group.Key.FighterID) && group.Contains(hurt.Last(damage => damage.FighterID == group.Key.FighterID))));
    }

    /// <summary>
    /// Several sidekicks are counted down by those not yet on the board. Fog is counted down from 3
    /// by tokens that have a field, so one placed leaves 2, and a missing fog component leaves all
    /// 3.
    /// </summary>
    private string GetLocalizedMessageForSelectStartPosition(SelectStartPositionEAD action) =>
        gameModel.GetPlayerWithId(action.OwnerPlayerId) switch
        {
            { SideKicks.Count: > 1 } leader => Text("LKey_Starting Space Sidekicks", leader.GetAllFighterNotOnBoard().Count),
            { PlayerCharacterType: InvisibleManPlayer } man => Text("LKey_Starting Space Fog",
                FogTokens - (man.GetFirstComponentOfType<InvisibleManFogComponent>()?.FogFields.Count(fog => fog.FieldId != -1) ?? 0)),
            _ => Text("LKey_Starting Space Sidekick"),
        };

    private string GetLocalizedMessageForRecoverHealth(RecoverHealthEAD action) =>
        Text("LKey_Recovers Health", NameOf(action.FighterID), action.HowMuch);

    private string GetLocalizedMessageForSelectOptionsFromList(SelectOptionsFromListEAD action)
    {
        if (gameModel.GetPlayerWithId(action.OwnerPlayerId) is not { PlayerCharacterType: LittleRedPlayer } littleRed)
            return Text("LKey_Choose Card Effects");
        if (Fight is { } fight)
            return Text(fight.Attacker?.FighterID.PlayerID == littleRed.Id ? "LKey_ChooseCardToReturn" : "LKey_Choose Card Effects");
        if (PlayedScheme().Card != 3)
            return Text("LKey_Choose Card Effects");
        // Only a wild basket item leaves a choice between effects; with any other, the player
        // merely confirms the scheme.
        return Text(gameModel.GetLittleRedBasketItem(littleRed) == LittleRedBasketItem.Wild
            ? "LKey_Choose One Effect"
            : "LKey_Confirm Scheme");
    }

    private string GetLocalizedMessageForMoveFog(SelectFogToMoveEAD? action)
    {
        // The fight card counts only if the fog's mover is the Invisible Man; otherwise -1 matches
        // none of the card arms below.
        var card = action is not null && HeroOf(action.OwnerPlayerId) == InvisibleManPlayer
            ? FightCardOf(action.OwnerPlayerId).IndexAtDeck
            : -1;
        var defends = Fight?.Defender?.FighterID.PlayerID == action?.OwnerPlayerId;
        // Scheme cards are matched before fight cards. Some fight cards speak on one side only:
        // card 6 has words when its owner defends, card 10 when he does not.
        return TextOrNothing((PlayedScheme().Card, card) switch
        {
            (9, _) => "LKey_CardEffect_11_09",
            (11, _) => "LKey_11_11_Help",
            (_, 1) => "LKey_11_01_Help",
            (_, 2) => "LKey_CardEffect_11_02",
            (_, 3) => "LKey_CardEffect_11_03",
            (_, 6) when defends => "LKey_CardEffect_11_06_1",
            (_, 7) when defends => "LKey_CardEffect_11_07_2",
            (_, 10) when !defends => "LKey_CardEffect_11_10",
            (_, 12) when !defends => "LKey_CardEffect_11_12",
            _ => null,
        });
    }

    /// <param name="Fighter">Who was hurt.</param>
    /// <param name="ToExhaustion">By drawing from an empty deck, not by a card.</param>
    /// <param name="Lost">In all.</param>
    /// <param name="IsDeadly">It was this that felled him.</param>
    private sealed record Loss(FighterID Fighter, bool ToExhaustion, int Lost, bool IsDeadly);
}
