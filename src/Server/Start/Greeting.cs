/*
 * Prints the start-up text for the operator: a warning if older lines have stopped working, the
 * first reach as the line to pass on, then the others as alternatives. The list needs at least one
 * reach, since the first is read without a check.
 */
namespace Server;

/// <summary>Tells the operator which line to pass on.</summary>
internal static class Greeting
{
    /// <param name="reaches">In the server's order.</param>
    /// <param name="isNew">The players of this server have another line.</param>
    /// <param name="output">The console.</param>
    public static void Print(IReadOnlyList<Reach> reaches, bool isNew, TextWriter output)
    {
        if (isNew)
            output.WriteLine("The server has made a new key, and every line that you passed on before has stopped working. "
                + "Accounts and games are all there.");
        output.WriteLine(new Uri(reaches[0].Address.Root).IsLoopback
            ? "Only games on this machine can reach the server. They need this line:"
            : "Pass this line on to your players. They paste it into their game:");
        output.WriteLine();
        output.WriteLine($"  {reaches[0].Address.Line}");
        output.WriteLine();
        if (reaches[0].Network != "")
            output.WriteLine("It holds in your own network. For friends elsewhere, see \"Reaching it\" in docs/server.md.");
        // With a single reach this prints nothing, and the closing hint follows at once.
        foreach (var (address, network) in reaches.Skip(1))
        {
            output.WriteLine(network == "" ? "Games on this machine can also use:" : $"Only for players in the network \"{network}\":");
            output.WriteLine($"  {address.Line}");
        }

        output.WriteLine("Ctrl+C stops the server, and so does closing its window.");
    }
}
