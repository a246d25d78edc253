namespace Orvane.Logic;

/// <summary>Who controls a player.</summary>
public enum PlayerType { Invalid = 0, Human = 1, AIEasy = 2, AIMedium = 4, AIHard = 8, AITest = 16 }

public enum GameNetworkMode { Invalid, Local, Online }

public static class Enums_core
{
    /// <summary>Players in the order of their strength, from 1.</summary>
    public static PlayerType ToPlayerType(int value) => value switch
    {
        1 => PlayerType.Human,
        2 => PlayerType.AIEasy,
        3 => PlayerType.AIMedium,
        4 => PlayerType.AIHard,
        _ => PlayerType.Invalid,
    };

    public static int ToInt(this PlayerType type) => type switch
    {
        PlayerType.Human => 1,
        PlayerType.AIEasy => 2,
        PlayerType.AIMedium => 3,
        PlayerType.AIHard => 4,
        _ => 0,
    };

    public static bool IsAI(this PlayerType type) => (uint)type > (uint)PlayerType.Human;
}
