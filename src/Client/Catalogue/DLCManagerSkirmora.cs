using System.Text.Json;

namespace Client;

/// <summary>Which packs of this game can be played. The list is read once a run: a download counts from the next start.</summary>
public sealed class DLCManagerSkirmora : DLCManager_core
{
    private static readonly SkirmoraDLC[] BuiltInPacks =
    [
        SkirmoraDLC.LittleRed, SkirmoraDLC.Beowulf, SkirmoraDLC.Zovevu, SkirmoraDLC.SkinsEarlyAccessBundle1,
        SkirmoraDLC.SkinsEarlyAccessBundle2, SkirmoraDLC.Skins80sBundle1, SkirmoraDLC.Skins80sBundle2, SkirmoraDLC.Bigfoot,
        SkirmoraDLC.RobinHood,
    ];

    private static DLCManagerSkirmora? _instance;
    private List<DLCData_core>? _packs;

    public static DLCManagerSkirmora Instance => SingleInstance.GetForWholeRun(ref _instance, "DLC Manager Skirmora");

    /// <summary>There is something that only the beta mode lets play.</summary>
    public bool HasBetaContent => GetAllDLCs().Exists(pack => IsDLCInBetaMode(GetDLC(pack)));

    public static List<SkirmoraDLC> GetAllDLCs() => [.. Enum.GetValues<SkirmoraDLC>().Where(pack => pack != SkirmoraDLC.Invalid)];

    /// <summary>The state that is built into the game.</summary>
    public static DLCReleaseStatus_core GetDLCReleaseState(SkirmoraDLC pack) => pack switch
    {
        _ when pack == SkirmoraDLC.Yukon || BuiltInPacks.Contains(pack) => DLCReleaseStatus_core.Released,
        SkirmoraDLC.SherwoodForest or SkirmoraDLC.SherlockHolmes => DLCReleaseStatus_core.SecretTests,
        _ => DLCReleaseStatus_core.NotReleased,
    };

    /// <summary>The pack that holds a hero's skin.</summary>
    public static SkirmoraDLC ToSkirmoraDLC(SkinType skin, PlayerCharacterType hero) => (skin, HeroLooks.Find(hero)?.Bundle) switch
    {
        (SkinType.Monocolor or SkinType.Basic, _) => SkirmoraDLC.BaseGame,
        (SkinType.EarlyAccessSpecial, 1) => SkirmoraDLC.SkinsEarlyAccessBundle1,
        (SkinType.EarlyAccessSpecial, 2) => SkirmoraDLC.SkinsEarlyAccessBundle2,
        (SkinType.Eighties, 1) => SkirmoraDLC.Skins80sBundle1,
        (SkinType.Eighties, 2) => SkirmoraDLC.Skins80sBundle2,
        _ => SkirmoraDLC.Invalid,
    };

    public bool IsDLCAvailableReleaseWise(SkirmoraDLC pack) =>
        pack == SkirmoraDLC.BaseGame || IsDLCAvailableToPlay(new DLCData_core { ReleaseStatus = GetDLC(pack).ReleaseStatus });

    /// <summary>An empty record for a pack that the list does not know.</summary>
    public DLCData_core GetDLC(SkirmoraDLC pack) => (_packs ??= GetDLCDataList(out _)).Find(data => data.Name == (int)pack) ?? new();

    /// <summary>Who reads the stored list also has it renewed, for the next start.</summary>
    public List<DLCData_core> GetDLCDataList(out DLCDataSource_core dlcDataSource, bool forceGetFromDefaultData = false)
    {
        var packs = GetCurrentDLCInfo(out dlcDataSource, forceGetFromDefaultData);
        // One that is made while a scene is being built is not on yet; it asks in its first frame.
        if (!forceGetFromDefaultData && IsOn)
            RefreshDLCList();
        return packs;
    }

    protected override List<DLCData_core> GetDefaultDLCInfo()
    {
        List<DLCData_core> packs = [.. BuiltInPacks.Select(pack => new DLCData_core { Name = (int)pack })];
        EngineLog.Write(LogKind.Note, JsonSerializer.Serialize(packs.Select(pack => new { pack.Name, pack.ReleaseStatus })));
        return packs;
    }

    protected override DLCReleaseStatus_core GetStaticDLCReleaseState(int name) => GetDLCReleaseState((SkirmoraDLC)name);
}
