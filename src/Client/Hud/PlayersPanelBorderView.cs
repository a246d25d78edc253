/*
 * Draws a strip of tiled hero pattern under a thin double line. Build leaves it switched off, and
 * Setup shows it once there is a valid hero, cutting the tile out of that hero's larger pattern.
 */
namespace Client;

/// <summary>The strip along the lower edge of the screen, in a hero's pattern.</summary>
public sealed class PlayersPanelBorderView : Component
{
    private const float Height = 27, PatternHeight = 23;

    private Image _pattern = null!;
    private PlayerCharacterType _hero;

    public static PlayersPanelBorderView Build(SceneObject parent) => SceneObject.New<PlayersPanelBorderView>("Border", parent, border =>
    {
        var rect = border.Pin(bottom: 0, width: 0, height: Height).Rect!;
        rect.AnchorMin = HudUi.BottomLeft;
        rect.AnchorMax = HudUi.BottomRight;
        // Ink fills the 4 units above the pattern (27 - 23); the cream line covers the lower 2 of
        // them.
        Ui.Picture(border.Object, "Ink", "", Theme.Ink).Rect!.Stretch(bottom: PatternHeight);
        Ui.Picture(border.Object, "Line", "", Theme.Cream).Rect!.Stretch(bottom: PatternHeight, top: 2);
        border._pattern = Ui.Picture(border.Object, "Pattern", "", new Color(0.7f, 0.7f, 0.7f));
        border._pattern.Rect!.Stretch(top: Height - PatternHeight);
        border._pattern.Kind = ImageKind.Tiled;
        border.Object.SetActive(false);
    });

    public void Setup(PlayerCharacterType hero)
    {
        // Refreshes repeat the same hero, and this spares them a new sprite each time.
        if (hero == _hero)
            return;
        _hero = hero;
        Object.SetActive(hero != PlayerCharacterType.Invalid);
        if (Object.ActiveSelf && SpritesManager.GetHeroExtendedPatternSprite(hero, HeroSelectionType.NoType) is { } pattern)
        {
            // The middle of the pattern, at half its size.
            var (area, cut) = (pattern.Region, 2 * PatternHeight);
            // The cut is 2 * 23 = 46 high, which at half size is just the 23 of the strip, so the
            // pattern repeats sideways only.
            _pattern.Sprite = new Sprite(pattern.Name, pattern.Texture, new Box(area.X + 1, area.Centre.Y - cut / 2, area.Width - 2, cut))
            {
                PixelsPerUnit = 200,
            };
        }
    }
}
