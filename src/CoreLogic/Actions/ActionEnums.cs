namespace Orvane.Logic;

/// <summary>How an expected action may be performed automatically.</summary>
public enum AutomationType_core { Invalid, StaticAutomatic, DynamicAutomatic, Never }

/// <summary>Whether the model checks that an action is legal.</summary>
public enum GameModelSafetyLevel_core { Invalid, Normal, DisableLegalChecks }

/// <summary>How automatic actions are searched after a manual one.</summary>
public enum TurnType_core { Invalid, Parallel, InSeries }

public enum SkipStateType_core { Invalid, CanBeSkipped, CanNotBeSkipped }

public enum UndoStateType_core { Invalid, CanBeUndo, CanNotBeUndo, ItDepends }

/// <summary>A virtual expected action is a menu: it only makes the kinds add concrete choices.</summary>
public enum IsExpectedVirtual_core { Invalid, True, False }

/// <summary>An answer that may also be missing.</summary>
public enum Boolean_core { Invalid, True, False }

public enum PerformType_Core { Unknow, Automatically, Manually }
