/*
 * Makes a glow swell and fade in a steady rhythm between Show and Hide. The beat is a function of
 * the time since Show, which EveryFrame adds up.
 */
namespace Client;

/// <summary>The boost value beats like a heart while a maneuver may be boosted with the card.</summary>
public sealed class BoostManeuverCardAnimation : Component
{
    private const float Beat = 0.9f, Swelling = 1.5f;

    private Image _glow = null!;
    private float _time;

    internal static BoostManeuverCardAnimation Build(SceneObject parent, Vector2 place)
    {
        var glow = CardParts.Part(parent, "Boost Animation", "glow", Theme.Chosen).Place(default, place, new Vector2(130, 110));
        glow.Object.SetActive(false);
        return glow.Object.Add<BoostManeuverCardAnimation>(animation => animation._glow = glow);
    }

    public void Show()
    {
        _time = 0;
        // Sets color and size before the glow becomes active, so that no leftover of the last beat
        // is seen.
        EveryFrame();
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    protected override void EveryFrame()
    {
        _time += Time.Delta;
        // Runs from 0 to 1 and back once per beat: at 0.45 of 0.9 seconds the cosine is -1, so
        // swell is 1, the glow opaque and its scale 1.5.
        var swell = (1 - MathF.Cos(_time / Beat * MathF.Tau)) / 2;
        _glow.Color = Theme.Chosen.WithAlpha(float.Lerp(0.4f, 1, swell));
        Place.LocalScale = new Vector3(float.Lerp(1, Swelling, swell));
    }
}
