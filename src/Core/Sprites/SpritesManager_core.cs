using System.Collections.Concurrent;
using ConfirmButtonTextType = Core.LocalizationHelper_core.ConfirmButtonTextType;

namespace Core;

/// <summary>Pictures by the names of their atlas and their own. What is missing comes back as none.</summary>
public static class SpritesManager_core
{
    public const string UIAtlasName = "UI";
    public const string RulebookSpecificAtlasName = "Rulebook";
    public const string CrosspromotionAtlasName = "CrossPromotion";
    public const string GamepadButtonIconsAtlasName = "Gamepad Button Icons";

    /// <summary>Where each atlas lies. The disk is asked once: lists look for many pictures whenever they are read.</summary>
    private static readonly ConcurrentDictionary<string, string> AtlasPaths = new();

    /// <summary>Atlases of boards lie in a folder of their own and are found by their bare names, too.</summary>
    public static Atlas? GetSpriteAtlas(string atlasName) =>
        atlasName == "" ? null : Resources.Atlas(AtlasPaths.GetOrAdd(atlasName, FindAtlas));

    public static Sprite? GetSprite(string spriteName, string atlasName) =>
        spriteName == "" ? null : GetSpriteAtlas(atlasName)?.Get(spriteName);

    public static Sprite? GetSpriteFromUIAtlas(string spriteName) => GetSprite(spriteName, UIAtlasName);

    /// <summary>The icon of <see cref="ConfirmButtonTextType.StartGame"/> is ic_startgame.</summary>
    public static Sprite? GetConfirmButtonIconSprite(ConfirmButtonTextType type) =>
        GetSpriteFromUIAtlas(type == ConfirmButtonTextType.BuyMoreInfo ? "ic_buy_2" : $"ic_{type}".ToLowerInvariant());

    public static Sprite? GetSpriteForGamepadButtonIcon(string spriteName) => GetSprite(spriteName, GamepadButtonIconsAtlasName);

    /// <param name="achievementId">Its number with two digits.</param>
    public static Sprite? GetAchievementSprite(string achievementId, bool locked)
    {
        var state = locked ? "Locked" : "Unlocked";
        return GetSprite($"{achievementId}_Achievement_{state}", $"Achievements{state}");
    }

    private static string FindAtlas(string name)
    {
        var ofBoard = $"Maps/{name}";
        return new ContentFolder(App.ContentFolder).Exists($"atlases/{ofBoard}.json") ? ofBoard : name;
    }
}
