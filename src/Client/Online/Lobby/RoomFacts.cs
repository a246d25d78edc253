/*
 * Picks translation keys: an undefined time limit gives an empty key, and more than two places
 * mean 2vs2.
 */
namespace Client;

/// <summary>The texts that tell a room's rules.</summary>
public static class RoomFacts
{
    public static string TimeLimitKey(TimeLimit limit) => limit switch
    {
        LiveGame.Limit => "LKey_LiveGame",
        _ => Enum.IsDefined(limit) ? $"LKey_TimeLimitForMove_{limit}" : "",
    };

    public static string ModeKey(int places) => places > 2 ? "LKey_2vs2" : "LKey_1vs1";
}
