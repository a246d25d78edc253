namespace Core;

/// <summary>What a counter is stored under, and as what kind of number. Its own number is its place in the list.</summary>
public sealed record StatisticStruct(string StatKeyName, ValueBaseType_core ValueBaseType = ValueBaseType_core.Int);
