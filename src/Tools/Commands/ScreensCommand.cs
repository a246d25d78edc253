using Core;
using Engine;
using Orvane.Managers;
using Workbench;

namespace Tools;

/// <summary>Opens the scenes of the workbench one after the other, and tells what a player would find wrong in them.</summary>
internal static class ScreensCommand
{
    public static int Run(Arguments args)
    {
        var (scenes, language) = ReadChoice(args);
        var folder = args.Text("--out");
        var faults = 0;
        foreach (var scene in scenes)
        {
            SceneWindow.Open(scene, args, headless: folder is null, () => GlobalPrefs_core.Instance.Language = language);
            var found = ScreenAudit.FindFaults();
            if (folder is not null)
                InputScript.Take(Path.Combine(Directory.CreateDirectory(folder).FullName, $"{scene.Replace(':', ' ')}.png"));
            found.AddRange(EngineLog.Faults.Select(fault => fault.Split('\n')[0]).Distinct());
            found.ForEach(fault => Console.WriteLine($"{scene}: {fault}"));
            faults += found.Count;
            EngineHost.Reset();
        }

        Console.WriteLine($"screens {scenes.Count}, faults {faults}");
        return faults == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    /// <summary>Needs a client that is started.</summary>
    public static Language ReadLanguage(Arguments args)
    {
        var name = args.Text("--language") ?? nameof(Language.English);
        if (!Enum.TryParse<Language>(name, ignoreCase: true, out var language) || !LanguageManager.IsLanguageSupported(language))
            throw new ArgumentsException($"There are no texts in {name}.");
        return language;
    }

    /// <summary>A word is the beginning of names, or the whole name of a scene with words behind a colon.</summary>
    private static (List<string> Scenes, Language Language) ReadChoice(Arguments args)
    {
        EngineHost.StartHeadless();
        WorkbenchScenes.Compose();
        var all = ScreenAudit.SceneNames.ToList();
        var scenes = args.Words.Count == 0 ? all : [.. args.Words.SelectMany(Named).Distinct()];
        return (scenes, ReadLanguage(args));

        List<string> Named(string word) =>
            all.FindAll(scene => scene.StartsWith(word, StringComparison.OrdinalIgnoreCase)) is [_, ..] found ? found
            : Scenes.Has(word) ? [word]
            : throw new ArgumentsException($"No scene begins with \"{word}\". There are: {string.Join(", ", all)}.");
    }
}
