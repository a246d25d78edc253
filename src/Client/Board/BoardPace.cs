namespace Client.Board;

/// <summary>How quickly the board tells what happens.</summary>
public static class BoardPace
{
    /// <summary>Half the time for numbers and marks.</summary>
    public static bool IsFast { get; set; }
}
