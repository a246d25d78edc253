namespace Tools;

/// <summary>How a share of games won is told: with the interval that holds the true share 95 times of 100.</summary>
public static class WinShare
{
    public static string Tell(string name, int won, int played)
    {
        var (least, most) = Interval(won, played);
        return $"{name} won {won} of {played}: {100.0 * won / played:0} % ({100 * least:0} to {100 * most:0})";
    }

    /// <summary>Wilson's interval.</summary>
    private static (double Least, double Most) Interval(int won, int played)
    {
        const double z = 1.96;
        var middle = (won + z * z / 2) / (played + z * z);
        var spread = z * Math.Sqrt((double)won * (played - won) / played + z * z / 4) / (played + z * z);
        return (Math.Max(0, middle - spread), middle + spread);
    }
}
