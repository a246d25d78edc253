/*
 * Holds a table that leads from the type of a printed effect to the function that builds its
 * expected action. CardEffectsInterpreter looks the type up with Find, lets EffectType.CanRead
 * check the number of modifiers, and only then calls Build with an EffectCall. The builders index
 * the modifiers without a check of their own, so they rely on that order. The small methods below
 * the table translate single modifiers into typed values. The interpreter adds the card source and
 * the conditions afterwards, so no builder deals with them.
 */
using static Orvane.Logic.Enums.CardEffectType;

namespace Orvane.Logic;

/// <summary>All types of printed effects. What each one does is found at the action that it builds.</summary>
public static class EffectTypes
{
    /// <summary>
    /// The target for effects that name the opponent without a number of their own.
    /// OpponentDrawsCard and BoostFightByOpponentDiscardTopCardBoostValue make their own targets,
    /// as they pass another second number.
    /// </summary>
    private static readonly Target Opponent = new(Target.TargetType.BattleOpponent, -1);

    /// <summary>
    /// The number before a builder must be at least its highest index plus one: DealDamage reads
    /// e[0] to e[3] and asks for 4. MoveFighter asks for 6 because it reads e[5], though it leaves
    /// out e[3]. A count of 0 still refuses a null list, while Plain accepts it. Casts to enums do
    /// not check the number, so an undefined one reaches the action. A type entered twice does not
    /// fail: the later entry replaces the earlier.
    /// </summary>
    private static readonly Dictionary<CardEffectType, EffectType> Types = new()
    {
        // Cards
        [DrawCard] = Plain(e => new DrawCardEAD(e.Player)),
        [OpponentDrawsCard] = new(1, e => new DrawCardTriggerEAD(new Target(Target.TargetType.BattleOpponent, 0), howMany: e[0], e.Player)),
        [GetSpecificCardFromDeck] = new(2, e => new GetSpecificCardsFromDeckAndDiscardEAD(e.Player, [new CardID(e.Player, e[0], e[1])])),
        [OpponentDiscardsCard] =
            new(1, e => new SelectCardToDiscardTriggerEAD(CardHolderType.Hand, howMany: e[0], Opponent, e.Player, maySkip: false)),
        [EnemyDiscardsRandomCard] = Plain(e => new DiscardRandomCardTriggerEAD(e.Player, Opponent, CardHolderType.Hand)),
        [ChooseAndDiscardOpponentCard] =
            new(1, e => new SelectBattleOpponentCardFromHandToDiscardTriggerEAD(howManyCardToDiscard: e[0], e.Player)),
        [LookAtOpponentHand] = Plain(e => new TriggerMarkOpponentHandAsSeenEAD(e.Player)),
        [SelectOptionsFromList] =
            new(2, e => new SelectOptionsFromListEAD(e.Player, e.GetOptions(), minToActionsToChoose: e[0], maxActionsToChoose: e[1])),
        [ReturnBattleCardToHand] = Plain(e => new ReturnBattleCardToHandEAD(e.Player)),
        [ReturnCardFromTopDiscard] = Plain(e => new ReturnCardFromTopDiscardEAD(e.Player)),
        [DrawCardsBasedOnDamageDealt] = Plain(e => new DrawCardsBasedOnDamageDealtEAD(e.Player)),
        [SelectOpponentToDiscardCardOfYourChoice] = Plain(e => new SelectOpponentToDiscardCardOfYourChoiceTriggerEAD(e.Player)),
        [TakeTopCardToHandAndDealBoostDamage] = Plain(e => new TakeTopCardToHandAndDealBoostDamageEAD(e.Player)),
        [ChooseHowManyCardsDrawToTakeAndPutBack] = new(4, e =>
            new ChooseHowManyCardsDrawToTakeAndPutBackEAD(e.Player, minToChoose: e[0], maxToChoose: e[1], howManyToTake: e[2],
                (DeckSide)e[3])),
        [DrawXCardsAndDiscardYFromHand] = new(2, e =>
            new DrawXCardsAndDiscardYFromHandEAD(howManyCardsToDraw: e[0], howManyCardsToDiscard: e[1], e.Player)),

        // Health and damage
        [RecoverHealth] = new(2, e => new RecoverHealthTriggerEAD(e.Player, howMuch: e[0], (HealthRecoveryTarget)e[1])),
        [RecoverHealthToValue] =
            new(2, e => new TriggerRecoverHealthToASpecificValueEAD(e.Player, (HealthRecoveryTarget)e[0], value: e[1])),
        [RecoverHealthBasedOnCircumstances] = new(3, e =>
            new RecoverHealthBasedOnCircumstancesTriggerEAD(e.Player, (HealthRecoveryTarget)e[0], (RecoverHealthCircumstancesType)e[1],
                healingModifier: e[2])),
        [RespawnSidekick] = Plain(e => new RespawnSidekickTriggerEAD(e.Player)),
        [DealDamage] = new(4, e =>
            new DealDamageTriggerEAD(new Damage((Damage.DmgValueTypes)e[0], e[1]), new Target((Target.TargetType)e[2], e[3]), e.Player)),
        [DealDamageToFighterInSameZone] = new(2, e =>
            new SelectFighterToDealDamageInFighterZoneTriggerEAD(FighterID.SchemeCaster, dealDamage: e[0], e.Player, AffiliationOf(e[1]))),
        [DefeatFighter] = new(1, e => new DefeatFighterTriggerEAD((DefeatFighterTriggerEAD.FighterType)e[0], e.Player)),
        [RemoveFighterFromBoard] =
            new(1, e => new RemoveFighterFromBoardEAD(e[0] == -1 ? FighterID.Invalid : new FighterID(e.Player, e[0]))),

        // Values and effects in a fight
        [PreventAllDamage] = Plain(e => new ActivateDamageShieldToTheEndOfTheBattleEAD(e.Player)),
        [DiscardTopCardAndAddItsBoostToFight] = Plain(e => new DiscardTopCardAndAddItsBoostToFightEAD(e.Player)),
        [DiscardRandomCardToBoostFightValue] = new(2, e =>
            new DiscardRandomCardFromHandAndBoostOwnerBattleEAD(new Target((Target.TargetType)e[0], e[1]), e.Player)),
        [IncreaseCombatValue] = new(1, e =>
            new IncreaseCurrentCombatValueEAD(e.Player, howMuch: e[0], CombatValueChangerSourceType.CardEffect, e.Card)),
        [IgnoreOpponentsCardValue] = Plain(e => new IgnoreOpponentsCardsValueEAD(e.Player)),
        [BoostThisCard] = Plain(e => new SelectCardAsFightExtraBoostTriggerEAD(e.Player)),
        [CancelAllOponentFightEffects] = Plain(e => new CancelAllOponentFightEffectsEAD(Opponent, e.Player)),
        [BoostFightByOpponentDiscardTopCardBoostValue] = new(1, e =>
            new BoostOwnerBattleValueByLastCardOnTargetDiscardEAD(new Target(Target.TargetType.BattleOpponent, e[0]), e.Player)),
        [SwapOpponentCardPrintedAndBoostValue] = Plain(e => new MakeChoiceToSwapOpponentsCardValueAndBoostTriggerEAD(e.Player)),
        [SetCardCombatValue] = new(1, e => new SetCombatValueEAD(e.Player, setValue: e[0], CombatValueChangerSourceType.CardEffect)),
        [DiscardCardsToIncreaseFightValue] = new(1, e => new TriggerDiscardCardsToIncreaseFightValueEAD(e.Player, valuePerCard: e[0])),
        [IncreaseCurrentCombatValueByOpponentBoost] = Plain(e => new IncreaseCurrentCombatValueByOpponentBoostEAD(e.Player)),
        [IncreaseCombatValueForEachSidekickInOpponentZone] = Plain(e => new IncreaseCombatValueForEachSidekickInOpponentZoneEAD(e.Player)),

        // Movement and turn
        [MoveFighter] = new(6, e => new StartMovementTriggerEAD(
            howManyCardsCanBeUsedToBoost: e[0], (FighterTypeToMove)e[1], MovePointsOf(e[2]), availableFightersIds: [],
            passThroughOccupation: e[4] == 1, HowManyOf(e[5]), canUseDoors: false, e.Player)),
        [SwapFightersPositions] = new(2, e => new SwapFightersTriggerEAD((FighterToSwap)e[0], (FighterToSwap)e[1], e.Player)),
        [GainAction] = new(1, e => new GainExtraActionEAD(howMany: e[0], e.Player)),
        [EndYourTurnEarly] = Plain(e => new EndYourTurnEarlyEAD(e.Player)),

        // Alice, King Arthur, Sinbad
        [ChangeAliceSize] = Plain(e => new SwapAliceSizeEAD(e.Player)),
        [KingArthurProphecy] = Plain(e => new KingArthurProphecyEAD(e.Player)),
        [RestlessSpirits] = Plain(e => new RestlessSpiritsTriggerEAD(e.Player)),
        [VoyageIncreaseCardValue] =
            Plain(e => new IncreaseCurrentCombatValueTriggerEAD(e.Player, IncreaseDamageTriggerType.VoyageCadsCountInDiscard)),
        [VoyageTakeAllVoaygeCardsToHand] = Plain(e => new TriggerTakeVoyageCardsFromDiscardEAD(e.Player)),

        // Beowulf
        [GainRage] = new(1, e => new IncreaseRageEAD(howMany: e[0], e.Player)),
        [SpendRage] = new(1, e => new SpendRageEAD(howMany: e[0], e.Player)),
        [IncreaseCombatValueByRage] = Plain(e => new IncreaseBattleValueByRageEAD(e.Player)),
        [RemnantOfValor] = Plain(e => new RemnantOfValorCardEAD(e.Player)),
        [VigorAndCourage] = Plain(e => new VigorAndCourageCardEAD(e.Player)),

        // Robin Hood, Sherlock Holmes, Dracula, Jekyll and Hyde
        [StealFromTheRich] = Plain(e => new StealFromTheRichCardEAD(e.Player)),
        [ConfirmSuspicions] = Plain(e => new SelectOpponentForConfirmSuspicionsTriggerEAD(e.Player)),
        [MasterOfDisguiseCard] = Plain(e => new MasterOfDisguiseCardTriggerEAD(e.Player)),
        [RaveningSeductionCard] = Plain(e => new RaveningSeductionCardTriggerEAD(e.Player)),
        [DoMyBiddingCard] = Plain(e => new DoMyBiddingCardTriggerEAD(e.Player)),
        [SwapJekyllAndHydePersonality] = Plain(e => new SwapJekyllHydePersonalityEAD(e.Player)),

        // The Invisible Man
        [TeleportToFog] = new(1, e => new TeleportToFogTriggerEAD((ToWhatFieldsMoveFighter)e[0], e.Player)),
        [MoveFog] = new(4, e => new StartFogMovementTriggerEAD(
            HowManyOf(e[0]), FogMovePointsOf(e[1]), (FogTypeToMove)e[2], availableFogs: [], FogMoverOf(e[3]), e.Player)),
        [ImpossibleToSee] = Plain(e => new InvisibleManImpossibleToSeeEAD(e.Player)),
        [Confound] = Plain(e => new InvisibleManConfoundTriggerEAD(e.Player)),
        [StepLightlyDealDamage] = new(0, e => new StepLightlyDealDamageEAD(e.Player)),
        [MoveFogOrInvisibleMan] = Plain(e => new MakeChoiceMoveFogOrInvisibleManTriggerEAD(e.Player)),
        [Vanish] = new(0, e => new VanishTriggerEAD(e.Player)),
    };

    /// <summary>
    /// Null for a type that is not in the table; the interpreter then drops the effect without a
    /// report. A new type therefore has no effect in play until it has an entry above.
    /// </summary>
    public static EffectType? Find(CardEffectType type) => Types.GetValueOrDefault(type);

    /// <summary>
    /// For builders that need only the player or the card. Null modifiers pass the check and arrive
    /// as an empty array, so a builder given here must not index them: e[0] would throw. One that
    /// starts to read modifiers has to move to an entry with a count.
    /// </summary>
    private static EffectType Plain(Func<EffectCall, ExpectedActionData_core> build) => new(EffectType.NoModifiers, build);

    /// <summary>
    /// Reads the second modifier of DealDamageToFighterInSameZone. The numbers are spelled out
    /// instead of cast, so they do not depend on the values of the enum. Another number gives
    /// Invalid, and the action is built all the same.
    /// </summary>
    private static FighterAffiliation AffiliationOf(int modifier) => modifier switch
    {
        1 => FighterAffiliation.Ally,
        2 => FighterAffiliation.Enemy,
        3 => FighterAffiliation.Anyone,
        _ => FighterAffiliation.Invalid,
    };

    /// <summary>
    /// The modifier does two jobs: it selects the kind of movement and is also kept as the number.
    /// 3 becomes Concrete with 3, and 999 becomes AnySpace with 999. The four listed numbers can
    /// therefore not be used as plain distances. Anything else is Concrete, zero and negative
    /// numbers included, unlike for the fog below.
    /// </summary>
    private static HowManyMovePoints MovePointsOf(int modifier) => new(modifier switch
    {
        888 => HowManyMovePoints.MovePointType.AnySpaceInFightersZone,
        999 => HowManyMovePoints.MovePointType.AnySpace,
        1001 => HowManyMovePoints.MovePointType.AnyAdjacentToHero,
        1002 => HowManyMovePoints.MovePointType.AnyAdjacentToFightOpponent,
        _ => HowManyMovePoints.MovePointType.Concrete,
    }, modifier);

    /// <summary>
    /// The three special numbers are cast straight to the enum, so its members must keep these
    /// values. They stand first because they are also greater than 0 and would otherwise count as
    /// distances. 4 becomes Concrete with 4; 0 or a negative number becomes Invalid with -1.
    /// </summary>
    private static HowManyFogMovePoints FogMovePointsOf(int modifier) => modifier switch
    {
        777 or 888 or 999 => new((HowManyFogMovePoints.MovePointType)modifier, modifier),
        > 0 => new(HowManyFogMovePoints.MovePointType.Concrete, modifier),
        _ => new(HowManyFogMovePoints.MovePointType.Invalid, -1),
    };

    /// <summary>
    /// Serves both MoveFighter and MoveFog, so a change here affects fighters and fog alike. 999
    /// stands for any number, and every other value is passed on unchecked, so 2 means two and 0
    /// stays 0.
    /// </summary>
    private static HowManyFighters HowManyOf(int modifier) => modifier == 999 ? HowManyFighters.AnyNumber : new(modifier);

    /// <summary>
    /// Accepts three kinds of target and turns the rest into Invalid, whereas DealDamage casts its
    /// target type without such a filter. The modifier carries only the kind, so the second number
    /// of the target is fixed at 0, or -1 for Invalid.
    /// </summary>
    private static Target FogMoverOf(int modifier) => (Target.TargetType)modifier switch
    {
        Target.TargetType.BattleOpponent or Target.TargetType.SchemeOpponent or Target.TargetType.Player =>
            new((Target.TargetType)modifier, 0),
        _ => new(Target.TargetType.Invalid, -1),
    };
}
