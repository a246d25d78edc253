/*
 * Maps classes to numbers and back, so that a class can be stored as a number and found again. The
 * constructor joins the caller's list with the engine's own, checks both for clashes and freezes
 * two opposite dictionaries from the same entries. After that Find and IdOf only look up, and
 * nothing can be added.
 */
using System.Collections.Frozen;

namespace Orvane.Logic;

/// <summary>
/// The closed list of classes that saved data may hold, each with a number that never changes.
/// The engine's own classes have the numbers below <see cref="FirstFreeId"/>.
/// </summary>
public sealed class DescribedTypes
{
    public const int FirstFreeId = 64;

    /// <summary>
    /// A new engine class takes an unused number below FirstFreeId; renumbering an entry would make
    /// existing saved data name a different class.
    /// </summary>
    private static readonly (int Id, Type Type)[] Engine =
    [
        (1, typeof(Timeline_core)),
        (2, typeof(TimelineElement_core)),
        (3, typeof(SkipPAD_Core)),
        (4, typeof(CancelPAD_Core)),
        (5, typeof(ConditionNotFullfilledPAD_Core)),
        (6, typeof(ActionInsertedToTimelineRAD_core)),
        (7, typeof(CancelledTag_Core)),
        (8, typeof(ConditionNotFullfilled_Core)),
        (9, typeof(AlwaysLegalTag_core)),
        (10, typeof(DoneAutomaticallyTag_Core)),
        (11, typeof(ConcreteExpected_core)),
        (12, typeof(AutomationTypeComponent_core)),
        (13, typeof(ExpectedActionDataSource_core)),
        (14, typeof(ReferencedTimelineElementID_core)),
        (15, typeof(ChangeCurrentTurnTypeEAD_core)),
        (16, typeof(ChangeCurrentTurnTypePAD_core)),
        (17, typeof(CurrentTurnTypeChangedRAD_core)),
        (18, typeof(ChangePlayerTypeEAD_core)),
        (19, typeof(ChangePlayerTypePAD_core)),
        (20, typeof(PlayerTypeChangedRAD_core)),
        (21, typeof(CurrentRoundNumberChangedRAD_core)),
        (22, typeof(TutorialData_core)),
        (23, typeof(TutorialDummyEAD_core)),
        (24, typeof(TutorialDummyPAD_core)),
        (25, typeof(TutorialLoadChapterEAD_core)),
        (26, typeof(TutorialLoadChapterPAD_core)),
        (27, typeof(Randomizer_core)),
        (28, typeof(NewGameData_core)),
        (29, typeof(NewPlayerData_core)),
        (30, typeof(MoveInfo_core)),
        (31, typeof(ExpectedActionsDroppedRAD_core)),
    ];

    private readonly FrozenDictionary<int, Type> _types;
    private readonly FrozenDictionary<Type, int> _ids;

    /// <exception cref="ArgumentException">Two classes share a number, a class stands in the list twice, or a number belongs to the
    /// engine.</exception>
    public DescribedTypes(IEnumerable<(int Id, Type Type)> types)
    {
        var all = new Dictionary<int, Type>();
        foreach (var (id, type) in types)
        {
            // This keeps the caller's numbers at 64 or above, so the engine entries added below
            // can't collide with them.
            if (id < FirstFreeId)
                throw new ArgumentException($"{type.Name} has the number {id}; the numbers below {FirstFreeId} are the engine's.");
            // TryAdd keeps the first entry, which lets the message name both classes.
            if (!all.TryAdd(id, type))
                throw new ArgumentException($"{type.Name} and {all[id].Name} share the number {id}.");
        }

        foreach (var (id, type) in Engine)
            all.Add(id, type);
        _types = all.ToFrozenDictionary();
        // Swapping key and value makes the class the key, so a class listed under two numbers
        // throws an ArgumentException here, even if one of them is the engine's.
        _ids = all.ToFrozenDictionary(entry => entry.Value, entry => entry.Key);
    }

    /// <summary>
    /// An unknown number gives null, and the caller decides what that means, whereas IdOf throws
    /// for an unlisted class.
    /// </summary>
    public Type? Find(int id) => _types.GetValueOrDefault(id);

    /// <summary>
    /// The lookup takes the exact class: a derived class needs its own entry even when its base
    /// class is listed.
    /// </summary>
    public int IdOf(Type type) => _ids.TryGetValue(type, out var id)
        ? id
        : throw new InvalidOperationException($"{type} is missing in the list of classes that can be saved.");
}
