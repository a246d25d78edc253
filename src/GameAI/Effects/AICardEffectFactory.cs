/*
 * Translates the game's expected actions into `AICardEffect` objects that the simulation can
 * perform. `GetCardEffects` and `GetCardEffect` both go through `Create`, which picks an effect
 * class by the action's type, and then `Register`, which adds the id, the cancel flag and the
 * conditions. Effects nested in a list of options are registered the same way, so they share one
 * sequence of ids with the rest. The indexer turns an id back into its effect, which means that an
 * id is valid only with the factory that gave it out.
 */
namespace Orvane.AI;

/// <summary>
/// Turns the expected actions that play a card's effects into simulated effects. Amounts and conditions are read from them, so the
/// simulation follows the decks.
/// </summary>
/// <param name="idOf">Gives a card its id in the simulation.</param>
public sealed class AICardEffectFactory(Func<CardID, int> idOf)
{
    /// <summary>
    /// An effect's position here is its `Id`. Entries are only ever appended; removing or
    /// reordering them would make ids already given out resolve to other effects.
    /// </summary>
    private readonly List<AICardEffect> _effects = [];

    /// <summary>
    /// Expects an id given out by `Register`. A negative one, or one at or beyond the current
    /// count, makes the list throw.
    /// </summary>
    public AICardEffect this[int id] => _effects[id];

    /// <summary>Leaves out what is not simulated.</summary>
    public AICardEffect[] GetCardEffects(IEnumerable<ExpectedActionData_core> actions) =>
        [.. actions.Select(GetCardEffect).OfType<AICardEffect>()];

    /// <returns>Null for an action that is not simulated.</returns>
    public AICardEffect? GetCardEffect(ExpectedActionData_core action) => Create(action) is { } effect ? Register(effect, action) : null;

    /// <summary>
    /// Completes a new effect with what its constructor wasn't told, then stores it. Each object
    /// should pass through once: a second time would overwrite its id and leave two entries for it.
    /// </summary>
    private AICardEffect Register(AICardEffect effect, ExpectedActionData_core action)
    {
        // Has to be read before the `Add` below, while the count still equals the index the effect
        // will get. Nested effects come first, because `Create` registers them while it builds the
        // list around them: two options of one action each may take ids 5 and 6, and their
        // `SelectOptions` then becomes 7.
        effect.Id = _effects.Count;
        // True only for an action that carries the card effect tag and lacks the one against
        // cancelling; an action with neither tag gets false.
        effect.CanBeFainted = action.HasComponentOfType<CardEffectTag>() && !action.HasComponentOfType<CantBeCancelledTag>();
        // A component type that `AICondition.Of` doesn't know isn't dropped here: it becomes a
        // condition that is never met.
        effect.Conditions = [.. action.GetComponentsOfType<ConditionComponent_core>().Select(AICondition.Of)];
        _effects.Add(effect);
        return effect;
    }

    /// <summary>
    /// Goes by the runtime type from the top, so an action type that derives from another one
    /// listed must stand above it. Different actions can share an effect class: spending 2 rage
    /// becomes a `GainRage` of -2, and `StealFromTheRich` is told by `drawsFirst` whether the draw
    /// is still part of it. The cards to fetch are folded into a single `uint` mask, and a missing
    /// list of options counts as an empty one. Null means not simulated: `GetCardEffect` passes it
    /// on, while `OptionOf` fills the place with a `NoEffect`.
    /// </summary>
    private AICardEffect? Create(ExpectedActionData_core action) => action switch
    {
        // Cards
        DrawCardEAD => new DrawCard(),
        DrawCardTriggerEAD draw => new OpponentDrawsCards(draw.HowMany),
        DrawCardsBasedOnDamageDealtEAD => new DrawCardsXAmountOfDamage(),
        ChooseHowManyCardsDrawToTakeAndPutBackEAD look => new CalmingResearch(look.HowManyToTake),
        DrawXCardsAndDiscardYFromHandEAD notes => new CodedNotes(notes.HowManyCardsToDraw, notes.HowManyCardsToDiscard),
        KingArthurProphecyEAD => new Prophecy(),
        GetSpecificCardsFromDeckAndDiscardEAD fetch => new GetExcalibur(fetch.Cards.Aggregate(0u, (all, card) => all | BitOf(idOf(card)))),
        TriggerTakeVoyageCardsFromDiscardEAD => new ReturnAllVoyageCardsToHand(),
        ReturnBattleCardToHandEAD => new ReturnBattleCard(),
        ReturnCardFromTopDiscardEAD => new ReturnTopDiscard(),
        SelectCardToDiscardTriggerEAD discard => new OpponentDiscardsHand(discard.HowMany),
        SelectBattleOpponentCardFromHandToDiscardTriggerEAD discard => new DiscardFromOpponentHand(discard.HowManyCardToDiscard),
        DiscardRandomCardTriggerEAD => new DiscardRandomHandFromOpponent(),
        SelectOptionsFromListEAD list => new SelectOptions(
            [.. (list.ActionsToChooseFrom ?? []).Select(OptionOf)], list.MinToActionsToChoose, list.MaxActionsToChoose),

        // Health
        DealDamageTriggerEAD damage => new DealDamage(damage.Dmg, damage.Target.Type),
        SelectFighterToDealDamageInFighterZoneTriggerEAD damage => new DealDamageToOneInZone(damage.DealDamage),
        TakeTopCardToHandAndDealBoostDamageEAD => new StrangeCase(),
        StepLightlyDealDamageEAD => new StepLightlyEffect(),
        RemnantOfValorCardEAD => new RemnantOfValor(),
        RestlessSpiritsTriggerEAD => new RestlessSpirits(),
        DefeatFighterTriggerEAD => new DefeatOpponent(),
        RecoverHealthTriggerEAD recovery => new RecoverHealth(recovery.Target, recovery.HowMuch),
        TriggerRecoverHealthToASpecificValueEAD recovery => new HealUpTo(recovery.Target, recovery.Value),
        RecoverHealthBasedOnCircumstancesTriggerEAD recovery => new HealForEnemiesBeside(recovery.HealthRecoveryTarget),
        RespawnSidekickTriggerEAD => new RespawnSidekick(),

        // The fight
        CancelAllOponentFightEffectsEAD => new Feint(),
        IgnoreOpponentsCardsValueEAD => new IgnoreBattleValue(),
        ActivateDamageShieldToTheEndOfTheBattleEAD => new PreventDmg(),
        InvisibleManImpossibleToSeeEAD => new ImpossibleToSee(),
        SetCombatValueEAD value => new SetBattleValue(value.SetValue),
        MakeChoiceToSwapOpponentsCardValueAndBoostTriggerEAD => new DeduceStrategyCardEffect(),
        IncreaseCurrentCombatValueEAD increase => new IncreaseBattleValue(increase.HowMuch),
        IncreaseCurrentCombatValueTriggerEAD => new IncreaseBattleValueByVoyageCard(),
        IncreaseBattleValueByRageEAD => new IncreaseValueByRage(),
        IncreaseCurrentCombatValueByOpponentBoostEAD => new BoostDefenseValueEffect(),
        IncreaseCombatValueForEachSidekickInOpponentZoneEAD => new BuffForSidekicksInEnemyZoneEffect(),
        BoostOwnerBattleValueByLastCardOnTargetDiscardEAD => new BoostByOpponentsDiscard(),
        DiscardTopCardAndAddItsBoostToFightEAD => new DiscardDrawAndBoostBattle(),
        DiscardRandomCardFromHandAndBoostOwnerBattleEAD => new StonesInTheBelly(),
        SelectCardAsFightExtraBoostTriggerEAD => new BoostAttackFromCard(),
        TriggerDiscardCardsToIncreaseFightValueEAD discard => new DiscardCardsToIncreaseAttack(discard.ValuePerCard),
        DoMyBiddingCardTriggerEAD => new DoMyBidding(),

        // Movement and turn
        StartMovementTriggerEAD movement => new MoveFighters(movement),
        StartFogMovementTriggerEAD movement => new MoveFog(movement),
        InvisibleManConfoundTriggerEAD confound => new MoveFog(GameModel.GetMoveOfAllFogs(confound.OwnerPlayerId)),
        MakeChoiceMoveFogOrInvisibleManTriggerEAD lurking => new Lurking(GameModel.GetLurkingMoveOfFog(lurking.OwnerPlayerId)),
        VanishTriggerEAD => new Vanish(),
        SwapFightersTriggerEAD => new SwapPositionWithHero(),
        RaveningSeductionCardTriggerEAD => new RaveningSeductionEffect(),
        GainExtraActionEAD gain => new GainAction(gain.HowMany),

        // What heroes keep count of
        SwapAliceSizeEAD => new ChangeAliceSize(),
        SwapJekyllHydePersonalityEAD => new ChangePersonality(),
        IncreaseRageEAD rage => new GainRage(rage.HowMany),
        SpendRageEAD rage => new GainRage(-rage.HowMany),

        // Schemes against an opponent, also where the game already asks for him
        VigorAndCourageCardEAD or SelectOponentToDiscardCardVigorAndCourageEAD => new VigorAndCourage(),
        StealFromTheRichCardEAD => new StealFromTheRich(drawsFirst: true),
        SelectOpponentForStealFromTheRichCardEAD => new StealFromTheRich(drawsFirst: false),
        SelectOpponentToDiscardCardOfYourChoiceTriggerEAD or SelectOpponentToDiscardCardOfYourChoiceEAD =>
            new EliminateTheImpossibleCardEffect(),
        SelectOpponentForConfirmSuspicionsTriggerEAD or SelectOpponentForConfirmSuspicionsEAD => new ConfirmSuspitionCardEffect(),
        MasterOfDisguiseCardTriggerEAD or SelectPlayerForMasterOfDisguiseCardEAD => new MasterOfDisguiseEffect(),
        _ => null,
    };

    /// <summary>Every action keeps its place, because the conditions of the first one tell whether the option is open.</summary>
    private CardOption OptionOf(IReadOnlyList<ExpectedActionData_core> actions) => new(
        [.. actions.Select(action => Register(Create(action) ?? new NoEffect(), action))],
        actions.OfType<SpendRageEAD>().Sum(spend => spend.HowMany),
        actions.Any(action => action.CanBeSkipped == SkipStateType_core.CanBeSkipped));
}
