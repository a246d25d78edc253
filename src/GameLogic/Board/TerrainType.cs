namespace Orvane.Logic.Enums;

/// <summary>The zones of a space, a bit each. Two spaces lie in the same zone when they share a bit.</summary>
[Flags]
public enum TerrainType
{
    NotDefined = 1,
    Terrain1 = 2,
    Terrain2 = 4,
    Terrain3 = 8,
    Terrain4 = 16,
    Terrain5 = 32,
    Terrain6 = 64,
    Terrain7 = 128,
    Terrain8 = 256,
    Terrain9 = 512,
    Terrain10 = 1024,
    Terrain11 = 2048,
}
