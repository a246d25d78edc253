namespace Tools.Commands;

/// <summary>Every command of the console program, a line each.</summary>
public static class CommandTable
{
    public static readonly IReadOnlyList<Command> All =
    [
        new("check", "", "validates all content", CheckCommand.Run),
        new("deck", "HERO", "prints a deck with what each effect does", DeckCommand.Run),
        new("board", "MAP [FILE.png]", "prints and draws a board", BoardCommand.Run),
        new("play",
            "HERO,HERO[,HERO,HERO] MAP [--seed N] [--players KIND[,KIND...]] [--log] [--dump] [--undo] [--copy] "
            + "[--save] [--autosave FOLDER]",
            "plays one whole game without a window", PlayCommand.Run),
        new("matrix",
            "[--players KIND[,KIND...]] [--seed N] [--games N] [--teams] [--heroes A,B] [--maps A,B] [--undo] "
            + "[--copy] [--save] [--unreached]",
            "plays games of every pair of heroes", MatrixCommand.Run),
        new("bench", "[SCENE] [--size WxH] [--quality low|medium|high]", "measures the rates that we care about", BenchCommand.Run),
        new("shot", "SCENE FILE.png [--size WxH] [--quality low|medium|high] [--script FILE]",
            "opens a scene, feeds it scripted input and saves what it shows", ShotCommand.Run),
    ];

    public static int Run(string[] args) => CommandRunner.Run(All, args);
}
