using Client;
using Core;

namespace Tools;

/// <summary>Every sound that the game can play has its clips, and no clip is left over.</summary>
public sealed class SoundCheck : IContentCheck
{
    private const string Folder = "Sounds/Effects";

    public void Check(ContentReport report)
    {
        SoundType_core.SoundsOfTheGame = typeof(SoundType);
        var ids = SoundType_core.GetAllAudioClipsNames().SelectMany(SoundType_core.GetRecordings).ToHashSet();
        var clips = report.Content.GetFiles(Folder);
        foreach (var clip in clips)
        {
            report.File(clip);
            if (!ids.Remove(Path.GetFileNameWithoutExtension(clip)))
                report.Fault(clip, "", "no sound of the game has this name");
        }

        foreach (var id in ids)
            report.Fault(Folder, id, "the clip is missing");
    }
}
