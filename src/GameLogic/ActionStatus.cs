/*
 * Builds each answer once, when the class is initialised, from a number and the field's own name.
 * The nameof ties the text to the field, so renaming a field changes the text and leaves the
 * number alone. Changing a number changes what callers compare. The numbers follow the order of
 * the list from 101 to 119, and two of them stand for a pair of answers each.
 */
namespace Orvane.Logic;

/// <summary>The game's own answers of rule operations, beside the engine's. Callers compare codes, not names.</summary>
public static class ActionStatus
{
    public static readonly ActionStatus_core FieldNotInRange = new(101, nameof(FieldNotInRange));

    /// <summary>The fighter already stands there.</summary>
    public static readonly ActionStatus_core MoveToStartField = new(102, nameof(MoveToStartField));
    public static readonly ActionStatus_core NoCardInPile = new(103, nameof(NoCardInPile));
    public static readonly ActionStatus_core FighterNotInField = new(104, nameof(FighterNotInField));
    public static readonly ActionStatus_core WrongFighter = new(105, nameof(WrongFighter));
    public static readonly ActionStatus_core FighterNotInList = new(106, nameof(FighterNotInList));
    public static readonly ActionStatus_core CardNotAtList = new(107, nameof(CardNotAtList));
    public static readonly ActionStatus_core NoOpponentInRange = new(108, nameof(NoOpponentInRange));
    /// <summary>
    /// Carries 108 like NoOpponentInRange, so a comparison of codes treats both as one answer; only
    /// the name tells them apart.
    /// </summary>
    public static readonly ActionStatus_core NoCasterOnBoard = new(108, nameof(NoCasterOnBoard));
    public static readonly ActionStatus_core TooMuch = new(109, nameof(TooMuch));
    public static readonly ActionStatus_core NotEnough = new(110, nameof(NotEnough));
    public static readonly ActionStatus_core NULLInput = new(111, nameof(NULLInput));
    public static readonly ActionStatus_core FieldNotAtList = new(112, nameof(FieldNotAtList));
    public static readonly ActionStatus_core FieldIsOccupied = new(113, nameof(FieldIsOccupied));
    public static readonly ActionStatus_core WrongAliceSize = new(114, nameof(WrongAliceSize));
    public static readonly ActionStatus_core CurrentSchemeNULL = new(115, nameof(CurrentSchemeNULL));
    public static readonly ActionStatus_core CurrentFightNULL = new(116, nameof(CurrentFightNULL));
    public static readonly ActionStatus_core CurrentManeuverNULL = new(117, nameof(CurrentManeuverNULL));
    /// <summary>
    /// Carries 117 like CurrentManeuverNULL, so a check for that code accepts either of the two.
    /// </summary>
    public static readonly ActionStatus_core InvalidTargetValue = new(117, nameof(InvalidTargetValue));
    public static readonly ActionStatus_core InvalidEnumType = new(118, nameof(InvalidEnumType));
    public static readonly ActionStatus_core NoRageComponent = new(119, nameof(NoRageComponent));
}
