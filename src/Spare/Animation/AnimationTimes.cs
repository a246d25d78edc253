namespace Spare;

/// <summary>Seconds that the movements of further windows and lists take.</summary>
public static class AnimationTimes
{
    extension(AnimationsConsts_core)
    {
        public static float NormalFadeAnimationDuration => 0.6f;
        public static float QuickFadeAnimationDuration => 0.4f;
        public static float SlowFadeAnimaitonDuration => 0.9f;
        public static float FoldableSectionExpandTime => 0.35f;
        public static float FoldableSectionCollapseTime => 0.35f;
    }
}
