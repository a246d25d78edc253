using ConfirmButtonTextType = Core.LocalizationHelper_core.ConfirmButtonTextType;

namespace Core;

/// <summary>Pictures by the names of their atlas and their own. What is missing comes back as none.</summary>
public static class SpritesManager_core
{
    public const string UIAtlasName = "UI";
    public const string RulebookSpecificAtlasName = "Rulebook";
    public const string CrosspromotionAtlasName = "CrossPromotion";
    public const string GamepadButtonIconsAtlasName = "Gamepad Button Icons";

    /// <summary>Atlases of boards lie in a folder of their own and are found by their bare names, too.</summary>
    public static Atlas? GetSpriteAtlas(string atlasName)
    {
        if (atlasName == "")
            return null;
        var ofBoard = $"Maps/{atlasName}";
        return Resources.Atlas(new ContentFolder(App.ContentFolder).Exists($"atlases/{ofBoard}.json") ? ofBoard : atlasName);
    }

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
}
