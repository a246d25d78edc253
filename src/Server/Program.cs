/*
 * Runs one of the operator's commands, or starts the server and waits until it stops. A command is
 * the first word; without one, the arguments are settings for the server. The exit code is 0 for
 * success, 1 for a failure and 2 for wrong usage.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Server;

const string Usage = """
    usage: serve [feedback | password NAME | delete NAME] [--SETTING VALUE ...]
        feedback        prints what players have sent, in place of starting the server
        password NAME   prints a link with which that player can choose a new password
        delete NAME     deletes that player's account
        --Data          the folder for all that the server keeps
        --Urls          where it listens, https://*:7717 by default
    docs/server.md lists all settings.
    """;

// Left alone, Windows' console takes only the letters of one language, and players write in many.
if (OperatingSystem.IsWindows())
    Console.OutputEncoding = Encoding.UTF8;

if (!OpenSsl.IsThere)
{
    Console.Error.WriteLine(OpenSsl.Advice);
    return 1;
}

try
{
    // The first case that fits wins. "password --Data x" has an option where the name belongs, so
    // it falls to the usage text and exit code 2.
    switch (args)
    {
        case ["feedback", .. var options]:
            FeedbackReport.Print(ServerSettings.Read(options), Console.Out);
            return 0;
        case ["password", var name, .. var options] when !IsOption(name):
            Links.PrintReset(ServerSettings.Read(options), name, TimeProvider.System, Console.Out);
            return 0;
        case ["delete", var name, .. var options] when !IsOption(name):
            AccountRemoval.Run(ServerSettings.Read(options), name, Console.Out);
            return 0;
        // No arguments, or an option first and no --help, match nothing here and go on to the
        // start below.
        case [var first, ..] when !IsOption(first) || args.Contains("--help"):
            Console.WriteLine(Usage);
            return args.Contains("--help") ? 0 : 2;
    }

    var settings = ServerSettings.Read(args);
    // Disposal runs in reverse order: the server first, then the window.
    using var window = new ClosedWindow();
    await using var server = await GameServer.Start(settings, TimeProvider.System);
    Console.WriteLine($"The server keeps its data in {settings.Data}");
    Greeting.Print(server.Reaches, server.HasNewLine, Console.Out);
    await server.WaitForStop(window.Closing);
    return 0;
}
catch (Exception e)
{
    // For these the message alone is printed; for others the type and stack trace as well.
    var isOperatorsMatter = e is StartException or ContentException or IOException or UnauthorizedAccessException
        or FormatException or SqliteException;
    var reason = isOperatorsMatter ? e.Message : $"{e}";
    Console.Error.WriteLine(args is [] || IsOption(args[0]) ? $"The server can't start: {reason}" : reason);
    OwnWindow.KeepOpen();
    return 1;
}

static bool IsOption(string word) => word.StartsWith("--", StringComparison.Ordinal);
