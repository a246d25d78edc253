namespace Orvane.Logic;

/// <summary>
/// Whether an automated test runs this program, and what it hands on to the next one. Test code sets it before the program starts.
/// </summary>
public static class TestHelper_core
{
    public enum TestType { NoTest = 0, PlayMode = 1, EditMode = 2 }

    public static TestType testType { get; set; }
    public static bool IsTestingMode => testType != TestType.NoTest;

    /// <summary>The game that the next automated test starts.</summary>
    public static NewGameData_core? GameDataForNextTest { get; set; }
}
