/*
 * Stacks a medal, a dark disc, a face and a colored ring into a round portrait. Build creates the
 * layers once in proportion to the size, and Setup can then be called again for another fighter,
 * changing only the face and the ring's color.
 */
namespace Client;

/// <summary>The face of a hero or of one of his sidekicks in a medal with the hero's color.</summary>
public sealed class FighterPortrait : Component
{
    private Image _face = null!, _ring = null!;

    public static FighterPortrait Build(SceneObject parent, float size) => SceneObject.New<FighterPortrait>("Portrait", parent, view =>
    {
        view.Rect!.SizeDelta = new Vector2(size);
        Ui.Picture(view.Object, "Ground", "disc", Theme.Ink).Stretch(0.06f * size);
        view._face = Ui.Picture(view.Object, "Face", "", Color.White).Stretch(0.08f * size);
        // A negative margin reaches beyond the portrait, by 7 units at size 100; ToFirst puts the
        // medal behind the layers made before it.
        Ui.Picture(view.Object, "Medal", "medal", Color.White).Stretch(-0.07f * size).Object.ToFirst();
        view._ring = Ui.Picture(view.Object, "Ring", "medal-ring", Color.White).Stretch(-0.07f * size);
    });

    public void Setup(PlayerCharacterType hero, FighterType type = FighterType.Hero, int fighterIndex = 0)
    {
        _ring.Color = Colors.GetHeroColor(hero);
        // Only Dracula's sidekicks differ by fighterIndex; for other heroes it has no effect.
        _face.Sprite = type == FighterType.Hero ? SpritesManager.GetHeroRegularAvatarSprite(hero, HeroSelectionType.NoType)
            : hero == PlayerCharacterType.DraculaPlayer ? SpritesManager.GetHeroSidekickSpriteForDracula(fighterIndex)
            : SpritesManager.GetHeroSidekickSprite(hero, false);
    }
}
