namespace Spare;

/// <summary>How large spaces and their effects are drawn on a board: those for two players have room for larger ones.</summary>
public static class SpaceSizeChanger
{
    public static float GetSpaceScale(MapType map) => IsForTwo(map) ? 1.1f : 1;

    public static float GetParticlesScale(MapType map) => IsForTwo(map) ? 0.55f : 0.5f;

    private static bool IsForTwo(MapType map) => map is MapType.Zovevu or MapType.Sherwood or MapType.Yukon;
}
