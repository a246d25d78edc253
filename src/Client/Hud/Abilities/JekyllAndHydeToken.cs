/*
 * Plays a one-second coin turn over a figure with a single sprite, whose width shrinks to nothing
 * and grows again to look like a rotation. Build leaves the token inactive; RotateToPersonality
 * wakes it, and it goes back to sleep before it reports the end.
 */
namespace Client;

/// <summary>A coin with a face on each side, which rises over the figure and turns when the personality changes.</summary>
public sealed class JekyllAndHydeToken : Component
{
    private const float ShowTime = 0.4f, RotationTime = 0.4f, HideTime = 0.2f, Height = 7, Size = 2.4f;

    private SpriteView _face = null!;
    private Tween? _change;

    public static JekyllAndHydeToken Build(SceneObject figure) => SceneObject.New<JekyllAndHydeToken>("Token", figure, token =>
    {
        token.Place.LocalPosition = new Vector3(0, Height, 0);
        token._face = token.Object.Add<SpriteView>(face =>
        {
            face.FacesCamera = true;
            face.Order = BoardLayers.Badge;
        });
        token.Object.SetActive(false);
    });

    public void RotateToPersonality(JekyllAndHydePersonality newPersonality, Action? done)
    {
        // Completed before the token is set up anew, because the end of a run switches the object
        // off.
        _change?.Complete();
        // The old face is inferred, not read: anything but Hyde starts from Hyde.
        var old = newPersonality == JekyllAndHydePersonality.Hyde ? JekyllAndHydePersonality.Jekyll : JekyllAndHydePersonality.Hyde;
        _face.Sprite = SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(old);
        Place.LocalScale = Vector3.Zero;
        Object.SetActive(true);
        var full = new Vector3(Size);
        // Grown at 0.4 s, edge-on at 0.6 s when the face is swapped, full again at 0.8 s, gone at
        // 1 s.
        _change = new Sequence()
            .Append(Tweens.Scale(Place, full, ShowTime).Ease(Ease.OutBack))
            .Append(Tweens.Scale(Place, full with { X = 0 }, RotationTime / 2).Ease(Ease.InSine)
                .OnComplete(() => _face.Sprite = SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(newPersonality)))
            .Append(Tweens.Scale(Place, full, RotationTime / 2).Ease(Ease.OutSine))
            .Append(Tweens.Scale(Place, Vector3.Zero, HideTime).Ease(Ease.InCubic))
            .OnComplete(() =>
            {
                Object.SetActive(false);
                done?.Invoke();
            });
    }

    protected override void Destroyed() => _change?.Kill();
}
