namespace Orvane.Logic.ObjectCore;

// What a player may do now. The first expected action is a seed: the kinds add choices to it until none has anything to add.
public abstract partial class GameModel_core
{
    /// <summary>Whoever is asked more often never comes to an end.</summary>
    private const int MaxPasses = 1001;

    /// <summary>The list that was built last and the owner it was built for. Every change of the timeline empties it.</summary>
    private List<ExpectedActionData_core> _choices = [];
    private int _choicesOwner = LogicConsts_core.InvalidId;

    public TimelineElement_core? GetFirstExpectedTimelineElement() => Timeline.GetFirstExpectedTimelineElement();

    public ExpectedActionData_core? GetFirstExpected() => Timeline.GetFirstExpected();

    public int GetFirstExpectedOwnerId() => Timeline.GetFirstExpected()?.OwnerPlayerId ?? LogicConsts_core.InvalidId;

    /// <summary>The first expected action when the player owns it.</summary>
    public ExpectedActionData_core? GetExpected(int playerId) => Timeline.getExpectedAction(playerId);

    /// <summary>All that the player may do now. The entries are the game's own objects: changing them changes the game.</summary>
    public List<ExpectedActionData_core> GenerateExpectedActionsList(int playerId) =>
        getExpectedActionsListForExpected(Timeline.getExpectedAction(playerId));

    /// <summary>The choices of whoever is first expected.</summary>
    public List<ExpectedActionData_core> generateExpectedActionsListForFirstAction() =>
        getExpectedActionsListForExpected(Timeline.GetFirstExpected());

    /// <summary>The choices that grow from a seed. Until the timeline changes, all seeds of one owner get the same answer.</summary>
    public List<ExpectedActionData_core> getExpectedActionsListForExpected(ExpectedActionData_core? seed) => [.. Choices(seed)];

    /// <summary>To be called by code that changes the timeline otherwise than by performing and undoing.</summary>
    public void invalidateCachedExpectedActionList() => _choicesOwner = LogicConsts_core.InvalidId;

    /// <summary>The choices as the engine keeps them: not to be changed, and gone with the next action.</summary>
    protected IReadOnlyList<ExpectedActionData_core> PeekExpectedActionsList(int playerId) => Choices(Timeline.getExpectedAction(playerId));

    private List<ExpectedActionData_core> Choices(ExpectedActionData_core? seed)
    {
        if (seed is null || seed.OwnerPlayerId != _choicesOwner || _choices.Count == 0)
            GenerateNewExpectedActionsListForExpected(seed);
        return _choices;
    }

    private void GenerateNewExpectedActionsListForExpected(ExpectedActionData_core? seed)
    {
        var choices = _choices;
        choices.Clear();
        _choicesOwner = LogicConsts_core.InvalidId;
        if (seed is not null)
            choices.Add(seed);

        AddChoicesOfAllKinds(choices);

        for (var i = choices.Count - 1; i >= 0; i--)
        {
            if (choices[i].IsVirtual == IsExpectedVirtual_core.True)
                choices.RemoveAt(i);
        }

        foreach (var choice in choices)
            MarkConditions(choice);
        _choicesOwner = seed?.OwnerPlayerId ?? LogicConsts_core.InvalidId;
    }

    /// <summary>Asks the kinds in their order, again and again, until all of them in a row had nothing to add.</summary>
    private void AddChoicesOfAllKinds(List<ExpectedActionData_core> choices)
    {
        var kinds = ActionSystems.ListBuilding;
        var silent = 0;
        for (var pass = 0; silent < kinds.Length; pass++)
        {
            if (pass == MaxPasses)
            {
                DebugLogger_core.LogError("Infinity loop, źle napisane UpdateExpectedActionList");
                return;
            }

            foreach (var kind in kinds)
            {
                silent = kind.UpdateExpectedActionsList(this, choices) ? 0 : silent + 1;
                if (silent == kinds.Length)
                    return;
            }
        }
    }

    private void MarkConditions(ExpectedActionData_core choice)
    {
        var mark = choice.GetFirstComponentOfType<ConditionNotFullfilled_Core>();
        var holds = choice.AllConditionFullfield(this);
        if (holds && mark is not null)
            choice.RemoveComponent(mark);
        else if (!holds && mark is null)
            choice.AddComponent(ConditionNotFullfilled);
    }
}
