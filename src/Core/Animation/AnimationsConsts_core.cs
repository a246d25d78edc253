namespace Core;

/// <summary>Seconds that the movements of windows and lists take.</summary>
public class AnimationsConsts_core
{
    public const float MainMenuWindowFadeAnimationDuration = 0.2f;
    public const float PopUpNotificationShowMoveAnimationDuration = 0.45f;
    public const float WindowChangeStateAnimationDuration = 0.25f;

    protected AnimationsConsts_core()
    {
    }
}
