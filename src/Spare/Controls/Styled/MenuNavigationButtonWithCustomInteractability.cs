/*
 * Adds a caption and a glow image to the core button. The pointer handlers run the base first,
 * then switch the glow image or repaint the caption. Colours come from menuNavigationButtonType,
 * which is separate from the inherited buttonType, so the two can differ.
 */
namespace Spare;

/// <summary>A bare caption as a button: it glows under the pointer and brightens while pressed.</summary>
public sealed class MenuNavigationButtonWithCustomInteractability : ButtonWithCustomInteractability_core
{
    public Label? buttonText;
    public Image? buttonGlow;
    public ButtonWithCustomInteractablilityType menuNavigationButtonType;

    public override void OnPointerEnter(PointerArgs e)
    {
        base.OnPointerEnter(e);
        buttonGlow?.Object.SetActive(true);
    }

    public override void OnPointerExit(PointerArgs e)
    {
        base.OnPointerExit(e);
        buttonGlow?.Object.SetActive(false);
    }

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        Paint(buttonText, pressed: true);
    }

    public override void OnPointerUp(PointerArgs e)
    {
        base.OnPointerUp(e);
        Paint(buttonText, pressed: false);
    }

    /// <summary>
    /// The glow image gets its colour only here; presses repaint the caption alone.
    /// </summary>
    protected override void Created()
    {
        base.Created();
        Paint(buttonText, pressed: false);
        Paint(buttonGlow, pressed: false);
    }

    /// <summary>
    /// Without this, a button deactivated under the pointer could come back with its glow image
    /// still on.
    /// </summary>
    protected override void BecameInactive()
    {
        base.BecameInactive();
        buttonGlow?.Object.SetActive(false);
    }

    /// <summary>
    /// A type without an arm, such as Red, keeps its colour, because part.Color is assigned to
    /// itself.
    /// </summary>
    private void Paint(Graphic? part, bool pressed) => part?.Color = menuNavigationButtonType switch
    {
        ButtonWithCustomInteractablilityType.Green => pressed ? Color.Hex("9CE22D") : Theme.Olive,
        ButtonWithCustomInteractablilityType.Normal => pressed ? Theme.Cream : Color.White,
        _ => part.Color,
    };
}
