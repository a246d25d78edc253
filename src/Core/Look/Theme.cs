namespace Core;

/// <summary>The numbers that repeat on the screen: colors, gaps, type sizes, durations.</summary>
public static class Theme
{
    public static readonly Color Ink = Color.Hex("0B1620"), Night = Color.Hex("001722"), Paper = Color.Hex("F6E8CA"),
        Cream = Color.Hex("FFF4DB");
    public static readonly Color FrameGrey = Color.Hex("7F7A6D"), Rust = Color.Hex("B4542A"), Olive = Color.Hex("71A92D"),
        BrightOlive = Color.Hex("A2BF22");
    public static readonly Color Chosen = Color.Hex("F7E623"), Reachable = Color.Hex("86DC3C"), Quiet = Color.Hex("B9AF98");
    public static readonly Color Attack = Color.Hex("C82C33"), Defence = Color.Hex("3A6B97"), Scheme = Color.Hex("F1B568"),
        Versatile = Color.Hex("684675");
    public static readonly Color Gold = Color.Hex("E9B873"), RowGround = Color.Hex("10293A"), OptionGround = Color.Hex("2A3C48"),
        Dimming = Color.Hex("04080E").WithAlpha(0.7f);

    private static readonly Color Green = Color.Hex("21CA29"), Blue = Color.Hex("2FB4FF");

    /// <summary>
    /// Marks what can be played, entered or opened. Who can't tell green from the yellow and orange of the other marks gets blue; what is
    /// shown then listens to <see cref="GlobalPrefs_core.OnColorblindModePrefsChanged"/>.
    /// </summary>
    public static Color Playable => GlobalPrefs_core.Instance.ColorblindModeOn ? Blue : Green;

    public const float Gap = 12, WideGap = 24;
    public const float ControlHeight = 56;

    /// <summary>What the painted parts need around them for their shadow.</summary>
    public const float ShadowMargin = 12;

    public const float TitleSize = 44, TextSize = 21, SmallSize = 17;

    public const float QuickFade = 0.1f, Move = 0.25f;

    /// <summary>
    /// A pause that is over sooner is not shown: between two questions the game may wait for a few frames, and nothing must flicker then.
    /// </summary>
    public const float Moment = 0.2f;

    /// <summary>A part of the controls or of the frames; names that begin with "ic_" come from the icons.</summary>
    public static Sprite? Sprite(string name) => name.StartsWith("ic_", StringComparison.OrdinalIgnoreCase)
        ? SpritesManager_core.GetSpriteFromUIAtlas(name)
        : Resources.Atlas("Frames")?.Find(name) ?? Resources.Sprite("controls", name);
}
