namespace Client;

/// <summary>The record of a saved game with the board that it is played on.</summary>
public sealed class SavedGameData : SavedGameData_core
{
    public MapType SaveMap { get; set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SaveMap = f.Value(nameof(SaveMap), SaveMap);
    }
}
