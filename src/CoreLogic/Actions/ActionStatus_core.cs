/*
 * Represents the outcome of an operation as a number with an optional name for reading. Equality,
 * hash and text all rest on the number, so a status that was stored and read back without its name
 * still matches the constant here. Changing a number therefore changes what stored statuses mean.
 */
using System.Globalization;

namespace Orvane.Logic.ObjectCore;

/// <summary>The answer of every operation of the rules. The game adds codes of its own from 101 on.</summary>
/// <param name="Name">For people only: statuses with the same code are equal, and a stored one has no name.</param>
public readonly record struct ActionStatus_core(int statusCode, string? Name = null) : IDescribedValue<ActionStatus_core>
{
    /// <summary>
    /// Equals default(ActionStatus_core), whose code is 0 too, so a status that was never set reads
    /// as Unknown.
    /// </summary>
    public static readonly ActionStatus_core Unknown = new(0, nameof(Unknown));
    public static readonly ActionStatus_core UnknownError = new(1, nameof(UnknownError));
    public static readonly ActionStatus_core Ok = new(2, nameof(Ok));
    public static readonly ActionStatus_core ActionNotExpected = new(3, nameof(ActionNotExpected));
    public static readonly ActionStatus_core TurnOwnerPlayerDoNotExist = new(4, nameof(TurnOwnerPlayerDoNotExist));
    public static readonly ActionStatus_core NoCurrentActionOnTimeline = new(5, nameof(NoCurrentActionOnTimeline));
    public static readonly ActionStatus_core NoActionToUndoFotThisPlayer = new(6, nameof(NoActionToUndoFotThisPlayer));
    public static readonly ActionStatus_core NoResponsibleSystem = new(7, nameof(NoResponsibleSystem));
    public static readonly ActionStatus_core ActionCannotBeUndo = new(8, nameof(ActionCannotBeUndo));
    public static readonly ActionStatus_core ActionCannotBeSkipped = new(9, nameof(ActionCannotBeSkipped));
    public static readonly ActionStatus_core NotAllConditionWereFullfilled = new(10, nameof(NotAllConditionWereFullfilled));
    public static readonly ActionStatus_core ActionCancelled = new(11, nameof(ActionCancelled));
    public static readonly ActionStatus_core InvalidPlayerID = new(12, nameof(InvalidPlayerID));
    /// <summary>Shares its code with the next one: callers compare codes, not names.</summary>
    public static readonly ActionStatus_core InvalidEnumValue = new(13, nameof(InvalidEnumValue));
    /// <summary>
    /// Equal to InvalidEnumValue in comparisons and as a dictionary key; just the Name tells the
    /// two apart.
    /// </summary>
    public static readonly ActionStatus_core PlayerIsAlreadyOfType = new(13, nameof(PlayerIsAlreadyOfType));
    public static readonly ActionStatus_core NoAutomaticAction = new(14, nameof(NoAutomaticAction));
    public static readonly ActionStatus_core NullValue = new(15, nameof(NullValue));
    public static readonly ActionStatus_core ExpectedIsNull = new(16, nameof(ExpectedIsNull));

    /// <summary>
    /// Replaces the generated comparison, which would include Name. The record's == and != go
    /// through this method, so new(2) == Ok is true.
    /// </summary>
    public bool Equals(ActionStatus_core other) => statusCode == other.statusCode;

    /// <summary>
    /// Has to use the same field as Equals, or equal statuses with different names could land in
    /// different hash buckets.
    /// </summary>
    public override int GetHashCode() => statusCode;

    /// <summary>
    /// Gives the bare code, for example "2" for Ok, in the same form under any culture.
    /// </summary>
    public override string ToString() => statusCode.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Returns a new status because the struct is readonly. The name isn't handed to the fields and
    /// is lost here. The key is a literal, so renaming the parameter doesn't change it.
    /// </summary>
    public ActionStatus_core Described(StateFields f) => new(f.Value("StatusCode", statusCode));
}
