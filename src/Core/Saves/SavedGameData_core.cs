namespace Core;

/// <summary>
/// What the menus know of a saved game without reading it. Times count on the clock of <see cref="GlobalConsts_core"/>; -1 is never.
/// </summary>
public class SavedGameData_core : IDescribed
{
    /// <summary>The file of the game; empty for a free slot.</summary>
    public string GameModelJsonFileName { get; internal set; } = "";
    public long LastSavedDate { get; internal set; } = -1;
    public long LastOpenedDate { get; internal set; } = -1;
    public string SaveName { get; set; } = "";

    /// <summary>The game was over when it was saved.</summary>
    public bool IsFinished { get; set; }

    public bool IsEmpty => GameModelJsonFileName == "";

    /// <summary>Stands for what the game's file held when this record was written.</summary>
    internal string Content { get; set; } = "";

    public virtual void Describe(StateFields f)
    {
        GameModelJsonFileName = f.Value(nameof(GameModelJsonFileName), GameModelJsonFileName);
        LastSavedDate = f.Value(nameof(LastSavedDate), LastSavedDate);
        LastOpenedDate = f.Value(nameof(LastOpenedDate), LastOpenedDate);
        SaveName = f.Value(nameof(SaveName), SaveName);
        IsFinished = f.Value(nameof(IsFinished), IsFinished);
        Content = f.Value(nameof(Content), Content);
    }
}
