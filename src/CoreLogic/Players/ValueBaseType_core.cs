namespace Orvane.Logic;

/// <summary>How a statistic is stored.</summary>
public enum ValueBaseType_core { Invalid, Int, Float }
