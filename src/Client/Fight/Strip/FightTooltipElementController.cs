/*
 * Draws one plate from two values, its light from 0 to 1 and whether it is shaded, which SetLight
 * alone turns into colours. HighlightView glides the light and ShadeOffView repaints at the light
 * of the moment. The strip that owns the plate reads WordWidth and then sets the width.
 */
namespace Client;

/// <summary>One phase in the fight's strip: lit while it runs, dim when it is over or has nothing to do.</summary>
public sealed class FightTooltipElementController : Component
{
    public const float Height = 44, Margins = LeftMargin + RightMargin, colorChangeTime = 0.2f;

    /// <summary>Of words and letters. They can be read even where a partner's open panel leaves the strip little room.</summary>
    internal const float TextSize = 18;

    private const float ShadeOffAlpha = 0.45f, LeftMargin = 21, RightMargin = 15;

    private Image _background = null!, _frame = null!, _glow = null!;
    private Label _colorableContent = null!;
    private float _light;
    private bool _isShaded;

    public CardEffectLabelsContainer CardEffectLabelsContainer { get; private set; } = null!;
    public bool IsHighlighted { get; private set; }
    public float WordWidth => _colorableContent.PreferredWidth;

    public static FightTooltipElementController Build(SceneObject parent, string key) =>
        SceneObject.New<FightTooltipElementController>(key, parent, view =>
        {
            var o = view.Object;
            // Only the margins for now; the strip widens the plate once all words can be measured.
            o.Pin(top: 0, width: Margins, height: Height);
            view._glow = FightLook.Part(o, "Glow", "phase-glow").Stretch(-16);
            view._background = FightLook.Part(o, "Plate", "phase");
            view._frame = FightLook.Part(o, "Frame", "phase-frame");
            view._colorableContent = Ui.Text(o, key, TextStyle.GameCaption with { LetterSpacing = 0, Size = TextSize })
                .Pin(LeftMargin, RightMargin, 0, 2);
            view.CardEffectLabelsContainer = SceneObject.New<CardEffectLabelsContainer>("Effects", o,
                effects => effects.Pin(0, 0, top: 33, height: CardEffectLabel.Height));
            view.SetLight(0);
        });

    /// <summary>
    /// Glides from the present light, so a change in the middle of another does not jump. The
    /// shading is set first, because each step of the glide reads it.
    /// </summary>
    public void HighlightView(bool enable, bool withShadeOff, bool animated)
    {
        IsHighlighted = enable;
        _isShaded = withShadeOff;
        var light = enable ? 1 : 0;
        FightLook.Glide(_glow, animated ? _light : light, light, colorChangeTime, SetLight);
    }

    /// <summary>
    /// May be called during a glide, as it keeps the light. On a fully lit plate the shading does
    /// not show until the light goes down.
    /// </summary>
    public void ShadeOffView(bool shadeOff)
    {
        _isShaded = shadeOff;
        SetLight(_light);
    }

    private void SetLight(float light)
    {
        _light = light;
        // The look without light. A shaded word has an opacity of 0.45 at light 0, 0.725 at one
        // half and 1 when fully lit.
        var resting = Theme.Cream.WithAlpha(_isShaded ? ShadeOffAlpha : 1);
        _glow.Color = Theme.Scheme.WithAlpha(0.8f * light);
        _background.Color = Color.Lerp(Color.Black, Theme.Cream, light);
        _frame.Color = Color.Lerp(resting, Theme.Cream, light);
        _colorableContent.Color = Color.Lerp(resting, Color.Black, light);
    }
}
