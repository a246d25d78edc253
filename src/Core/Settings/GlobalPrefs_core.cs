namespace Core;

/// <summary>
/// What the player has chosen and what the program remembers about him, each under its key in the preferences.
/// Every property shows what is stored now; whoever follows a setting at once listens to its event.
/// </summary>
public sealed partial class GlobalPrefs_core
{
    private const string CountedOnlineGamesKey = "CountedOnlineGames";

    /// <summary>More than a player begins and ends while a slow game waits for him.</summary>
    private const int MostCountedOnlineGames = 100;

    private const string SeenRoomChatsKey = "SeenRoomChats";
    private const string SeenStepsKey = "SeenSteps";
    private const string CountedStepsKey = "CountedSteps";

    private GlobalPrefs_core()
    {
    }

    public static GlobalPrefs_core Instance { get; } = new();

    public event Action<float>? OnMusicOnPrefsChanged;
    public event Action<float>? OnSoundFxOnPrefsChanged;
    public event Action<bool>? OnForce60FPSPrefsChanged;
    public event Action<bool>? OnColorblindModePrefsChanged;

    public float MusicVolume
    {
        get => Prefs.GetFloat("Music", GlobalConsts_core.MusicDefaultVolume);
        set
        {
            Prefs.Set("Music", value);
            OnMusicOnPrefsChanged?.Invoke(value);
        }
    }

    public float SoundFxVolume
    {
        get => Prefs.GetFloat("SoundFX", GlobalConsts_core.FxDefaultVolume);
        set
        {
            Prefs.Set("SoundFX", value);
            OnSoundFxOnPrefsChanged?.Invoke(value);
        }
    }

    /// <summary>60 pictures a second, or 30 to spare the machine.</summary>
    public bool Force60FPS
    {
        get => GetBool("force60fps", true);
        set
        {
            if (value == Force60FPS)
                return;
            App.Sync = value ? 1 : 2;
            SetBool("force60fps", value);
            OnForce60FPSPrefsChanged?.Invoke(value);
        }
    }

    public bool ColorblindModeOn
    {
        get => GetBool("ColorblindMode", false);
        set
        {
            if (value == ColorblindModeOn)
                return;
            SetBool("ColorblindMode", value);
            OnColorblindModePrefsChanged?.Invoke(value);
            AnalyticsHelper_core.Instance.UpdateColorblind();
        }
    }

    /// <summary>1 is the usual speed of animations.</summary>
    public float AnimationTimeScale
    {
        get => Prefs.GetFloat("AnimationTimeScale", 1);
        set => Prefs.Set("AnimationTimeScale", value);
    }

    public bool Enable3DView { get => GetBool("Enable3DView", true); set => SetBool("Enable3DView", value); }
    public bool SkipOppnentsAnimations { get => GetBool("SkipAIAnimations", false); set => SetBool("SkipAIAnimations", value); }

    /// <summary>The board moves while the mouse is at the edge of the window.</summary>
    public bool MapBorderScrolling { get => GetMapBorderScrolling(true); set => SetBool("MapBorderScrolling", value); }
    public bool FollowOpponentsCameraMovement
    {
        get => GetBool("FollowOpponentsCameraMovement", true); set => SetBool("FollowOpponentsCameraMovement", value);
    }
    public bool BetaModeEnabled { get => GetBool("BetaMode", false); set => SetBool("BetaMode", value); }
    public bool PushNotificationsAllowed { get => GetBool("PushNotifications", true); set => SetBool("PushNotifications", value); }

    /// <summary>The rooms of the last online games whose result is in the statistics.</summary>
    public IReadOnlyList<string> CountedOnlineGames => SplitRooms(Prefs.GetText(CountedOnlineGamesKey));

    /// <summary>The key bindings as the input manager writes them.</summary>
    public string KeyboardMap { get => Prefs.GetText("keyboardMap"); set => Prefs.Set("keyboardMap", value); }

    /// <summary>Takes only languages that the game offers. Until one is chosen it is the system's.</summary>
    public Language Language
    {
        get => (Language)Prefs.GetInt("languageNumber") is var chosen and not Language.NoLanguage ? chosen : SystemLanguage.Find();
        set
        {
            if (!LanguageManager.IsLanguageSupported(value))
                return;
            Prefs.Set("languageNumber", (int)value);
            Prefs.Flush();
            LanguageManager.SelectLanguage(value);
            AnalyticsHelper_core.Instance.UpdateCurrentLanguage();
        }
    }

    public bool IsAnyLanguageSet => LanguageManager.IsLanguageSupported((Language)Prefs.GetInt("languageNumber"));

    public bool IsAsianLanguageExeptKoreanSet => Language is Language.Japanese or Language.ChineseSimplified or Language.ChineseTraditional;

    public int NumberOfStartedGames => Prefs.GetInt("NumberOfStartedGames");

    public void IncreaseStartedGamesCounter()
    {
        const string key = "NumberOfStartedGames";
        Prefs.Change(values => values[key] = values.GetValueOrDefault(key) is int games ? games + 1 : 1);
        Prefs.Flush();
    }

    public void NoteCountedOnlineGame(string room) => Prefs.Change(values =>
    {
        var rooms = SplitRooms(values.GetValueOrDefault(CountedOnlineGamesKey) as string ?? "");
        values[CountedOnlineGamesKey] = string.Join(' ', [.. rooms.TakeLast(MostCountedOnlineGames - 1), room]);
    });

    /// <summary>The time of the newest message that the player has seen in a room's chat; 0 for none.</summary>
    public long GetRoomChatSeenUntil(string room) => GetNoteOnRoom(SeenRoomChatsKey, room);

    public void SetRoomChatSeenUntil(string room, long time) => SetNoteOnRoom(SeenRoomChatsKey, room, time);

    /// <summary>How many steps a room's game had when the player, who is out, last saw it; 0 for none.</summary>
    public int GetStepsSeenInRoom(string room) => (int)GetNoteOnRoom(SeenStepsKey, room);

    public void SetStepsSeenInRoom(string room, int steps) => SetNoteOnRoom(SeenStepsKey, room, steps);

    /// <summary>How many steps of a room's game are in the statistics; 0 for a game that this device doesn't know yet.</summary>
    public int GetStepsCountedInRoom(string room) => (int)GetNoteOnRoom(CountedStepsKey, room);

    public void SetStepsCountedInRoom(string room, int steps) => SetNoteOnRoom(CountedStepsKey, room, steps);

    public bool GetMapBorderScrolling(bool byDefault) => GetBool("MapBorderScrolling", byDefault);

    private static string[] SplitRooms(string rooms) => rooms.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static long GetNoteOnRoom(string key, string room) => SplitNotes(Prefs.GetText(key)).Find(note => note.Room == room).Value;

    private static void SetNoteOnRoom(string key, string room, long value) => Prefs.Change(values =>
    {
        var others = SplitNotes(values.GetValueOrDefault(key) as string ?? "").Where(note => note.Room != room);
        values[key] = string.Join('\n',
            others.TakeLast(MostCountedOnlineGames - 1).Append((Room: room, Value: value)).Select(note => $"{note.Value} {note.Room}"));
    });

    private static List<(string Room, long Value)> SplitNotes(string notes) =>
    [
        .. notes.Split('\n').Select(line => line.Split(' ', 2))
            .Where(line => line.Length == 2).Select(line => (line[1], long.TryParse(line[0], out var value) ? value : 0)),
    ];

    internal static bool GetBool(string key, bool byDefault) => Prefs.GetInt(key, byDefault ? 1 : 0) > 0;

    internal static void SetBool(string key, bool value) => Prefs.Set(key, value ? 1 : 0);
}
