using System.Text.RegularExpressions;
using Client;

namespace Tools.Commands;

/// <summary>One command of the console program: what the user types, what it does, and the code behind it.</summary>
/// <param name="Usage">An option that stands alone in its brackets is a switch: it never takes a value.</param>
public sealed partial record Command(string Name, string Usage, string Summary, Func<Arguments, int> Run)
{
    /// <exception cref="ArgumentsException">An option is none of this command's.</exception>
    public Arguments Read(string[] args)
    {
        var arguments = new Arguments(args, [.. Switches().Matches(Usage).Select(found => found.Groups[1].Value)]);
        var unknown = arguments.Options.FirstOrDefault(option => !Regex.IsMatch(Usage, $@"{Regex.Escape(option)}\b"));
        return unknown is null ? arguments : throw new ArgumentsException($"There is no option {unknown}.");
    }

    [GeneratedRegex(@"\[(--[a-z-]+)\]")]
    private static partial Regex Switches();
}

/// <summary>Every command of the console program, a line each, and the way from the command line to it.</summary>
public static class CommandTable
{
    public const int Ok = 0;
    public const int Failed = 1;
    public const int WrongUse = 2;

    public static readonly IReadOnlyList<Command> All =
    [
        new("check", "", "validates all content", CheckCommand.Run),
        new("deck", "HERO", "prints a deck with what each effect does", DeckCommand.Run),
        new("board", "MAP [FILE.png]", "prints and draws a board", BoardCommand.Run),
        new("play", "HERO,HERO[,HERO,HERO] MAP [--seed N] [--players KIND[,KIND...]] [--log] [--dump] [--undo] [--copy] [--save] [--autosave FOLDER]",
            "plays one whole game without a window", PlayCommand.Run),
        new("matrix", "[--players KIND[,KIND...]] [--seed N] [--games N] [--teams] [--heroes A,B] [--maps A,B] [--undo] [--copy] [--save] [--unreached]",
            "plays games of every pair of heroes", MatrixCommand.Run),
        new("bench", "[SCENE] [--size WxH] [--quality low|medium|high]", "measures the rates that we care about", BenchCommand.Run),
        new("shot", "SCENE FILE.png [--size WxH] [--quality low|medium|high] [--script FILE]",
            "opens a scene, feeds it scripted input and saves what it shows", ShotCommand.Run),
        new("build-content", "[WHAT...] [--again]", "makes the pictures, pieces, boards and sounds that are not up to date", BuildContentCommand.Run),
        new("prints", "FILE.png HERO[/N,N...]... [--size WxH]", "draws card pictures side by side, to look at", PrintsCommand.Run),
        new("pieces", "FILE.png [--only NAME,NAME...] [--near]", "draws the carved pieces side by side, to look at", PiecesCommand.Run),
    ];

    public static int Run(string[] args)
    {
        if (args.Length == 0 || args[0] is "help" or "--help" or "-h")
        {
            PrintHelp();
            return args.Length == 0 ? WrongUse : Ok;
        }

        var command = All.FirstOrDefault(c => c.Name == args[0]);
        if (command is null)
        {
            Console.Error.WriteLine($"There is no command \"{args[0]}\".");
            PrintHelp();
            return WrongUse;
        }

        try
        {
            return command.Run(command.Read(args[1..]));
        }
        catch (Exception fault) when (fault is ArgumentsException or UnknownNameException)
        {
            Console.Error.WriteLine(fault.Message);
            Console.Error.WriteLine($"usage: {command.Name} {command.Usage}");
            return WrongUse;
        }
        catch (ContentException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return Failed;
        }
    }

    private static void PrintHelp()
    {
        foreach (var command in All)
            Console.WriteLine($"{$"{command.Name} {command.Usage}".TrimEnd()}\n    {command.Summary}");
    }
}
