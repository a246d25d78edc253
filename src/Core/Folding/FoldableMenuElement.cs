namespace Core;

/// <summary>An entry of a foldable menu: it fades in once there is room for it.</summary>
public sealed class FoldableMenuElement : Component
{
    private const float animationDuration = 0.2f, animationDelay = 0.2f;

    public bool hideOnStart = true;

    /// <summary>Fades with all below it instead of its own graphic only.</summary>
    public bool animateCanvasAlpha;

    private bool _wasSet;

    private AnimatedLayout animatedLayout => field ??= Object.Get<AnimatedLayout>() ?? Object.Add<AnimatedLayout>();

    public void Show(bool animating)
    {
        Object.SetActive(true);
        Fade(Object.Get<FadesOutOfUse>()?.RestingAlpha ?? 1, animating, animationDelay);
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
        animatedLayout.Cancel();
        if (animating)
            animatedLayout.Animate(animationDuration, Set, delay: delay);
        else
            Set();

        void Set()
        {
            if (animateCanvasAlpha)
                animatedLayout.GroupAlpha = alpha;
            else
                animatedLayout.Alpha = alpha;
        }
    }
}
