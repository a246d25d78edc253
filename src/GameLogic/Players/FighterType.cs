namespace Orvane.Logic.Enums;

/// <summary>Kind of a fighter; the fighter type of a card says who may play it.</summary>
[Flags]
public enum FighterType
{
    Invalid = 0,
    Hero = 1,
    Sidekick = 2,
    Any = 3,
    Fog = 4,
}
