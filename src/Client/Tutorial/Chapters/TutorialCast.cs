namespace Client;

/// <summary>The fighters and cards of the tutorial's game.</summary>
public static class TutorialCast
{
    public const int Person = TutorialController.LocalPlayerId, Opponent = 1;

    /// <summary>How far both heroes move.</summary>
    public const int MoveValue = 2;
    public const TerrainType RedZone = TerrainType.Terrain1, PurpleZone = TerrainType.Terrain5, SandZone = TerrainType.Terrain6,
        GoldenZone = TerrainType.Terrain3;

    public static readonly FighterID Arthur = new(Person, 0), Merlin = new(Person, 1);
    public static readonly FighterID Alice = new(Opponent, 0), Jabberwock = new(Opponent, 1);

    public static readonly CardID AidTheChosenOne = new(Person, 0, 0), Excalibur = new(Person, 4, 0), Feint = new(Person, 5, 0),
        Regroup = new(Person, 9, 0), Skirmish = new(Person, 11, 0), SwiftStrike = new(Person, 12, 0), AidOfMorgana = new(Person, 13, 0),
        HolyGrail = new(Person, 14, 0), LadyOfTheLake = new(Person, 15, 0);

    public static readonly CardID EatMe = new(Opponent, 2, 0), LookingGlass = new(Opponent, 6, 0), MaxnomeFoe = new(Opponent, 8, 0),
        MomentousShift = new(Opponent, 9, 0);

    public static IReadOnlyList<CardID> PointedCards { get; } = [AidTheChosenOne, Excalibur, Regroup, Skirmish, HolyGrail, LadyOfTheLake];
    public static IReadOnlyList<TerrainType> ShownZones { get; } = [RedZone, PurpleZone, SandZone, GoldenZone];

    /// <summary>
    /// A card of Alice's that she never shows. All but Regroup can't defend: Merlin's last advice is meant to win the duel.
    /// </summary>
    public static CardID Unseen(int indexAtDeck, int copy = 0) => new(Opponent, indexAtDeck, copy);
}
