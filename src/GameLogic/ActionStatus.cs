namespace Orvane.Logic;

/// <summary>The game's own answers of rule operations, beside the engine's. Callers compare codes, not names.</summary>
public static class ActionStatus
{
    public static readonly ActionStatus_core FieldNotInRange = new(101);

    /// <summary>The fighter already stands there.</summary>
    public static readonly ActionStatus_core MoveToStartField = new(102);
    public static readonly ActionStatus_core NoCardInPile = new(103);
    public static readonly ActionStatus_core FighterNotInField = new(104);
    public static readonly ActionStatus_core WrongFighter = new(105);
    public static readonly ActionStatus_core FighterNotInList = new(106);
    public static readonly ActionStatus_core CardNotAtList = new(107);
    public static readonly ActionStatus_core NoOpponentInRange = new(108);
    public static readonly ActionStatus_core NoCasterOnBoard = new(108);
    public static readonly ActionStatus_core TooMuch = new(109);
    public static readonly ActionStatus_core NotEnough = new(110);
    public static readonly ActionStatus_core NULLInput = new(111);
    public static readonly ActionStatus_core FieldNotAtList = new(112);
    public static readonly ActionStatus_core FieldIsOccupied = new(113);
    public static readonly ActionStatus_core WrongAliceSize = new(114);
    public static readonly ActionStatus_core CurrentSchemeNULL = new(115);
    public static readonly ActionStatus_core CurrentFightNULL = new(116);
    public static readonly ActionStatus_core CurrentManeuverNULL = new(117);
    public static readonly ActionStatus_core InvalidTargetValue = new(117);
    public static readonly ActionStatus_core InvalidEnumType = new(118);
    public static readonly ActionStatus_core NoRageComponent = new(119);
}
