namespace Orvane.Logic;

/// <summary>
/// Whether an automated test runs this program, and what it hands on to the next one. Test code sets it before the program starts.
/// </summary>
public static class TestHelper_core
{
    public enum TestType { NoTest = 0, PlayMode = 1, EditMode = 2 }

    public enum TestLevel { NoTest = 0, QuickTest = 1, StandardTest = 2, FullTest = 3 }

    public static TestType testType { get; set; }
    public static bool IsTestingMode => testType != TestType.NoTest;

    /// <summary>How thorough the running tests are; only tests read it.</summary>
    public static TestLevel ActualTestLevel { get; set; } = TestLevel.FullTest;

    /// <summary>The game that the next automated test starts.</summary>
    public static NewGameData_core? GameDataForNextTest { get; set; }

    public static void SetupPlaymodeTests() => testType = TestType.PlayMode;

    public static void SetupEditModeTests() => testType = TestType.EditMode;

    public static void SetGameDataForNextTest(NewGameData_core gameData) => GameDataForNextTest = gameData;

    public static void ClearGameDataForNextTest() => GameDataForNextTest = null;
}
