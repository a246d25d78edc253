namespace Client;

// How a figure comes and goes.
public abstract partial class FighterController
{
    private const float dissolveAnimationDuration = 2, TipTime = 0.55f, FirstBounce = 0.6f;

    private RoutineHandle _dissolve;
    private Action? _dissolveCallback;

    /// <summary>The figure appears. Calls back at the end; at once when there is nothing to show.</summary>
    public virtual void PlayShowAnimation(Action? callback)
    {
        if (!IsModelVisible)
        {
            IsModelVisible = true;
            Object.SetActive(true);
        }

        if (body is null || !Object.ActiveInHierarchy)
        {
            callback?.Invoke();
            return;
        }

        StandUp();
        _dissolveCallback = callback;
        _dissolve = Start(Appear());

        Routine Appear()
        {
            for (var t = 0f; t < dissolveAnimationDuration; t += Time.Delta)
            {
                body.ColorChanger.DissolveAmount = 1 - EaseOut(t / dissolveAnimationDuration);
                yield return Wait.NextFrame;
            }

            body.ColorChanger.DissolveAmount = 0;
            EndDissolve();
        }
    }

    /// <summary>
    /// The figure tips over, falls and dissolves; a hero's voice is heard to its end. Calls back then; at once when the figure isn't shown.
    /// </summary>
    public virtual void PlayDissolveAnimation(Action? callback)
    {
        if (!IsModelVisible || body is null || !Object.ActiveInHierarchy)
        {
            callback?.Invoke();
            return;
        }

        var ownVoice = FighterType == FighterType.Hero ? HeroVoices.Death((PlayerCharacterType)FighterCharacterType) : null;
        var voice = ownVoice ?? SoundType.FighterDeath;
        var voiceLength = ownVoice is null ? 0 : FxSingleton_core.Instance.GetAudioClipLengthForSoundName(voice);
        SoundType.Play(voice);

        EndDissolve();
        IsModelVisible = false;
        IsModelAnimating = true;
        _dissolveCallback = callback;
        // Runs on the scheduler, not on the figure: the figure goes inactive before the callback is due.
        _dissolve = Scheduler.Run(Fall(), Object);

        Routine Fall()
        {
            var hasHitGround = false;
            for (var t = 0f; t < dissolveAnimationDuration; t += Time.Delta)
            {
                var fall = Math.Min(1, t / TipTime);
                body.Tip(Ease.OutBounce.At(fall * fall));
                if (!hasHitGround && fall > FirstBounce)
                {
                    hasHitGround = true;
                    BoardDust.At(Place.Position + new Vector3(1, 0, 0));
                }

                body.ColorChanger.DissolveAmount = EaseOut(t / dissolveAnimationDuration);
                body.ShowShadow(1 - t / dissolveAnimationDuration);
                yield return Wait.NextFrame;
            }

            if (GlobalPrefs_core.Instance.SoundFxVolume > 0 && voiceLength + 0.1f > dissolveAnimationDuration)
                yield return Wait.Seconds(voiceLength + 0.1f - dissolveAnimationDuration);
            IsModelAnimating = false;
            Object.SetActive(false);
            EndDissolve();
        }
    }

    /// <summary>Whoever waits for an animation that a newer one ends goes on at once.</summary>
    private void EndDissolve()
    {
        var callback = _dissolveCallback;
        _dissolveCallback = null;
        Stop(_dissolve);
        callback?.Invoke();
    }
}
