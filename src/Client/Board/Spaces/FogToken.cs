/*
 * Fades a fog icon in and out on a space, and switches its object off once it has faded away.
 */
namespace Client;

/// <summary>Marks a space on which fog lies.</summary>
public sealed class FogToken : Component
{
    private SpriteFade _fogIcon = null!;

    public bool IsVisible { get; private set; }
    /// <summary>
    /// Only stops later calls of Show; fog already shown stays until Hide.
    /// </summary>
    public bool CanBeVisible { get; set; } = true;

    internal static FogToken Build(SceneObject space) => SceneObject.New<FogToken>("Fog", space, token =>
    {
        token.Hidden().Place.LocalPosition = new Vector3(-0.85f, 0.25f, -0.75f);
        token.Place.LocalScale = new Vector3(0.55f);
        token._fogIcon = new SpriteFade(BoardSprite.Standing(token.Object, "Icon", "fog", BoardLayers.Standing, Color.White.WithAlpha(0)));
    });

    public void Show()
    {
        // During a fade out the object is still active but IsVisible is already false, so Show can
        // turn the fade around.
        if (!CanBeVisible || IsVisible && Object.ActiveSelf)
            return;
        IsVisible = true;
        Object.SetActive(true);
        _fogIcon.ToAlpha(1);
    }

    public void Hide()
    {
        if (!Object.ActiveSelf)
            return;
        IsVisible = false;
        _fogIcon.ToAlpha(0, () => Object.SetActive(false));
    }
}
