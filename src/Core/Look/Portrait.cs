/*
 * Stacks a medal, a picture and a ring in one object. Build creates them, and Show later changes
 * the picture and the ring's color.
 */
namespace Core;

/// <summary>A round picture in a notched ring of its hero's color.</summary>
public sealed class Portrait : Component
{
    public Image Picture { get; private set; } = null!;
    public Image Ring { get; private set; } = null!;

    /// <summary>
    /// Without a picture the image is switched off, but the ring still takes the color.
    /// </summary>
    public void Show(Sprite? picture, Color color)
    {
        Picture.Sprite = picture;
        Picture.Enabled = picture is not null;
        Ring.Color = color;
    }

    /// <summary>
    /// A size of 100 gives a medal and ring of 114 and a picture of 84. Show comes last because it
    /// needs Picture and Ring assigned.
    /// </summary>
    internal static Portrait Build(SceneObject parent, float size) => SceneObject.New<Portrait>("Portrait", parent, portrait =>
    {
        var o = portrait.Size(size, size).Object;
        Ui.Picture(o, "Medal", "medal", Color.White).Pin(width: size * 1.14f, height: size * 1.14f);
        portrait.Picture = Ui.Picture(o, "Picture", null).Pin(width: size * 0.84f, height: size * 0.84f);
        portrait.Ring = Ui.Picture(o, "Ring", "medal-ring", Color.White).Pin(width: size * 1.14f, height: size * 1.14f);
        portrait.Show(null, Theme.FrameGrey);
    });
}
