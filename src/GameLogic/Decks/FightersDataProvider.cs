namespace Orvane.Logic;

/// <summary>Finds for the screens what there is to tell about a hero or a sidekick. Without the file every answer is none.</summary>
public sealed class FightersDataProvider(ContentFolder content)
{
    private static FightersDataProvider? _instance;

    private readonly IReadOnlyList<ScriptableFighter> _fighters = GetFightersAgregate(content)?.ScriptableFighters ?? [];

    /// <summary>The one that all screens ask, made when it is first needed.</summary>
    public static FightersDataProvider Instance => _instance ??= new FightersDataProvider(ContentFolder.Find());

    public static ScriptableFightersAgregate? GetFightersAgregate(ContentFolder content) =>
        content.Exists(DeckFilesLoader.FightersPath) ? content.ReadJson<ScriptableFightersAgregate>(DeckFilesLoader.FightersPath) : null;

    public ScriptableFighter? GetScriptableFigtherHero(PlayerCharacterType hero) => GetScriptableFighter(hero, FighterType.Hero);

    public ScriptableFighter? GetScriptableFighterHero(FighterCharacterType hero) => GetScriptableFighter(hero, FighterType.Hero);

    public ScriptableFighter? GetScriptableFighterSidekick(PlayerCharacterType hero) => GetScriptableFighter(hero, FighterType.Sidekick);

    public ScriptableFighter? GetScriptableFighter(FighterCharacterType hero, FighterType type) =>
        GetScriptableFighter(hero.ToPlayerCharacterType(), type);

    /// <summary>The first record that fits.</summary>
    public ScriptableFighter? GetScriptableFighter(PlayerCharacterType hero, FighterType type) =>
        hero == PlayerCharacterType.Invalid || type == FighterType.Invalid
            ? null
            : _fighters.FirstOrDefault(fighter => fighter.PlayerCharacterType == hero && fighter.FighterType == type);
}
