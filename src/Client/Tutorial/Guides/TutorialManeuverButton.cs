/*
 * Shows the maneuver button either plainly or with an entrance. Enable and Disable put all parts
 * back to rest, so they can be called in the middle of an animation. FullAnimation builds on
 * Enable and then starts a routine: the highlight comes up, the button drops in, the callback
 * runs, and the rays pulse until the guide is disabled or enabled anew. Build must have run
 * before, since it supplies the button and both pictures.
 */
namespace Client;

/// <summary>Brings in the maneuver button; the first time it drops into its place in a burst of rays.</summary>
public sealed class TutorialManeuverButton : ATutorialVisualElement_core
{
    private const float Offset = 100, HighlightAnimationDuration = 0.4f, ButtonAndRaysAnimationDuration = 1;
    private const float RaysAlpha = 0.4f, RaysTurn = 120, RaysTime = 2, PulsePause = 5, RaysSize = 440;

    private PlayersPanelRightButtonsContent _playersPanelRightButtonsContent = null!;
    private AnimatedLayout _mainButton = null!, _highlight = null!, _animationRays = null!;
    private Action? _afterAnimationAction;
    private bool _shouldBackgroundAnimate;

    public static TutorialManeuverButton Build(SceneObject host, PlayersPanelRightButtonsContent buttons) =>
        host.Add<TutorialManeuverButton>(guide =>
        {
            // The pictures become siblings of the button, and first among them, so that they lie
            // behind it.
            var place = buttons.ManeuverButton.Object.Parent!;
            guide._playersPanelRightButtonsContent = buttons;
            guide._animationRays = Behind(Ui.Picture(place, "Rays", "sunburst", Theme.Chosen).Pin(width: RaysSize, height: RaysSize));
            guide._highlight = Behind(Ui.Picture(place, "Highlight", "glow", Theme.Chosen).Stretch(-2 * Theme.ShadowMargin));
            guide._mainButton = buttons.ManeuverButton.Object.Add<AnimatedLayout>();

            static AnimatedLayout Behind(Image picture)
            {
                picture.Hidden().Object.ToFirst();
                return picture.Object.Add<AnimatedLayout>();
            }
        });

    public override void Enable(bool animated)
    {
        // Ends an entrance that still runs, or the button could stay shifted and half transparent.
        // Nothing is animated here, whatever the argument says.
        ResetAnimationElements();
        _playersPanelRightButtonsContent.SetManeuverButtonVisible(true);
    }

    public override void Disable(bool animated)
    {
        _playersPanelRightButtonsContent.SetManeuverButtonVisible(false);
        _shouldBackgroundAnimate = false;
        ResetAnimationElements();
    }

    public void FullAnimation(Action? callback)
    {
        Enable(true);
        // Kept only after Enable, and the routine starts last, because Enable stops all routines.
        _afterAnimationAction = callback;
        _shouldBackgroundAnimate = true;
        Start(Animate());
    }

    private void ResetAnimationElements()
    {
        StopAll();
        // Animations are cancelled before the values are set, so that none of them writes over the
        // resting state.
        _mainButton.Cancel();
        _mainButton.GroupAlpha = 1;
        _mainButton.Offsets = default;
        foreach (var part in (AnimatedLayout[])[_highlight, _animationRays])
        {
            part.Cancel();
            part.Alpha = 0;
            part.Rotation = 0;
            part.Object.SetActive(false);
        }
    }

    private Routine Animate()
    {
        _mainButton.GroupAlpha = 0;
        _mainButton.Offsets = new Vector4(0, Offset, 0, Offset);
        _highlight.Object.SetActive(true);
        _animationRays.Object.SetActive(true);
        _highlight.Animate(HighlightAnimationDuration, () => _highlight.Alpha = 1);
        // The button waits for the glow: it starts to drop after 0.4 s and arrives at 1.4 s. The
        // callback runs at the start of the drop, and not at all if the guide is disabled before.
        yield return Wait.Seconds(HighlightAnimationDuration);
        _mainButton.Animate(ButtonAndRaysAnimationDuration, () =>
        {
            _mainButton.GroupAlpha = 1;
            _mainButton.Offsets = default;
        });
        _afterAnimationAction?.Invoke(); // what glows can be clicked
        while (_shouldBackgroundAnimate)
        {
            // A pulse takes 3 s and the pause 5 s, so the rays come up every 8 s.
            yield return Wait.Inner(Pulse());
            yield return Wait.Seconds(PulsePause);
        }
    }

    private Routine Pulse()
    {
        _animationRays.Animate(ButtonAndRaysAnimationDuration, () => _animationRays.Alpha = RaysAlpha);
        // Each pulse turns on from where the last one ended: 0, -120, -240. Only a reset goes back
        // to 0.
        _animationRays.Animate(RaysTime, () => _animationRays.Rotation -= RaysTurn);
        // The rays are fully up after 1 s, keep turning for another, and fade only when the turn
        // is done.
        yield return Wait.Seconds(RaysTime);
        _animationRays.Animate(ButtonAndRaysAnimationDuration, () => _animationRays.Alpha = 0);
        yield return Wait.Seconds(ButtonAndRaysAnimationDuration);
    }
}
