namespace Core;

/// <summary>Seconds that the movements of windows and lists take.</summary>
public class AnimationsConsts_core
{
    public const float MainMenuWindowFadeAnimationDuration = 0.2f;
    public const float NormalFadeAnimationDuration = 0.6f;
    public const float QuickFadeAnimationDuration = 0.4f;
    public const float SlowFadeAnimaitonDuration = 0.9f;
    public const float PopUpNotificationShowMoveAnimationDuration = 0.45f;
    public const float FoldableSectionExpandTime = 0.35f;
    public const float FoldableSectionCollapseTime = 0.35f;

    protected AnimationsConsts_core()
    {
    }
}
