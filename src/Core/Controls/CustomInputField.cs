namespace Core;

/// <summary>The game's text field: its hollow brightens with use and glows while it is edited.</summary>
public class CustomInputField : CustomInputField_core
{
    private const float ColorAnimationTime = 0.3f;

    public AnimatedLayout? background, frame;
    public Image? glow;
    public Color backgroundNormalColor = Color.Black, backgroundHoverColor = Theme.FrameGrey;
    public Color frameNormalColor = Theme.FrameGrey, frameHoverColor = Theme.Cream, frameNotInteractiveColor = Color.Bytes(0, 0, 0, 102);
    public Color textNormalColor = Color.White, textNotInteractiveColor = Color.Bytes(255, 255, 255, 102);

    private bool _isNormalState = true, _isInteractable = true;

    // Its layers are colored one by one, not tinted together.
    public CustomInputField() => graphics = [];

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (_isInteractable != Interactable)
        {
            _isInteractable = Interactable;
            _isNormalState = true;
            frame?.Color = Interactable ? frameNormalColor : frameNotInteractiveColor;
            Label?.Tint = Interactable ? textNormalColor : textNotInteractiveColor;
            Placeholder?.Tint = Interactable ? textNormalColor : textNotInteractiveColor;
        }

        glow?.Object.SetActive(IsEditing);
        var isActive = IsEditing || State is SelectionState.Highlighted or SelectionState.Pressed;
        if (Interactable && isActive == _isNormalState)
            ShowActive(isActive);
    }

    private void ShowActive(bool isActive)
    {
        _isNormalState = !isActive;
        AnimationHelper_core.ChangeAnimatedLayoutColour(background, ColorAnimationTime,
            isActive ? backgroundHoverColor : backgroundNormalColor);
        AnimationHelper_core.ChangeAnimatedLayoutColour(frame, ColorAnimationTime, isActive ? frameHoverColor : frameNormalColor);
    }
}
