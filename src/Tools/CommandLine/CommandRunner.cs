/*
 * Picks a command by the first word, lets it read the remaining words, runs it and returns its
 * exit code. Expected exceptions become a message on the error stream and a code; others pass
 * through to the caller.
 */
namespace Tools;

/// <summary>The way from the command line to one of a program's commands.</summary>
public static class CommandRunner
{
    public static int Run(IReadOnlyList<Command> commands, string[] args)
    {
        // Typing nothing shows the same help as asking for it, but ends as wrong use, so a script
        // notices the missing command.
        if (args.Length == 0 || args[0] is "help" or "--help" or "-h")
        {
            PrintHelp(commands);
            return args.Length == 0 ? ExitCode.WrongUse : ExitCode.Ok;
        }

        // Names are matched exactly, including upper and lower case.
        var command = commands.FirstOrDefault(c => c.Name == args[0]);
        if (command is null)
        {
            Console.Error.WriteLine($"There is no command \"{args[0]}\".");
            PrintHelp(commands);
            return ExitCode.WrongUse;
        }

        // Read stands inside the try as well, so an unknown option gets the usage line just like a
        // bad word found while the command runs.
        try
        {
            return command.Run(command.Read(args[1..]));
        }
        catch (Exception fault) when (fault is ArgumentsException or UnknownNameException)
        {
            Console.Error.WriteLine(fault.Message);
            Console.Error.WriteLine($"usage: {command.Name} {command.Usage}");
            return ExitCode.WrongUse;
        }
        catch (Exception fault) when (fault is ContentException or GameFaultException)
        {
            Console.Error.WriteLine(fault.Message);
            return ExitCode.Failed;
        }
    }

    private static void PrintHelp(IReadOnlyList<Command> commands)
    {
        foreach (var command in commands)
            Console.WriteLine($"{$"{command.Name} {command.Usage}".TrimEnd()}\n    {command.Summary}");
    }
}
