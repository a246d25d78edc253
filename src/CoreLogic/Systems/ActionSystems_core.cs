using System.Collections.Frozen;

namespace Orvane.Logic.ObjectCore;

/// <summary>
/// All kinds of a game. Finds the one that is responsible for a record by the record's exact class, and keeps those that build
/// lists in their order, which is the order in which choices are offered. Built once and shared by all games.
/// </summary>
public sealed class ActionSystems_core
{
    private readonly FrozenDictionary<Type, ActionSystem_core> _byPerformed;
    private readonly FrozenDictionary<Type, ActionSystem_core> _byExpected;
    private readonly FrozenDictionary<Type, ResultSystem_core> _byResult;

    /// <exception cref="ArgumentException">A class of records belongs to two kinds.</exception>
    public ActionSystems_core(IReadOnlyList<ActionSystem_core> actions, IReadOnlyList<ResultSystem_core> results)
    {
        ListBuilding = [.. actions.Where(system => system.UpdatesLists)];
        var answered = actions.Where(system => system.PerformedActionType is not null).ToList();
        _byPerformed = answered.ToDictionary(system => system.PerformedActionType!).ToFrozenDictionary();
        _byExpected = answered.ToDictionary(system => system.ExpectedActionType).ToFrozenDictionary();
        _byResult = results.ToDictionary(system => system.ResultActionType).ToFrozenDictionary();
    }

    internal ActionSystem_core[] ListBuilding { get; }

    /// <summary>For answers from outside: asking for the system of an unknown one is logged as a fault of the program.</summary>
    public bool Knows(PerformedActionData_core pad) => pad is PassingPAD_core || _byPerformed.ContainsKey(pad.GetType());

    public ActionSystem_core? GetResponsibleActionSystem(PerformedActionData_core pad)
    {
        if (_byPerformed.TryGetValue(pad.GetType(), out var system))
            return system;
        if (pad is not PassingPAD_core)
            DebugLogger_core.LogError($"Err while getting PerformedActionsSystem_core: {pad.GetType().FullName}");
        return null;
    }

    public ActionSystem_core? GetResponsibleActionSystem(ExpectedActionData_core ead)
    {
        if (_byExpected.TryGetValue(ead.GetType(), out var system))
            return system;
        DebugLogger_core.LogError($"Err while getting PerformedActionsSystem_core for {ead.GetType().FullName}");
        return null;
    }

    public ResultSystem_core? GetResponsibleResultSystem(ResultActionData_core rad)
    {
        if (_byResult.TryGetValue(rad.GetType(), out var system))
            return system;
        DebugLogger_core.LogError($"Err while getting ResultActionsSystem_core: {rad.GetType().FullName}");
        return null;
    }
}
