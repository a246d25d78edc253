namespace Orvane.Logic;

/// <summary>The closed list of classes that a saved game may hold. A number never changes and is never given again.</summary>
public static class StateTypes
{
    private static readonly (int Id, Type Type)[] State =
    [
        (64, typeof(GameModel)),
        (65, typeof(EndGameEAD)),
    ];

    public static readonly DescribedTypes All = new([.. State, .. ActionKinds.RecordTypes]);
}
