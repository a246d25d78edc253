/*
 * Keeps this game's preferences in Prefs under fixed keys. The extension methods only hang on
 * GlobalPrefs_core and don't use the instance, so they share one store with the static members.
 * Enums are stored as numbers, and the seats as a count plus one JSON text for each index. Setting
 * the combat speed also tells the listeners.
 */
namespace Client;

/// <summary>The preferences of this game: how fast fights are shown, and what the player last chose for a local game.</summary>
public static class GlobalPrefsExtensions
{
    /// <summary>
    /// The keys name values already stored on a device: after a change of key the old value is no
    /// longer found.
    /// </summary>
    private const string CombatSpeedKey = "CombatSpeed";
    private const string GameModeKey = "preferredGameMode";
    private const string SlotsAmountKey = "preferredPlayerSlotsAmount";
    private const string SlotKey = "preferredPlayersLotsPrefsKey";
    private const string ControlsNotesKey = "ControlsNotes";
    private const int MostControlsNotes = 3;

    public static event Action<float>? OnCombatSpeedPrefsChanged;

    /// <summary>
    /// Drops the listeners, which a static event would otherwise hold on to; the stored speed
    /// stays.
    /// </summary>
    internal static void Reset() => OnCombatSpeedPrefsChanged = null;

    /// <summary>0 shows fights as fast as possible.</summary>
    public static float CombatSpeed
    {
        get => Prefs.GetFloat(CombatSpeedKey, 0.5f);
        set
        {
            // Stored before the event, so a listener that reads CombatSpeed gets the new value.
            Prefs.Set(CombatSpeedKey, value);
            OnCombatSpeedPrefsChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// An exact comparison: 0.01 is not fast mode, and neither is the default of 0.5.
    /// </summary>
    public static bool IsFastMode => CombatSpeed == 0;

    /// <summary>Whether the player is to be told once more how the board is moved; each yes counts.</summary>
    public static bool TakeControlsNote()
    {
        var told = Prefs.GetInt(ControlsNotesKey);
        // Stored counts of 0, 1 and 2 give a yes and become 1, 2 and 3; at 3 the answer is no and
        // nothing more is written.
        if (told >= MostControlsNotes)
            return false;
        Prefs.Set(ControlsNotesKey, told + 1);
        return true;
    }

    extension(GlobalPrefs_core prefs)
    {
        // The number is cast without a check, so the members of the enum must keep their values.
        public RuleVariantTeamPlay GetPrefferedGameModeData() => (RuleVariantTeamPlay)Prefs.GetInt(GameModeKey);

        public void SetPrefferedGameModeData(RuleVariantTeamPlay mode)
        {
            // NoType is no choice, so the former one stays.
            if (mode != RuleVariantTeamPlay.NoType)
                Prefs.Set(GameModeKey, (int)mode);
        }

        public SkinType GetPreferredSkinType(PlayerCharacterType hero) =>
            (SkinType)Prefs.GetInt(GetPreferredSkinTypeKey(hero), (int)SkinType.Basic);

        public void SetPreferredSkinType(SkinType skin, PlayerCharacterType hero)
        {
            EngineLog.Write(LogKind.Note, $"SetPreferredSkinType: {skin} for: {hero}");
            if (skin != SkinType.Invalid)
                Prefs.Set(GetPreferredSkinTypeKey(hero), (int)skin);
        }

        /// <summary>The seats of the last set-up; none when one of them can't be read.</summary>
        public List<PlayerSlotData> GetPlayerSlotPreferredData()
        {
            var slots = new List<PlayerSlotData>();
            // A stored count above MaxPlayers is cut down to it; a count of 0 gives an empty list.
            for (var i = 0; i < Math.Min(Prefs.GetInt(SlotsAmountKey), LogicConst.MaxPlayers); i++)
            {
                if (SaveDataHandler_core.LoadObjectFromJSONString<PlayerSlotData>(Prefs.GetText($"{SlotKey}{i}")) is not { } slot)
                    return [];
                slots.Add(slot);
            }

            return slots;
        }

        public void SetPreferredPlayersSlotsData(IReadOnlyList<PlayerSlotData> slots)
        {
            // Seats beyond the new count stay stored but are not read: after four seats and then
            // two, the entries 2 and 3 are left over and ignored.
            Prefs.Set(SlotsAmountKey, slots.Count);
            for (var i = 0; i < slots.Count; i++)
                Prefs.Set($"{SlotKey}{i}", Extensions.FromDictionaryToJson(slots[i].toDict()));
        }
    }

    /// <summary>
    /// Built from the hero's number, as in preferredSkinType_7 for 7: renaming a hero does no harm,
    /// renumbering gives it another's skin.
    /// </summary>
    private static string GetPreferredSkinTypeKey(PlayerCharacterType hero) => $"preferredSkinType_{(int)hero}";
}
