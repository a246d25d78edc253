/*
 * Builds the entries that tie a kind of record to its number and to the system that runs its
 * rules. An action kind pairs an expected action with its answer, a menu has no answer of its own,
 * and a result carries only what undoes it. The rule methods are looked up by a name prefix and
 * the record type, so their names are part of the wiring.
 */
namespace Orvane.Logic;

/// <summary>
/// A line of <see cref="ActionKinds"/>: the records of one kind, their numbers in saved games, and the rules behind them.
/// </summary>
internal sealed record ActionKind
{
    /// <summary>
    /// Results count up from 500 and actions from 1000, so a result's number has to stay below 500
    /// to keep them apart.
    /// </summary>
    private const int FirstResult = 500;
    private const int FirstAction = 1000;

    public required IReadOnlyList<(int Id, Type Type)> Records { get; init; }
    public ActionSystem_core? System { get; init; }
    public ResultSystem_core? ResultSystem { get; init; }
    public bool IsChoice { get; private init; }

    public static ActionKind Kind<TEad, TPad>(int number)
        where TEad : ExpectedActionData_core where TPad : PerformedActionData_core => new()
        {
            // A number takes two ids, the even one for the expected action and the odd one for its
            // answer: 3 gives 1006 and 1007.
            Records = [(FirstAction + 2 * number, typeof(TEad)), (FirstAction + 2 * number + 1, typeof(TPad))],
            System = new ActionSystem<GameModel, TEad, TPad>
            {
                Update = RuleMethods.Find<Func<GameModel, List<ExpectedActionData_core>, bool>>("updateExpectedActionsList_", typeof(TEad)),
                Legal = RuleMethods.Find<Func<GameModel, TPad, ActionStatus_core>>("isActionLegal_", typeof(TPad)),
                Perform = RuleMethods.Find<Func<GameModel, TPad, ActionStatus_core>>("performAction_", typeof(TPad)),
                Undo = RuleMethods.Find<Func<GameModel, TPad, ActionStatus_core>>("undoPerformAction_", typeof(TPad)),
                CanUndo = RuleMethods.Find<Func<GameModel, TPad, ActionStatus_core>>("canActionBeUndo_", typeof(TPad)),
            },
        };

    /// <summary>A kind whose answer is a player's choice.</summary>
    public static ActionKind Choice<TEad, TPad>(int number)
        where TEad : ExpectedActionData_core where TPad : PerformedActionData_core =>
        Kind<TEad, TPad>(number) with { IsChoice = true };

    /// <summary>A kind that is never answered itself: the rules put the choices beside it.</summary>
    public static ActionKind Menu<TEad>(int number) where TEad : ExpectedActionData_core => new()
    {
        // Shares its numbering with Kind, so a number used here can't serve there too; the odd id
        // stays free.
        Records = [(FirstAction + 2 * number, typeof(TEad))],
        System = new ActionSystem<GameModel, TEad>(),
    };

    public static ActionKind Result<TRad>(int number) where TRad : ResultActionData_core => new()
    {
        // Number 4 becomes 504. A result without an undoResult_ method throws while the entry is
        // built, not later during an undo.
        Records = [(FirstResult + number, typeof(TRad))],
        ResultSystem = new ResultSystem<GameModel, TRad>(
            RuleMethods.Find<Func<GameModel, TRad, ActionStatus_core>>("undoResult_", typeof(TRad))
            ?? throw new InvalidOperationException($"Nothing undoes a {typeof(TRad).Name}.")),
    };
}
