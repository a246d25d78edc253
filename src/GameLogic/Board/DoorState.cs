namespace Orvane.Logic.Enums;

/// <summary>State of the door on a line between two spaces.</summary>
public enum DoorState
{
    Invalid = 0,
    Open = 1,
    Closed = 2,
}
