namespace Spare;

/// <summary>Gives an image the sprite for the language in which it is made.</summary>
public sealed class ChangeImageOnLanguage_core : Component
{
    public Sprite? defaultSprite;
    public List<LanguageSpritePair> languageSpritesPairs = [];
    public Image? image;

    protected override void Created() => (image ?? Object.Get<Image>())?.Sprite =
        languageSpritesPairs.Find(pair => pair.Language == GlobalPrefs_core.Instance.Language)?.Sprite ?? defaultSprite;

    public sealed record LanguageSpritePair(Language Language, Sprite? Sprite);
}
