/*
 * Feeds hand-made effect definitions through CardEffectsInterpreter and checks the actions that
 * come out. Most tests go through Build, which puts one effect on a card, interprets it for the
 * owner and returns the action, or null when the interpreter leaves the effect out. The generic
 * Build also checks the action's exact type, so a test can read its properties directly. Two tests
 * write whole cards instead, because they check how several effects or nested options behave
 * together.
 */
namespace GameLogic.Tests.Decks;

public sealed class EffectTypeTests
{
    /// <summary>
    /// Player 1 rather than 0, so an owner id left at its default of 0 fails the comparisons below.
    /// </summary>
    private const int Owner = 1;

    /// <summary>
    /// Taken from the enum itself, so a newly added effect type is tested without touching this
    /// list, and fails until EffectTypes.Find knows it.
    /// </summary>
    public static TheoryData<CardEffectType> AllTypes =>
        [.. Enum.GetValues<CardEffectType>().Where(type => type != CardEffectType.Invalid)];

    [Theory]
    [MemberData(nameof(AllTypes))]
    public void Every_type_builds_an_action_for_its_owner_and_refuses_too_few_modifiers(CardEffectType type)
    {
        // How many numbers the type reads, or the NoModifiers marker; the refusals below are
        // derived from it.
        var read = EffectTypes.Find(type)!.ModifiersRead;

        // Six numbers have to be enough for the longest effect type. A type that reads seven would
        // need a longer list here, or its action would be null.
        var action = Build(type, [1, 1, 1, 1, 1, 1]);

        // Removing a fighter is addressed to the controller instead of a player; the other types
        // are addressed to the card's owner.
        Assert.Equal(type == CardEffectType.RemoveFighterFromBoard ? LogicConsts_core.ControllerActionPlayerID : Owner,
            GameModel.GetEffectTargetPlayerID(action));
        Assert.True(action!.HasComponentOfType<CardEffectTag>());
        // A missing list is accepted exactly for types marked NoModifiers. The others have to be
        // left out rather than throw.
        Assert.Equal(read == EffectType.NoModifiers, Build(type, null) is not null);
        // One number short must give no action: a type that reads 2 gets an array of one zero. The
        // guard also keeps the array length from going negative.
        if (read > 0)
            Assert.Null(Build(type, new int[read - 1]));
    }

    [Fact]
    public void Movement_follows_its_modifiers()
    {
        // 888 and 999 act as markers, not amounts: 888 as the distance becomes any space in the
        // fighter's zone, and 999 in the last place becomes any number of fighters.
        var anywhere = Build<StartMovementTriggerEAD>(CardEffectType.MoveFighter, 1, 6, 888, 0, 1, 999);
        Assert.Equal(
            (1, FighterTypeToMove.YourHero, new HowManyMovePoints(HowManyMovePoints.MovePointType.AnySpaceInFightersZone, 888), true,
                HowManyFighters.AnyNumber, false),
            (anywhere.HowManyCardsCanBeUsedToBoost, anywhere.TypeToMove, anywhere.HowManyMovePointsPerFighter,
                anywhere.PassThroughOccupation,
                anywhere.HowManyFightersCanMakeMove, anywhere.CanUseDoors));

        // Plain numbers stay plain: distance 3 is a concrete 3 and the last 1 is one fighter. The
        // fifth number is 2 here and 1 above, and passing through occupied spaces turns from true
        // to false with it.
        var threeSteps = Build<StartMovementTriggerEAD>(CardEffectType.MoveFighter, 0, 3, 3, 0, 2, 1);
        Assert.Equal(
            (new HowManyMovePoints(HowManyMovePoints.MovePointType.Concrete, 3), false, new HowManyFighters(1)),
            (threeSteps.HowManyMovePointsPerFighter, threeSteps.PassThroughOccupation, threeSteps.HowManyFightersCanMakeMove));
    }

    /// <summary>
    /// Each row pairs a distance with a mover code. Distance 0 gives an Invalid kind with -1
    /// points, 2 is concrete, and 999 and 888 pick a kind of space while staying on as the points.
    /// Mover 3 names nobody here, so its target is Invalid with value -1.
    /// </summary>
    [Theory]
    [InlineData(0, 13, HowManyFogMovePoints.MovePointType.Invalid, -1, Target.TargetType.SchemeOpponent, 0)]
    [InlineData(2, 2, HowManyFogMovePoints.MovePointType.Concrete, 2, Target.TargetType.BattleOpponent, 0)]
    [InlineData(999, 14, HowManyFogMovePoints.MovePointType.AnySpace, 999, Target.TargetType.Player, 0)]
    [InlineData(888, 3, HowManyFogMovePoints.MovePointType.AnyUnoccupiedSpace, 888, Target.TargetType.Invalid, -1)]
    public void Fog_moves_as_far_as_told_by_the_hand_of_whom_it_is_told(
        int far, int mover, HowManyFogMovePoints.MovePointType kind, int points, Target.TargetType target, int value)
    {
        // The first and third numbers stay fixed: 999 gives any number of fogs and 2 gives any
        // fog.
        var movement = Build<StartFogMovementTriggerEAD>(CardEffectType.MoveFog, 999, far, 2, mover);

        Assert.Equal((HowManyFighters.AnyNumber, new HowManyFogMovePoints(kind, points), FogTypeToMove.AnyFog, new Target(target, value)),
            (movement.HowManyFogs, movement.HowManyMovePoints, movement.FogType, movement.Target));
    }

    [Fact]
    public void Modifiers_name_fighters_cards_and_sides()
    {
        // -1 means no particular fighter, while 0 is a real index and gives the owner's first
        // fighter, so the two must not be merged.
        Assert.Equal(FighterID.Invalid, Build<RemoveFighterFromBoardEAD>(CardEffectType.RemoveFighterFromBoard, -1).FighterID);
        Assert.Equal(new FighterID(Owner, 0), Build<RemoveFighterFromBoardEAD>(CardEffectType.RemoveFighterFromBoard, 0).FighterID);
        Assert.Equal([new CardID(Owner, 4, 1)],
            Build<GetSpecificCardsFromDeckAndDiscardEAD>(CardEffectType.GetSpecificCardFromDeck, 4, 1).Cards);
        // The last number picks the side: 2 is the enemy and 4 gives Invalid. The fighter stays
        // the scheme's caster, as the first number is 2 in both.
        Assert.Equal((FighterID.SchemeCaster, FighterAffiliation.Enemy), FighterInZone(2));
        Assert.Equal((FighterID.SchemeCaster, FighterAffiliation.Invalid), FighterInZone(4));

        static (FighterID, FighterAffiliation) FighterInZone(int side)
        {
            var action = Build<SelectFighterToDealDamageInFighterZoneTriggerEAD>(CardEffectType.DealDamageToFighterInSameZone, 2, side);
            return (action.FighterID, action.TargetFighterAffiliation);
        }
    }

    [Fact]
    public void An_action_names_the_very_copy_of_the_card_that_it_comes_from() =>
        Assert.Equal(new CardID(Owner, 5, 2), Build(CardEffectType.DrawCard, [])!.GetFirstComponentOfType<CardSource>()!.CardID);

    [Fact]
    public void A_choice_holds_the_actions_of_each_option_and_never_a_further_choice()
    {
        // The first option mixes one usable effect with an Invalid one and a nested choice, both
        // of which have to vanish without taking the option with them.
        var card = new ScriptableCard
        {
            ScriptableCardEffects = [Effect(CardEffectType.SelectOptionsFromList, [1, 2])],
            SelectableOpionsSets =
            [
                new([Effect(CardEffectType.DrawCard, null), Effect(CardEffectType.Invalid, null),
                    Effect(CardEffectType.SelectOptionsFromList, [1, 1])]),
                new([Effect(CardEffectType.GainRage, [1])]),
            ],
        };

        var choice =
            (SelectOptionsFromListEAD)CardEffectsInterpreter.GetCardEffectsFromScriptableCard(Owner, card, 0).Single().ExpectedToInvoke;

        Assert.Equal((1, 2), (choice.MinToActionsToChoose, choice.MaxActionsToChoose));
        // Single also proves that nothing else was left in either option.
        Assert.Equal([typeof(DrawCardEAD), typeof(IncreaseRageEAD)],
            choice.ActionsToChooseFrom!.Select(option => option.Single().GetType()));
    }

    [Fact]
    public void What_cannot_be_read_is_left_out_and_the_rest_plays()
    {
        // Two of the six survive: the first DrawCard and the last GainRage. The others fall to an
        // Invalid type, an empty list where a number is needed, null conditions, and a health
        // range given one number.
        var card = new ScriptableCard
        {
            ScriptableCardEffects =
            [
                Effect(CardEffectType.DrawCard, null), Effect(CardEffectType.Invalid, null), Effect(CardEffectType.GainRage, []),
                new(CardEffectType.DrawCard, TimingType.FightAfter, [], CardEffectConditions: null),
                new(CardEffectType.DrawCard, TimingType.FightAfter, [], [new(BasicConditionsType.HasFighterHealthInRange, [1])]),
                Effect(CardEffectType.GainRage, [1]) with { Timming = TimingType.FightStart },
            ],
        };

        var effects = CardEffectsInterpreter.GetCardEffectsFromScriptableCard(Owner, card, 0);

        // The survivors keep their printed order and their own timing.
        Assert.Equal([(TimingType.FightAfter, typeof(DrawCardEAD)), (TimingType.FightStart, typeof(IncreaseRageEAD))],
            effects.Select(effect => (effect.Timming, effect.ExpectedToInvoke.GetType())));
    }

    /// <summary>
    /// IsType fails on null and on a derived type, so callers get exactly the action they name.
    /// </summary>
    private static T Build<T>(CardEffectType type, params int[] modifiers) where T : ExpectedActionData_core =>
        Assert.IsType<T>(Build(type, modifiers));

    /// <summary>
    /// Null means that the interpreter left the effect out. SingleOrDefault throws if one
    /// definition ever yields two effects.
    /// </summary>
    private static ExpectedActionData_core? Build(CardEffectType type, int[]? modifiers)
    {
        var card = new ScriptableCard { CardId = 5, ScriptableCardEffects = [Effect(type, modifiers)] };
        return CardEffectsInterpreter.GetCardEffectsFromScriptableCard(Owner, card, indexOfCopy: 2).SingleOrDefault()?.ExpectedToInvoke;
    }

    /// <summary>
    /// Conditions are an empty list, not null: an effect whose conditions are null is left out, and
    /// the tests would fail for the wrong reason.
    /// </summary>
    private static ScriptableCardEffect Effect(CardEffectType type, int[]? modifiers) => new(type, TimingType.FightAfter, modifiers, []);
}
