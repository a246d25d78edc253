using System.Reflection;

namespace Core;

/// <summary>The framework's sounds by their ids, and the list of all sounds. The id is also the name of the clip.</summary>
public static class SoundType_core
{
    [Untuned] public const string Click = "SOUND_CLICK";
    [Untuned] public const string InactiveClick = "SOUND_INACTIVE_CLICK";
    public const string PopupHide = "SOUND_POPUP_HIDE";
    [Untuned] public const string PopupClose = "SOUND_POPUP_CLOSE";
    public const string PopupShow = "SOUND_POPUP_SHOW";
    [Untuned] public const string WindowShow = "SOUND_WINDOW_SHOW";
    [Untuned] public const string WindowHide = "SOUND_WINDOW_HIDE";
    [Untuned] public const string WindowReplace = "SOUND_WINDOW_REPLACE";
    [Untuned] public const string SoundOnEnterInGamepad = "SOUND_ON_ENTER_IN_GAMEPAD";

    private static string[]? _ids;
    private static Dictionary<string, UntunedAttribute?>? _variations;

    /// <summary>The class whose constants are the game's own sounds. The program sets it at its start.</summary>
    public static Type? SoundsOfTheGame
    {
        get;
        set
        {
            field = value;
            _ids = null;
            _variations = null;
        }
    }

    /// <summary>The ids of all sounds, those of the game behind those above. A sound's number is its place in this list.</summary>
    public static IReadOnlyList<string> GetAllAudioClipsNames() =>
        _ids ??= [.. AllConstants().Select(constant => (string)constant.GetRawConstantValue()!)];

    /// <summary>The names of the constants, in the same order.</summary>
    public static IReadOnlyList<string> GetAllSoundNames() => [.. AllConstants().Select(constant => constant.Name)];

    /// <summary>How a sound differs from time to time; not at all when it plays notes.</summary>
    public static UntunedAttribute? GetVariation(string id)
    {
        _variations ??= AllConstants().DistinctBy(constant => constant.GetRawConstantValue())
            .ToDictionary(constant => (string)constant.GetRawConstantValue()!, constant => constant.GetCustomAttribute<UntunedAttribute>());
        return _variations.GetValueOrDefault(id);
    }

    /// <summary>The names of a sound's clips: its id, and with a number behind it for each further recording.</summary>
    public static IReadOnlyList<string> GetRecordings(string id) =>
        [id, .. Enumerable.Range(2, (GetVariation(id)?.Recordings ?? 1) - 1).Select(number => $"{id}_{number}")];

    private static IEnumerable<FieldInfo> AllConstants() => ConstantsOf(typeof(SoundType_core)).Concat(ConstantsOf(SoundsOfTheGame));

    private static IEnumerable<FieldInfo> ConstantsOf(Type? sounds) =>
        (sounds?.GetFields(BindingFlags.Public | BindingFlags.Static) ?? []).Where(field => field.IsLiteral)
            .OrderBy(field => field.MetadataToken); // as they are declared
}
