/*
 * Plays the tutorial by clicks, once for each chosen chapter and device, and prints the
 * complaints. Run picks chapters and devices and counts the failures, while Follow starts a client
 * of its own for each round and resets the engine after it. A fault of the game ends only its own
 * round.
 */
using Client;
using Core;
using Engine;
using Workbench;

namespace Tools;

/// <summary>Follows the tutorial from the start of each chapter to its end, and on to the end of the game.</summary>
internal static class TutorialCommand
{
    public const string Usage = "[--language NAME] [--device mouse,gamepad] [--size WxH] [--out FOLDER] [--only CHAPTER]";

    public static int Run(Arguments args)
    {
        var devices = args.Text("--device")?.Split(',') ?? ["mouse"];
        if (devices.Any(device => device is not ("mouse" or "gamepad")))
            throw new ArgumentsException("--device takes mouse, gamepad or both.");
        // The first chapter leads through all steps, so the pictures need no other.
        var only = args.Number("--only", args.Has("--out") ? 1 : 0);
        // 0 stands for all chapters. An unknown number leaves the list empty, which is refused
        // below.
        var chapters =
            TutorialChapters.All.Select(chapter => chapter.TutorialChapter).Where(chapter => only == 0 || chapter == only).ToList();
        if (chapters.Count == 0)
            throw new ArgumentsException($"There are the chapters 1 to {TutorialChapters.All.Count}.");

        // A set, so that a chapter that fails with both mouse and gamepad counts once.
        var failed = new HashSet<int>();
        foreach (var chapter in chapters)
        {
            foreach (var device in devices)
            {
                var faults = Follow(chapter, device, args);
                faults.ForEach(fault => Console.WriteLine($"{device}, from chapter {chapter}: {fault}"));
                if (faults.Count > 0)
                    failed.Add(chapter);
            }
        }

        Console.WriteLine($"chapters {chapters.Count}, failed {failed.Count}");
        return failed.Count == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    /// <summary>
    /// Returns the faults of one round, an empty list if it went well.
    /// </summary>
    private static List<string> Follow(int chapter, string device, Arguments args)
    {
        // Each device has its own folder below --out, so the pictures of one don't replace those
        // of the other.
        var pictures = args.Text("--out") is { } folder ? Path.Combine(folder, device) : null;
        var game = new ClickGame([PlayerCharacterType.KingArthurPlayer, PlayerCharacterType.AlicePlayer], MapType.Sarpedon, 1,
            device == "gamepad", Pictures: pictures);
        var pupil = new TutorialPupil(game.UsesGamepad, pictures);
        ClickPlayCommand.StartClient(game, args.Size("--size", 1280, 720));
        try
        {
            GlobalPrefs_core.Instance.Language = ScreensCommand.ReadLanguage(args);
            pupil.Follow(chapter);
            // The game is played on to its end only when no pictures are taken.
            var rest = pictures is null ? ClickingPlayer.PlayOn(game).Fault : null;
            return rest is null ? [.. pupil.Complaints] : [.. pupil.Complaints, rest];
        }
        catch (GameFaultException fault)
        {
            // What the pupil complained of before the fault is kept, with the fault as the last
            // entry.
            return [.. pupil.Complaints, fault.Message];
        }
        finally
        {
            // Runs on every way out of the block, also when the language is refused, so that the
            // next round can start a new client.
            EngineHost.Reset();
        }
    }
}
