namespace Core;

/// <summary>The game's text field: its hollow brightens with use and glows while it is edited.</summary>
public class CustomInputField : CustomInputField_core
{
    private const float colorAnimationTime = 0.3f;

    public AnimatedLayout? background, frame;
    public Image? glow;
    public Color backgroundNormalColor = Color.Black, backgroundHoverColor = Theme.FrameGrey;
    public Color frameNormalColor = Theme.FrameGrey, frameHoverColor = Theme.Cream, frameNotInteractiveColor = Color.Bytes(0, 0, 0, 102);
    public Color textNormalColor = Color.White, textNotInteractiveColor = Color.Bytes(255, 255, 255, 102);

    private bool isNormalState = true, isInteractable = true;

    // Its layers are colored one by one, not tinted together.
    public CustomInputField() => graphics = [];

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (isInteractable != Interactable)
        {
            isInteractable = Interactable;
            isNormalState = true;
            frame?.Color = Interactable ? frameNormalColor : frameNotInteractiveColor;
            Label?.Tint = Interactable ? textNormalColor : textNotInteractiveColor;
            Placeholder?.Tint = Interactable ? textNormalColor : textNotInteractiveColor;
        }

        glow?.Object.SetActive(IsEditing);
        var isActive = IsEditing || State is SelectionState.Highlighted or SelectionState.Pressed;
        if (Interactable && isActive == isNormalState)
            ShowActive(isActive);
    }

    private void ShowActive(bool isActive)
    {
        isNormalState = !isActive;
        AnimationHelper_core.ChangeAnimatedLayoutColour(background, colorAnimationTime,
            isActive ? backgroundHoverColor : backgroundNormalColor);
        AnimationHelper_core.ChangeAnimatedLayoutColour(frame, colorAnimationTime, isActive ? frameHoverColor : frameNormalColor);
    }
}
