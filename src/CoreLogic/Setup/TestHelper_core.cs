namespace Orvane.Logic;

/// <summary>Whether an automated test runs this program.</summary>
public static class TestHelper_core
{
    public static bool IsTestingMode { get; set; }
}
