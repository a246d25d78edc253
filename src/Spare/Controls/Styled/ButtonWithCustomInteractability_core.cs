/*
 * Turns pointer events and the CustomInteractable flag into changes of size, glow, colour and
 * alpha. Enter and exit go through Hover, which scales the object and fades the glow layers; down
 * and up recolour the background from Palette. Setting CustomInteractable calls Refresh, which
 * applies the look picked by nonInteractablilityBahaviorType. Two fields link these paths: _hover
 * decides whether a release replays the enter, and _forceGlow keeps hovering from touching the
 * glow.
 */
namespace Spare;

/// <summary>
/// The values index Palette, so a new type needs a row there at the same position.
/// </summary>
public enum ButtonWithCustomInteractablilityType { Normal = 0, Green = 1, Red = 2 }

public enum CustomNonInteractablilityBahaviorType { ReduceAlpha = 0, ReduceIconAlpha = 1, SetDisableColor = 2, None = 3 }

/// <summary>A button that grows and glows under the pointer, darkens while pressed, and has a look of its choice when out of use.</summary>
public class ButtonWithCustomInteractability_core : ButtonWithGraphicsContent, ICustomInteractable
{
    private const float GlowAlpha = 0.74f, TextureAlpha = 0.4f, InteractiveBrightAlpha = 0.5f, NotInteractiveBrightAlpha = 0.2f;
    /// <summary>
    /// DisableText is the caption's alpha while pressed; the out-of-use look does not use it.
    /// </summary>
    private const float AnimationTime = 0.2f, DisableText = 0.36f;

    /// <summary>By type: the texture, the ground at rest, and the ground while pressed.</summary>
    private static readonly (Color Texture, Color Resting, Color Pressed)[] Palette =
    [
        (Color.Bytes(168, 148, 134), Color.White, Color.Bytes(204, 204, 204)),
        (Color.Bytes(77, 82, 11), Color.Bytes(162, 191, 34), Color.Bytes(65, 80, 12)),
        (Color.Bytes(124, 50, 17), Color.Bytes(202, 93, 46), Color.Bytes(153, 68, 38)),
    ];

    public OutOfUseLayers outOfUse = new();
    public CustomNonInteractablilityBahaviorType nonInteractablilityBahaviorType;
    public ButtonWithCustomInteractablilityType buttonType;
    public AnimatedLayout? glow, texture, bright;
    public Image? icon, underline;
    public Label? text;
    public bool expandOnHover = true;
    public float normalSize = 1, biggerSize = 1.08f;

    protected bool _hover;

    private bool _forceGlow;

    public int InactiveSoundId { get; set; } = PlaySoundOnClick.InactiveClick;
    /// <summary>
    /// The cast goes by number, so both enums must keep matching values.
    /// </summary>
    public CustomInteractabiltySelectionState CustomSelectionState => (CustomInteractabiltySelectionState)State;

    /// <summary>
    /// The initial true goes straight to the backing field, so Refresh first runs when something
    /// assigns the property. It then runs on each assignment, even of the same value.
    /// </summary>
    public bool CustomInteractable
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>
    /// With growth off this is null, so BecameInactive leaves the scale alone.
    /// </summary>
    private AnimatedLayout? Size => expandOnHover ? Object.Get<AnimatedLayout>() : null;

    public void SetText(string newText) => text?.SayAsItIs(newText);

    public string GetText() => text?.Text ?? "";

    /// <summary>
    /// While the glow is forced, Hover leaves it alone. Switching it off fades the texture to 0,
    /// whereas a pointer exit fades it to 1.
    /// </summary>
    public void SetGlow(bool isGlow)
    {
        _forceGlow = isGlow;
        ShowGlow(isGlow, textureAtRest: 0);
    }

    public override void OnPointerEnter(PointerArgs e)
    {
        base.OnPointerEnter(e);
        Hover(true);
    }

    public override void OnPointerExit(PointerArgs e)
    {
        base.OnPointerExit(e);
        Hover(false);
    }

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        if (!CustomInteractable)
            return;
        DropGlow();
        ShowPress(Palette[(int)buttonType].Pressed, DisableText);
    }

    public override void OnPointerUp(PointerArgs e)
    {
        base.OnPointerUp(e);
        if (CustomInteractable)
            ShowPress(Palette[(int)buttonType].Resting, 1);
        // A press dropped the glow, so the enter is replayed to bring the hover look back. The
        // call is virtual: a derived class's override runs too.
        if (_hover)
            OnPointerEnter(e);
    }

    /// <summary>
    /// Resets directly instead of through Hover, so the button does not come back hovered or
    /// enlarged.
    /// </summary>
    protected override void BecameInactive()
    {
        _hover = false;
        Size?.Scale1(normalSize);
        texture?.Alpha = 1;
        DropGlow();
    }

    protected virtual void Refresh()
    {
        var inUse = CustomInteractable;
        // CustomInteractable is read again when the frame ends, so after several changes in one
        // frame the last value decides the sound.
        this.AtEndOfFrame(() => outOfUse.SetSound(Object, CustomInteractable, InactiveSoundId));
        texture?.Color = Palette[(int)buttonType].Texture;
        // None has no case here: it gets only the sound, the texture colour and ShowRest.
        switch (nonInteractablilityBahaviorType)
        {
            case CustomNonInteractablilityBahaviorType.ReduceAlpha:
                outOfUse.ShowMain(inUse, shadowOutOfUse: 0);
                outOfUse.shadow?.Object.SetActive(inUse);
                SetCaptionAlpha(1);
                // Out of use, bright turns into a black veil at alpha 0.2; in use it is fully
                // transparent and switched off.
                bright?.Color = inUse ? Color.White.WithAlpha(0) : Color.Black.WithAlpha(NotInteractiveBrightAlpha);
                if (inUse)
                    bright?.Object.SetActive(false);
                break;
            case CustomNonInteractablilityBahaviorType.ReduceIconAlpha:
                ImageProcessing.ChangeAlpha(icon, inUse ? 1 : outOfUse.disabledAlpha);
                break;
            case CustomNonInteractablilityBahaviorType.SetDisableColor:
                outOfUse.background?.Color = inUse ? Colors.Normal : Colors.Disabled;
                break;
        }

        outOfUse.ShowRest(inUse);
    }

    /// <summary>
    /// Only a fade to 0 deactivates the layer: glow fading to 0 is switched off, texture fading to
    /// 0.4 stays active.
    /// </summary>
    private static void Fade(AnimatedLayout? layer, float alpha) =>
        AnimationHelper_core.FadeAnimatedLayout(layer, AnimationTime, deactivateOnFinish: alpha == 0, alpha);

    private void Hover(bool isOver)
    {
        _hover = isOver;
        Size.ScaleTo(isOver ? biggerSize : normalSize, AnimationTime);
        if (!_forceGlow)
            ShowGlow(isOver, textureAtRest: 1);
    }

    private void ShowGlow(bool shown, float textureAtRest)
    {
        Fade(glow, shown ? GlowAlpha : 0);
        Fade(texture, shown ? TextureAlpha : textureAtRest);
        // Fading in needs the button in use, fading out does not, so a button disabled while
        // hovered still loses this layer on exit.
        if (CustomInteractable || !shown)
            Fade(bright, shown ? InteractiveBrightAlpha : 0);
    }

    private void DropGlow()
    {
        AnimationHelper_core.FadeAnimatedLayout(glow, 0, visible: false, animating: false);
        AnimationHelper_core.FadeAnimatedLayout(bright, 0, visible: false, animating: false);
    }

    private void ShowPress(Color ground, float captionAlpha)
    {
        outOfUse.background?.Color = ground;
        SetCaptionAlpha(captionAlpha);
    }

    private void SetCaptionAlpha(float alpha)
    {
        ImageProcessing.ChangeAlpha(text, alpha);
        ImageProcessing.ChangeAlpha(underline, alpha);
    }
}
