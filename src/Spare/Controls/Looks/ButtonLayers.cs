/*
 * Turns a named look, such as pressed or disabled, into a setting for every layer of a button. All
 * looks go through Draw, which sets each layer every time, so nothing of the former look remains
 * whatever the order of calls. Callers decide on the overlay themselves, except in the disabled
 * look, which always has it.
 */
namespace Spare;

/// <summary>The seven pictures of a glossy button, and the looks that they make together.</summary>
public sealed class ButtonLayers
{
    public Image? buttonGlow, buttonFrame, buttonFrameSelected, buttonGradient, buttonDisabledOverlay;
    public AnimatedLayout? buttonGloss_1_AnimatedLayout, buttonGloss_2_AnimatedLayout;
    public Rectangle? gloss2OpenTarget, gloss2CloseTarget;
    public float hoverAnimationDuration = 2;

    public void DrawNormal(bool overlay) => Draw(glow: true, selected: false, gradient: false, overlay, gloss: false, glossMoves: false);

    public void DrawHighlighted(bool glow, bool overlay) =>
        Draw(glow, selected: false, gradient: false, overlay, gloss: true, glossMoves: true);

    public void DrawPressed(bool overlay) => Draw(glow: true, selected: false, gradient: true, overlay, gloss: true, glossMoves: false);

    public void DrawSelected(bool overlay, bool glossMoves = false) =>
        Draw(glow: true, selected: true, gradient: true, overlay, gloss: true, glossMoves);

    public void DrawDisabled() => Draw(glow: false, selected: false, gradient: false, overlay: true, gloss: false, glossMoves: false);

    /// <summary>
    /// Exactly one of the two frames is switched on. Pictures switch at once, while the two gloss
    /// layers fade and move over hoverAnimationDuration, so a new look is complete only after that
    /// time.
    /// </summary>
    private void Draw(bool glow, bool selected, bool gradient, bool overlay, bool gloss, bool glossMoves)
    {
        buttonGlow?.Object.SetActive(glow);
        buttonFrame?.Object.SetActive(!selected);
        buttonFrameSelected?.Object.SetActive(selected);
        buttonGradient?.Object.SetActive(gradient);
        buttonDisabledOverlay?.Object.SetActive(overlay);
        buttonGloss_1_AnimatedLayout.FadeTo(gloss ? 1 : 0, hoverAnimationDuration);
        buttonGloss_2_AnimatedLayout.MoveTo(glossMoves ? gloss2OpenTarget : gloss2CloseTarget, hoverAnimationDuration);
    }
}
