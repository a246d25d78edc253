/*
 * Shows one in-use flag on a control's optional parts and its click sound. The methods are
 * separate because the core button calls ShowMain in only one of its modes, while the core toggle
 * runs all three on each change.
 */
namespace Spare;

/// <summary>The parts of a styled control that show whether it is in use, and its click sound for either case.</summary>
public sealed class OutOfUseLayers
{
    public float disabledAlpha = 0.6f, shadowEnabledAlpha = 0.5f, overlayAlpha = 0.6f, backgroundEnabledAlpha = 1;
    public Image? shadow, background, overlay;
    public Shadow? shadowComponent;
    public List<Graphic> additionalBackgrounds = [];

    private int? _originalSoundId;

    internal void ShowMain(bool inUse, float shadowOutOfUse)
    {
        ImageProcessing.ChangeAlpha(shadow, inUse ? shadowEnabledAlpha : shadowOutOfUse);
        ImageProcessing.ChangeAlpha(background, inUse ? backgroundEnabledAlpha : disabledAlpha);
        // The overlay's alpha is the same in both cases; enabling or disabling it is what shows
        // the difference.
        ImageProcessing.ChangeAlpha(overlay, overlayAlpha);
        overlay?.Enabled = !inUse;
    }

    internal void ShowRest(bool inUse)
    {
        additionalBackgrounds.ForEach(graphic => ImageProcessing.ChangeAlpha(graphic, inUse ? backgroundEnabledAlpha : disabledAlpha));
        shadowComponent?.Enabled = inUse;
    }

    internal void SetSound(SceneObject control, bool inUse, int inactiveSoundId)
    {
        if (control.Get<PlaySoundOnClick>() is not { } sound)
            return;
        // Remembered once, or a later call would take the inactive id for the original. Starting
        // from 5 with an inactive id of 9, false gives 9 and true gives 5 again.
        _originalSoundId ??= sound.SoundId;
        sound.SoundId = inUse ? _originalSoundId.Value : inactiveSoundId;
    }
}
