/*
 * Lists who controls a player and how a game is connected; IsAI relies on the numeric order of
 * PlayerType.
 */
namespace Orvane.Logic;

/// <summary>Who controls a player.</summary>
public enum PlayerType { Invalid = 0, Human = 1, AIEasy = 2, AIMedium = 4, AIHard = 8, AITest = 16 }

public enum GameNetworkMode { Invalid, Local, Online }

public static class Enums_core
{
    /// <summary>
    /// Invalid (0) and Human (1) answer false, AIEasy (2) and above true.
    /// </summary>
    public static bool IsAI(this PlayerType type) => (uint)type > (uint)PlayerType.Human;
}
