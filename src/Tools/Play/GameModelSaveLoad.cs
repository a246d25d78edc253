using System.Buffers.Text;
using System.Text;
using Orvane.AI;
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>
/// Keeps games that failed among the temporary files, each with a log of what went wrong and the command that repeats it.
/// </summary>
public static class GameModelSaveLoad
{
    private const string SaveDirectory = "aiSaves";
    private const string AutoSave = ".autoSave";

    /// <returns>The file of the game.</returns>
    public static string SaveGameModel(GameModel game, string fault)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), "Skirmora", SaveDirectory)).FullName;
        var stem = Path.Combine(folder, $"automaticTest{DateTime.Now:_yyyy-MM-dd_HH-mm-ss_fffffff}");
        File.WriteAllBytes(stem + AutoSave, game.Save());
        File.WriteAllText($"{stem}.log", $"{fault}\nSEED: {game.Randomizer.TimeSeed}");
        return stem + AutoSave;
    }

    /// <param name="file">A game that a tool has kept, or one that a player has saved.</param>
    /// <param name="stepsBack">So many of its last steps are taken back, whether a player could do that or not.</param>
    /// <exception cref="ArgumentsException">The file is missing, holds no game, or one of fewer steps.</exception>
    public static GameModel LoadGameModel(string file, int stepsBack = 0)
    {
        if (!File.Exists(file))
            throw new ArgumentsException($"There is no file {file}.");
        var data = File.ReadAllBytes(file);
        if (Base64.IsValid(data)) // as the window saves
            data = Convert.FromBase64String(Encoding.ASCII.GetString(data));
        if (!GameModel.TryLoad(data, out var game, out var fault))
            throw new ArgumentsException(fault);
        for (var step = 0; step < stepsBack; step++)
        {
            if (game.FullUndo() != ActionStatus_core.Ok)
                throw new ArgumentsException($"Only {step} steps of this game can be taken back.");
        }

        return game;
    }

    /// <summary>Saves a game that failed, and answers what a developer needs to look into it.</summary>
    public static string Report(GameModel game, Exception fault, string command)
    {
        var text = $"{(fault is GameFaultException ? fault.Message : fault)}\n    repeat with: {command}";
        return $"{text}\n    the game is in {SaveGameModel(game, text)}";
    }

    /// <summary>Saves and tells, for each player whose search has failed, the position at which it first did.</summary>
    public static void ReportFallbacks(IEnumerable<ComputerPlayer> players, string command, TextWriter output)
    {
        foreach (var player in players)
        {
            if (player is { FirstFailedPosition: { } position, Fallbacks: [{ Fault: { } fault }, ..] })
                output.WriteLine(Report(position, fault, command));
        }
    }
}
