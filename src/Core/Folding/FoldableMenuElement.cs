namespace Core;

/// <summary>An entry of a foldable menu: it fades in once there is room for it.</summary>
public sealed class FoldableMenuElement : Component
{
    private const float AnimationDuration = 0.2f, AnimationDelay = 0.2f;

    public bool hideOnStart = true;

    /// <summary>Fades with all below it instead of its own graphic only.</summary>
    public bool animateCanvasAlpha;

    private bool _wasSet;

    private AnimatedLayout AnimatedLayout => field ??= Object.Get<AnimatedLayout>() ?? Object.Add<AnimatedLayout>();

    public void Show(bool animating)
    {
        Object.SetActive(true);
        Fade(Object.Get<FadesOutOfUse>()?.RestingAlpha ?? 1, animating, AnimationDelay);
    }

    public void Hide(bool animating) => Fade(0, animating, 0);

    protected override void Created()
    {
        if (hideOnStart && !_wasSet)
            Hide(animating: false);
    }

    private void Fade(float alpha, bool animating, float delay)
    {
        _wasSet = true;
        AnimatedLayout.Cancel();
        if (animating)
            AnimatedLayout.Animate(AnimationDuration, Set, delay: delay);
        else
            Set();

        void Set()
        {
            if (animateCanvasAlpha)
                AnimatedLayout.GroupAlpha = alpha;
            else
                AnimatedLayout.Alpha = alpha;
        }
    }
}
