namespace Orvane.Logic.Enums;

/// <summary>Which fog tokens a fog movement lets move.</summary>
public enum FogTypeToMove
{
    Invalid = 0,
    Concrete = 1,
    AnyFog = 2,
    NotLastMoved = 3,
    UnderInvisibleMan = 4,
}
