/*
 * Keeps a single number, the pile, and shows the engine how to change it and put it back. Kinds
 * ties the functions together: updates add choices to the list of expected actions, a legality
 * check limits the stones, and performing a choice goes through ChangePile. That method records
 * the old pile in a PileChangedRAD before SetPile writes the new one, and the result system hands
 * the recorded value back to SetPile.
 */
namespace CoreLogic.Tests;

/// <summary>
/// The smallest game that uses all of the engine: players take turns and add stones to a pile, a small handful or, while the pile
/// is low, a large one. A turn is a menu; its choices come from the kinds.
/// </summary>
internal sealed class ToyGame : GameModel_core
{
    /// <summary>
    /// One static table serves each ToyGame, so its functions take the game as an argument and must
    /// not hold on to one.
    /// </summary>
    private static readonly ActionSystems_core Kinds = new(
        [
            .. EngineKinds,
            new ActionSystem<ToyGame, TurnEAD>(),
            new ActionSystem<ToyGame, AddStonesEAD, AddStonesPAD>
            {
                Update = (game, expected) => game.OfferStones(expected),
                Legal = (_, pad) => pad.Stones is > 0 and < 4 ? ActionStatus_core.Ok : ActionStatus_core.NullValue,
                Perform = (game, pad) => game.AddStones(pad),
            },
            new ActionSystem<ToyGame, AddManyEAD, AddManyPAD>
            {
                Update = (game, expected) => game.OfferMany(expected),
                Perform = (game, _) => game.ChangePile(10),
            },
            new ActionSystem<ToyGame, CleanUpEAD, CleanUpPAD> { Automatic = (_, ead) => new CleanUpPAD(ead.OwnerPlayerId) },
        ],
        [.. EngineResults, new ResultSystem<ToyGame, PileChangedRAD>((game, rad) => game.SetPile(rad.Before))]);

    public ToyGame(int players = 2)
        : base(new NewGameData_core { GameName = "Toy" })
    {
        // The ids run from 0 and match the places in the list, which the turn order in AddStones
        // counts on.
        Players = [.. Enumerable.Range(0, players).Select(id => new ToyPlayer(id))];
        Randomizer.SetSeed(7);
    }

    public int Pile { get; private set; }

    public static DescribedTypes Types { get; } = new(
    [
        (64, typeof(ToyGame)), (65, typeof(ToyPlayer)), (66, typeof(TurnEAD)), (67, typeof(AddStonesEAD)), (68, typeof(AddStonesPAD)),
        (69, typeof(AddManyEAD)), (70, typeof(AddManyPAD)), (71, typeof(CleanUpEAD)), (72, typeof(CleanUpPAD)),
        (73, typeof(PileChangedRAD)),
        (74, typeof(PileIsLow)),
    ]);

    public override ToyGame GetCopy() => (ToyGame)base.GetCopy();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Pile = f.Value(nameof(Pile), Pile);
    }

    protected override ActionSystems_core InitActionSystems() => Kinds;

    /// <summary>
    /// Returns true when it has added something. A second pass finds the stones choice already
    /// there and returns false, so building can come to an end.
    /// </summary>
    private bool OfferStones(List<ExpectedActionData_core> expected)
    {
        if (expected.GetEADOfType<TurnEAD>() is not { } turn || expected.ListHasAnyEADOfType<AddStonesEAD>())
            return false;
        expected.Add(new AddStonesEAD(turn.OwnerPlayerId));
        return true;
    }

    /// <summary>Stands on the choice of the kind before it, so that building takes a second pass when their order is turned.</summary>
    private bool OfferMany(List<ExpectedActionData_core> expected)
    {
        if (expected.GetEADOfType<AddStonesEAD>() is not { } choice || expected.ListHasAnyEADOfType<AddManyEAD>())
            return false;
        expected.Add(new AddManyEAD(choice.OwnerPlayerId));
        return true;
    }

    private ActionStatus_core AddStones(AddStonesPAD pad)
    {
        // The list goes in front of what is still expected, so the clean-up comes before the next
        // turn. The remainder wraps the order: with 2 players, 1 is followed by (1 + 1) % 2 = 0.
        Timeline.AddListOfEAD([new CleanUpEAD(pad.OwnerPlayerId), new TurnEAD((pad.OwnerPlayerId + 1) % Players.Count)]);
        return ChangePile(pad.Stones);
    }

    private ActionStatus_core ChangePile(int stones)
    {
        // Has to run before SetPile: with 3 stones in the pile and 10 more to come, the record
        // must say 3, not 13.
        Timeline.AddRADToCurrentAction(new PileChangedRAD(Pile));
        return SetPile(Pile + stones);
    }

    /// <summary>
    /// Adds no record of its own, so that putting an old pile back doesn't count as a new change.
    /// </summary>
    private ActionStatus_core SetPile(int stones)
    {
        Pile = stones;
        return ActionStatus_core.Ok;
    }
}

internal sealed class ToyPlayer(int id) : Player_core(id, PlayerType.Human, $"Player {id}");

internal sealed class TurnEAD(int ownerId) : ExpectedActionData_core(ownerId, isVirtual: IsExpectedVirtual_core.True);

internal sealed class AddStonesEAD(int ownerId) : ExpectedActionData_core(ownerId);

internal sealed class AddStonesPAD(int ownerId, int stones) : PerformedActionData_core(ownerId)
{
    public int Stones { get; private set; } = stones;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Stones = f.Value(nameof(Stones), Stones);
    }
}

internal sealed class AddManyEAD : ExpectedActionData_core
{
    public AddManyEAD(int ownerId)
        : base(ownerId, SkipStateType_core.CanBeSkipped) => AddComponent(new PileIsLow());
}

internal sealed class AddManyPAD(int ownerId) : PerformedActionData_core(ownerId);

internal sealed class CleanUpEAD(int ownerId) : ExpectedActionData_core(ownerId, SkipStateType_core.CanNotBeSkipped,
    UndoStateType_core.CanBeUndo, IsExpectedVirtual_core.False, AutomationType_core.StaticAutomatic);

internal sealed class CleanUpPAD(int ownerId) : PerformedActionData_core(ownerId);

internal sealed class PileChangedRAD(int before) : ResultActionData_core
{
    public int Before { get; private set; } = before;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Before = f.Value(nameof(Before), Before);
    }
}

/// <summary>
/// A pile of 4 still allows the large handful, 5 no longer does. The cast ties the condition to
/// ToyGame.
/// </summary>
internal sealed class PileIsLow : ConditionComponent_core
{
    public override bool IsConditionFulfilled(GameModel_core gameModel) => ((ToyGame)gameModel).Pile < 5;
}
