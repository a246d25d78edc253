namespace Tools.Play;

/// <summary>
/// Keeps games that failed among the temporary files, each with a log of what went wrong and the command that repeats it.
/// </summary>
public static class GameModelSaveLoad
{
    private const string saveDirectory = "aiSaves";
    private const string autoSave = ".autoSave";

    /// <returns>The file of the game.</returns>
    public static string SaveGameModel(GameModel game, string fault)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), "Skirmora", saveDirectory)).FullName;
        var stem = Path.Combine(folder, $"automaticTest{DateTime.Now:_yyyy-MM-dd_HH-mm-ss_fffffff}");
        File.WriteAllBytes(stem + autoSave, game.Save());
        File.WriteAllText($"{stem}.log", $"{fault}\nSEED: {game.Randomizer.TimeSeed}");
        return stem + autoSave;
    }

    /// <exception cref="ArgumentsException">The file is missing or holds no game.</exception>
    public static GameModel LoadGameModel(string file)
    {
        if (!File.Exists(file))
            throw new ArgumentsException($"There is no file {file}.");
        return GameModel.TryLoad(File.ReadAllBytes(file), out var game, out var fault) ? game : throw new ArgumentsException(fault);
    }

    /// <summary>Saves a game that failed, and answers what a developer needs to look into it.</summary>
    public static string Report(GameModel game, Exception fault, string command)
    {
        var text = $"{(fault is GameFaultException ? fault.Message : fault)}\n    repeat with: {command}";
        return $"{text}\n    the game is in {SaveGameModel(game, text)}";
    }
}
