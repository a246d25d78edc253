namespace Client;

/// <summary>Brings in the maneuver button; the first time it drops into its place in a burst of rays.</summary>
public sealed class TutorialManeuverButton : ATutorialVisualElement_core
{
    private const float offset = 100, highlightAnimationDuration = 0.4f, buttonAndRaysAnimationDuration = 1;
    private const float RaysAlpha = 0.4f, RaysTurn = 120, RaysTime = 2, PulsePause = 5, RaysSize = 440;

    private PlayersPanelRightButtonsContent playersPanelRightButtonsContent = null!;
    private AnimatedLayout mainButton = null!, highlight = null!, animationRays = null!;
    private Action? afterAnimationAction;
    private bool shouldBackgroundAnimate;

    public static TutorialManeuverButton Build(SceneObject host, PlayersPanelRightButtonsContent buttons) =>
        host.Add<TutorialManeuverButton>(guide =>
        {
            var place = buttons.ManeuverButton.Object.Parent!;
            guide.playersPanelRightButtonsContent = buttons;
            guide.animationRays = Behind(Ui.Picture(place, "Rays", "sunburst", Theme.Chosen).Pin(width: RaysSize, height: RaysSize));
            guide.highlight = Behind(Ui.Picture(place, "Highlight", "glow", Theme.Chosen).Stretch(-2 * Theme.ShadowMargin));
            guide.mainButton = buttons.ManeuverButton.Object.Add<AnimatedLayout>();

            static AnimatedLayout Behind(Image picture)
            {
                picture.Hidden().Object.ToFirst();
                return picture.Object.Add<AnimatedLayout>();
            }
        });

    public override void Enable(bool animated)
    {
        resetAnimationElements();
        playersPanelRightButtonsContent.SetManeuverButtonVisible(true);
    }

    public override void Disable(bool animated)
    {
        playersPanelRightButtonsContent.SetManeuverButtonVisible(false);
        shouldBackgroundAnimate = false;
        resetAnimationElements();
    }

    public void FullAnimation(Action? callback)
    {
        Enable(true);
        afterAnimationAction = callback;
        shouldBackgroundAnimate = true;
        Start(animate());
    }

    private void resetAnimationElements()
    {
        StopAll();
        mainButton.Cancel();
        mainButton.GroupAlpha = 1;
        mainButton.Offsets = default;
        foreach (var part in (AnimatedLayout[])[highlight, animationRays])
        {
            part.Cancel();
            part.Alpha = 0;
            part.Rotation = 0;
            part.Object.SetActive(false);
        }
    }

    private Routine animate()
    {
        mainButton.GroupAlpha = 0;
        mainButton.Offsets = new Vector4(0, offset, 0, offset);
        highlight.Object.SetActive(true);
        animationRays.Object.SetActive(true);
        highlight.Animate(highlightAnimationDuration, () => highlight.Alpha = 1);
        yield return Wait.Seconds(highlightAnimationDuration);
        mainButton.Animate(buttonAndRaysAnimationDuration, () =>
        {
            mainButton.GroupAlpha = 1;
            mainButton.Offsets = default;
        });
        yield return Wait.Inner(Pulse());
        afterAnimationAction?.Invoke();
        while (shouldBackgroundAnimate)
        {
            yield return Wait.Seconds(PulsePause);
            yield return Wait.Inner(Pulse());
        }
    }

    private Routine Pulse()
    {
        animationRays.Animate(buttonAndRaysAnimationDuration, () => animationRays.Alpha = RaysAlpha);
        animationRays.Animate(RaysTime, () => animationRays.Rotation -= RaysTurn);
        yield return Wait.Seconds(RaysTime);
        animationRays.Animate(buttonAndRaysAnimationDuration, () => animationRays.Alpha = 0);
        yield return Wait.Seconds(buttonAndRaysAnimationDuration);
    }
}
