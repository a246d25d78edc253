using System.Globalization;

namespace Orvane.Logic.ObjectCore;

/// <summary>The answer of every operation of the rules. The game adds codes of its own from 101 on.</summary>
public readonly record struct ActionStatus_core(int StatusCode) : IDescribedValue<ActionStatus_core>
{
    public static readonly ActionStatus_core Unknown = new(0);
    public static readonly ActionStatus_core UnknownError = new(1);
    public static readonly ActionStatus_core Ok = new(2);
    public static readonly ActionStatus_core ActionNotExpected = new(3);
    public static readonly ActionStatus_core TurnOwnerPlayerDoNotExist = new(4);
    public static readonly ActionStatus_core NoCurrentActionOnTimeline = new(5);
    public static readonly ActionStatus_core NoActionToUndoFotThisPlayer = new(6);
    public static readonly ActionStatus_core NoResponsibleSystem = new(7);
    public static readonly ActionStatus_core ActionCannotBeUndo = new(8);
    public static readonly ActionStatus_core ActionCannotBeSkipped = new(9);
    public static readonly ActionStatus_core NotAllConditionWereFullfilled = new(10);
    public static readonly ActionStatus_core ActionCancelled = new(11);
    public static readonly ActionStatus_core InvalidPlayerID = new(12);
    /// <summary>Shares its code with the next one: callers compare codes, not names.</summary>
    public static readonly ActionStatus_core InvalidEnumValue = new(13);
    public static readonly ActionStatus_core PlayerIsAlreadyOfType = new(13);
    public static readonly ActionStatus_core NoAutomaticAction = new(14);
    public static readonly ActionStatus_core NullValue = new(15);
    public static readonly ActionStatus_core ExpectedIsNull = new(16);

    public override string ToString() => StatusCode.ToString(CultureInfo.InvariantCulture);

    public ActionStatus_core Described(StateFields f) => new(f.Value(nameof(StatusCode), StatusCode));
}
