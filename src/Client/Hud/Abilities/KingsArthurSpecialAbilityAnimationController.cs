/*
 * Runs King Arthur's banner and reports two moments, shown and finished, which come either from
 * the banner's callbacks or from a click. Play resets the state and opens the banner; TellShown
 * and TellFinished let each moment through once per run, whichever source is first. Stop ends a
 * run silently.
 */
namespace Client;

/// <summary>Presents King Arthur's ability when he may boost his attack. A click ends it.</summary>
public sealed class KingsArthurSpecialAbilityAnimationController : Component, IPointerClick
{
    private HeroSpecialAbilityWindow _banner = null!;
    private bool _wasShown;

    /// <summary>The icon may fly on to the hint now.</summary>
    public event Action? OnAnimationShowed;
    public event Action? OnAnimationFinished;

    /// <summary>Announces the ability.</summary>
    internal HeroSpecialAbilityWindow Banner => _banner;

    public bool IsPlaying { get; private set; }

    public static KingsArthurSpecialAbilityAnimationController Build(SceneObject canvas) =>
        SceneObject.New<KingsArthurSpecialAbilityAnimationController>("King Arthur", canvas, animation =>
        {
            animation.Rect!.Stretch();
            // Covers the whole canvas, so that a click anywhere ends the presentation.
            HudUi.Catcher(animation.Object);
            animation._banner = HeroSpecialAbilityWindow.Build(animation.Object);
            animation.Object.SetActive(false);
        });

    public Vector3 GetIconWorldPos() => _banner.GetHeroIconWorldPos();

    public Vector2 GetIconSize() => _banner.GetHeroIconSize();

    public void Play()
    {
        // Has to come before the flags are set, since Stop clears IsPlaying.
        Stop();
        IsPlaying = true;
        _wasShown = false;
        Object.SetActive(true);
        _banner.Open(PlayerCharacterType.KingArthurPlayer, TellFinished, TellShown);
    }

    /// <summary>Ends it without telling anybody.</summary>
    public void Stop()
    {
        IsPlaying = false;
        _banner.Close();
        Object.SetActive(false);
    }

    public void OnPointerClick(PointerArgs e)
    {
        // Listeners get the shown event before the finished one even if the click comes early.
        TellShown();
        TellFinished();
    }

    private void TellShown()
    {
        if (_wasShown)
            return;
        _wasShown = true;
        OnAnimationShowed?.Invoke();
    }

    private void TellFinished()
    {
        if (!IsPlaying)
            return;
        // Stopped before the event, so that a listener sees IsPlaying as false and may call Play
        // again.
        Stop();
        OnAnimationFinished?.Invoke();
    }
}
