using Server;

const string Usage = """
    usage: serve [feedback] [--SETTING VALUE ...]
        feedback    prints what players have sent, in place of starting the server
        --Data      the folder for all that the server keeps
        --Urls      where it listens, https://*:7717 by default
    docs/server.md lists all settings.
    """;

try
{
    if (args is ["feedback", .. var options])
    {
        FeedbackReport.Print(ServerSettings.Read(options), Console.Out);
        return 0;
    }

    if (args.Contains("--help") || (args is [var first, ..] && !first.StartsWith("--", StringComparison.Ordinal)))
    {
        Console.WriteLine(Usage);
        return args.Contains("--help") ? 0 : 2;
    }

    var settings = ServerSettings.Read(args);
    await using var server = await GameServer.Start(settings, TimeProvider.System);
    Console.WriteLine($"The server keeps its data in {settings.Data}");
    Console.WriteLine("Players paste the line by which they reach this machine into their game:");
    foreach (var address in server.Addresses)
        Console.WriteLine($"  {(address with { Key = address.Key == "" ? "" : "KEY" }).Line}");
    Console.WriteLine(settings.ServerKey == "" ? "Ctrl+C stops it." : "Put your ServerKey in place of KEY. Ctrl+C stops it.");
    await server.WaitForStop();
    return 0;
}
catch (Exception e) when (e is StartException or ContentException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"The server can't start: {e.Message}");
    return 1;
}
