/*
 * Binds the words typed on the console to the methods that carry them out. An entry holds the
 * command's name, its arguments as text, a short description and the handler, which takes the
 * parsed arguments and returns an exit code. Run passes the table to CommandRunner together with
 * the raw arguments, so a command is added by adding an entry.
 */
namespace Tools;

/// <summary>Every command of the console program, a line each.</summary>
public static class CommandTable
{
    /// <summary>
    /// The usage texts describe options but don't define them: a handler reads its options by name,
    /// as ClickPlayCommand does with "--only", so a renamed option has to change in both places.
    /// Where a command has a Usage constant, the text stands beside the code that reads it. Names
    /// matter outside this table as well: ClickPlayCommand passes "click-play" when it starts its
    /// workers and prints it in the line that repeats a game, so renaming that entry alone would
    /// break both. Related commands may share a class, as the two for seals do.
    /// </summary>
    public static readonly IReadOnlyList<Command> All =
    [
        new("check", "", "validates all content", CheckCommand.Run),
        new("deck", "HERO", "prints a deck with what each effect does", DeckCommand.Run),
        new("board", "MAP [FILE.png]", "prints and draws a board", BoardCommand.Run),
        new("rulebook", "", "writes the tree of the rulebook into the content", RulebookCommand.Run),
        new("play",
            "HERO,HERO[,HERO,HERO] MAP [--seed N] [--players KIND[,KIND...]] [--log] [--dump] [--undo] [--copy] "
            + "[--save] [--autosave FOLDER] [--from FILE] [--back STEPS] [--until STEP]",
            "plays one whole game without a window", PlayCommand.Run),
        new("matrix",
            "[--players KIND[,KIND...]] [--seed N] [--games N] [--teams] [--heroes A,B] [--maps A,B] [--undo] "
            + "[--copy] [--save] [--unreached] [--missed]",
            "plays games of every pair of heroes", MatrixCommand.Run),
        new("tune", TuneCommand.Usage, "looks for numbers on the cards with which every hero wins half of his games", TuneCommand.Run),
        new("simcheck", "[--games N] [--seed N] [--teams] [--heroes A,B] [--maps A,B] [--only SEED]",
            "holds the opponent's simulation against the rules", SimCheckCommand.Run),
        new("think", "FILE [--back STEPS] [--player KIND] [--tree FILE.gml]",
            "shows how the opponent finds its move in a saved game", ThinkCommand.Run),
        new("sweep", "aggression|health|winpoints HERO,HERO MAP [--games N] [--from STEP] [--steps N] [--seed N] [--out FOLDER]",
            "counts the wins of a tuned player for a series of weights", SweepCommand.Run),
        new("statistics", "[KEY...] [--file FILE]", "counts keys into the board statistics and prints them", StatisticsCommand.Run),
        new("bench", "[SCENE|start|memory|frames] [--size WxH] [--quality low|medium|high] [--games N] [--compare] [--canvas]",
            "measures the rates that we care about", BenchCommand.Run),
        new("shot", "SCENE FILE.png [--size WxH] [--quality low|medium|high] [--script FILE]",
            "opens a scene, feeds it scripted input and saves what it shows", ShotCommand.Run),
        new("screens", "[SCENE...] [--size WxH] [--language NAME] [--out FOLDER]",
            "tells cut, hidden, missing and small texts, and controls that can't be reached", ScreensCommand.Run),
        new("sentences", "[--language NAME] [--games N]",
            "prints every kind of hint and the texts of the cards in a language", SentencesCommand.Run),
        new("click-play", ClickPlayCommand.Usage, "plays whole games by clicking on the screen", ClickPlayCommand.Run),
        new("tutorial", TutorialCommand.Usage, "follows the tutorial by clicking on the screen", TutorialCommand.Run),
        new("online-play", OnlinePlayCommand.Usage, "lets whole clients click through an online game", OnlinePlayCommand.Run),
        new("online-load", "[--connections N] [--seconds N] [--no-pauses]", "puts a server of its own under load", OnlineCommands.Load),
        new("online-faults", "[RUN ...] [--kills N] [--games N] [--messages N]",
            "kills, cuts off, floods and lies to a server of its own", OnlineCommands.Faults),
        new("seal", "FOLDER.app", "seals an app for macOS, as ./publish does", SealCommands.Close),
        new("check-seal", "ARCHIVE.zip", "tells what in an archive for macOS is not sealed, or has changed since", SealCommands.Check),
    ];

    /// <summary>
    /// The returned number is the exit code of the chosen handler or of CommandRunner itself.
    /// </summary>
    public static int Run(string[] args) => CommandRunner.Run(All, args);
}
