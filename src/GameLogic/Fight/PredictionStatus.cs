namespace Orvane.Logic.Enums;

/// <summary>Outcome of a guess of an attack card's value.</summary>
public enum PredictionStatus
{
    Invalid = 0,
    Success = 1,
    Failed = 2,
}
