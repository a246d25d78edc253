namespace Orvane.Logic.Enums;

/// <summary>What the tooltip of a space tells.</summary>
public enum BoardFieldState
{
    NoState = 0,
    Fog = 1,
    SecretPassage = 2,
    FogAndSecretPassage = 3,
}
