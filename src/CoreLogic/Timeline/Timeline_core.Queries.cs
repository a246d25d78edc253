using System.Globalization;
using System.Text;

namespace Orvane.Logic.ObjectCore;

// Questions about what is expected and what was done. Everywhere a player id of -1 stands for any owner, and "a T" for the
// class itself or one derived from it. The done list is walked from its newest element.
public sealed partial class Timeline_core
{
    public TimelineElement_core? GetFirstExpectedTimelineElement() => _expected.Count > 0 ? _expected[0] : null;

    public ExpectedActionData_core? GetFirstExpected() => GetFirstExpectedTimelineElement()?.EAD;

    /// <summary>The first expected element when the player owns it. Who is expected further down the list has to wait.</summary>
    public TimelineElement_core? getExpectedTimelineElementFromExpectedAction(int playerId) =>
        GetFirstExpectedTimelineElement() is { } first && first.EAD.OwnerPlayerId == playerId ? first : null;

    public ExpectedActionData_core? getExpectedAction(int playerId) => getExpectedTimelineElementFromExpectedAction(playerId)?.EAD;

    public int GetIndexOfFistEADOfType<T>(int playerId)
    {
        for (var i = 0; i < _expected.Count; i++)
        {
            if (IsOf<T>(_expected[i], playerId))
                return i;
        }

        return -1;
    }

    public List<TimelineElement_core> GetExpectedTimelineElementOfExpectedType<T>(int ownerId) =>
        _expected.FindAll(element => IsOf<T>(element, ownerId));

    public TimelineElement_core? GetLastDoneTimelineElement() => DoneActions.Count > 0 ? DoneActions[^1] : null;

    /// <summary>The player's done element that stands <paramref name="offset"/> places back from his newest one.</summary>
    public TimelineElement_core? GetLastDoneTimelineElement(int playerId, int offset)
    {
        if (offset < 0)
            return null;
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            var element = DoneActions[i];
            if ((playerId == -1 || element.EAD.OwnerPlayerId == playerId) && offset-- == 0)
                return element;
        }

        return null;
    }

    public PerformedActionData_core? GetLastPerformedAction(int offset = 0) =>
        offset >= 0 && offset < DoneActions.Count ? DoneActions[^(offset + 1)].PAD : null;

    public TimelineElement_core? GetLastDoneTimelineElementFromDoneActions(int playerId, bool includeControllerActionPlayerID)
    {
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            var owner = DoneActions[i].EAD.OwnerPlayerId;
            if (playerId == -1 || owner == playerId
                || (includeControllerActionPlayerID && owner == LogicConsts_core.ControllerActionPlayerID))
                return DoneActions[i];
        }

        return null;
    }

    public TimelineElement_core? GetDoneTimelineListElementWithId(int id)
    {
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (DoneActions[i].Id == id)
                return DoneActions[i];
        }

        return null;
    }

    /// <summary>The last manual step with the automatic ones that followed it, oldest first. Dropped expectations are no steps.</summary>
    public List<TimelineElement_core> GetAllLastDoneTimelineElements()
    {
        var first = DoneActions.Count - 1;
        while (first > 0 && !DoneActions[first].WasDoneManually)
            first--;
        return first < 0 ? [] : [.. DoneActions.Skip(first).Where(element => element.PAD is not null)];
    }

    /// <summary>Newest first.</summary>
    public List<TimelineElement_core> GetDoneTimelineElementOfExpectedType<T>(int ownerId)
    {
        var found = new List<TimelineElement_core>();
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (IsOf<T>(DoneActions[i], ownerId))
                found.Add(DoneActions[i]);
        }

        return found;
    }

    /// <summary>The unbroken run of the newest done elements that are Ts of the owner.</summary>
    public List<TimelineElement_core> GetDoneTimelineElementOfExpectedTypeUntilOtherAction<T>(int ownerId)
    {
        var found = new List<TimelineElement_core>();
        for (var i = DoneActions.Count - 1; i >= 0 && IsOf<T>(DoneActions[i], ownerId); i--)
            found.Add(DoneActions[i]);
        return found;
    }

    /// <summary>Answers, newest first, up to and including the owner's newest T.</summary>
    public List<PerformedActionData_core> GetAllDoneActionsUntilTIncludingT<T>(int ownerID)
    {
        var found = new List<PerformedActionData_core>();
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (DoneActions[i].PAD is not { } pad)
                continue;
            found.Add(pad);
            if (pad is T && (ownerID == -1 || pad.OwnerPlayerId == ownerID))
                break;
        }

        return found;
    }

    /// <summary>The owner's answers that are Ts, newest first, until he answered a U or somebody else a T.</summary>
    public List<PerformedActionData_core> GetGetDoneActionOfTypeExpectedTypeTUntilU<T, U>(int ownerId)
    {
        var found = new List<PerformedActionData_core>();
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (DoneActions[i].PAD is not { } pad)
                continue;
            var isOwners = ownerId == -1 || pad.OwnerPlayerId == ownerId;
            if (isOwners && pad is T)
                found.Add(pad);
            else if (isOwners ? pad is U : pad is T)
                break;
        }

        return found;
    }

    /// <summary>The same for what was expected.</summary>
    public List<TimelineElement_core> GetGetDoneTimelineElementOfTypeExpectedTypeTUntilU<T, U>(int ownerId)
    {
        var found = new List<TimelineElement_core>();
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            var ead = DoneActions[i].EAD;
            var isOwners = ownerId == -1 || ead.OwnerPlayerId == ownerId;
            if (isOwners && ead is T)
                found.Add(DoneActions[i]);
            else if (isOwners ? ead is U : ead is T)
                break;
        }

        return found;
    }

    public TimelineElement_core? GetLastDoneActionWithCertainPAD(PerformedActionData_core pad)
    {
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (DoneActions[i].PAD?.GetType() == pad.GetType())
                return DoneActions[i];
        }

        return null;
    }

    /// <summary>The newest element that is a T, unless a G is newer.</summary>
    public TimelineElement_core? GetLastDoneTimelineElementWithEADOfTypeTBeforeTypeG<T, G>()
    {
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (DoneActions[i].EAD is T)
                return DoneActions[i];
            if (DoneActions[i].EAD is G)
                return null;
        }

        return null;
    }

    /// <summary>How many Ts stand side by side around this moment, done and expected.</summary>
    public int GetSoroundingActionsOfTypeCount<T>(int playerId)
    {
        var done = 0;
        while (done < DoneActions.Count && IsOf<T>(DoneActions[^(done + 1)], playerId))
            done++;
        var expected = 0;
        while (expected < _expected.Count && IsOf<T>(_expected[expected], playerId))
            expected++;
        return done + expected;
    }

    public void DebugLogExpected()
    {
        var text = new StringBuilder();
        foreach (var element in _expected)
            text.Append(CultureInfo.InvariantCulture, $"{element.EAD.GetType().FullName} : {element.EAD.OwnerPlayerId}, ");
        DebugLogger_core.Log(text, DebugLogType.Untyped);
    }

    public void DebugLastDone(int howMany = -1)
    {
        var text = new StringBuilder();
        foreach (var element in DoneActions.AsSpan()[(howMany < 0 ? 0 : Math.Max(0, DoneActions.Count - howMany))..])
        {
            if (element.PAD is { } pad)
                text.Append(CultureInfo.InvariantCulture, $"{pad.GetType().FullName} : {pad.OwnerPlayerId}, ");
        }

        DebugLogger_core.Log(text, DebugLogType.Untyped);
    }
}
