using System.Reflection;

namespace Core;

/// <summary>The framework's sounds by their ids, and the list of all sounds. The id is also the name of the clip.</summary>
public static class SoundType_core
{
    public const string Click = "SOUND_CLICK";
    public const string InactiveClick = "SOUND_INACTIVE_CLICK";
    public const string PopupHide = "SOUND_POPUP_HIDE";
    public const string PopupClose = "SOUND_POPUP_CLOSE";
    public const string PopupShow = "SOUND_POPUP_SHOW";
    public const string WindowShow = "SOUND_WINDOW_SHOW";
    public const string WindowHide = "SOUND_WINDOW_HIDE";
    public const string WindowReplace = "SOUND_WINDOW_REPLACE";
    public const string SoundOnEnterInGamepad = "SOUND_ON_ENTER_IN_GAMEPAD";

    private static string[]? _ids;

    /// <summary>The class whose constants are the game's own sounds. The program sets it at its start.</summary>
    public static Type? SoundsOfTheGame
    {
        get;
        set
        {
            field = value;
            _ids = null;
        }
    }

    /// <summary>The ids of all sounds, those of the game behind those above. A sound's number is its place in this list.</summary>
    public static IReadOnlyList<string> GetAllAudioClipsNames() =>
        _ids ??= [.. AllConstants().Select(constant => (string)constant.GetRawConstantValue()!)];

    /// <summary>The names of the constants, in the same order.</summary>
    public static IReadOnlyList<string> GetAllSoundNames() => [.. AllConstants().Select(constant => constant.Name)];

    private static IEnumerable<FieldInfo> AllConstants() => ConstantsOf(typeof(SoundType_core)).Concat(ConstantsOf(SoundsOfTheGame));

    private static IEnumerable<FieldInfo> ConstantsOf(Type? sounds) =>
        (sounds?.GetFields(BindingFlags.Public | BindingFlags.Static) ?? []).Where(field => field.IsLiteral)
            .OrderBy(field => field.MetadataToken); // as they are declared
}
