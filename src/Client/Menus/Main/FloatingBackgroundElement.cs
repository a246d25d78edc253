namespace Client;

/// <summary>A framed cut-out of a hero's engraving in the rising column. On the right side it is mirrored.</summary>
public sealed class FloatingBackgroundElement : Component
{
    private Image _illustration = null!;

    public static FloatingBackgroundElement Build(SceneObject column) =>
        SceneObject.New<FloatingBackgroundElement>("Illustration", column, element =>
        {
            var frame = element.Pin(top: 0, width: 252, height: 306).Object;
            Ui.Picture(frame, "Frame", "sheet", MenuLook.Grey(0.75f)).Stretch(-Theme.ShadowMargin);
            element._illustration = Ui.Cover(frame, "Picture", null).Stretch(10);
            element._illustration.Rect!.Pivot = new Vector2(0.72f, 0.5f); // where the hero stands in his engraving
            element._illustration.Color = MenuLook.Grey(0.55f);
        });

    public void SetFloatingElement(PlayerCharacterType hero, SlotOrientation side)
    {
        _illustration.Sprite = SpritesManager.GetHeroBackgroundIllustration(hero, 0);
        _illustration.Mirror = side == SlotOrientation.LeftSide ? Mirror.None : Mirror.X;
    }
}
