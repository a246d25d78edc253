namespace Client;

// How a figure comes and goes.
public abstract partial class FighterController
{
    private const float DissolveAnimationDuration = 2, TipTime = 0.55f, FirstBounce = 0.6f;

    /// <summary>When a fallen figure begins to turn to dust: it has lain still for a moment.</summary>
    private const float DustTime = 0.95f;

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

        if (Body is null || !Object.ActiveInHierarchy)
        {
            callback?.Invoke();
            return;
        }

        StandUp();
        Body.SetDust(isComing: true);
        _dissolveCallback = callback;
        _dissolve = Start(Appear());

        Routine Appear()
        {
            for (var t = 0f; t < DissolveAnimationDuration; t += Time.Delta)
            {
                var come = EaseOut(t / DissolveAnimationDuration);
                Body.ColorChanger.DissolveAmount = 1 - come;
                Body.ShowShadow(come);
                yield return Wait.NextFrame;
            }

            Body.ColorChanger.DissolveAmount = 0;
            EndDissolve();
        }
    }

    /// <summary>
    /// The figure tips over, lies still for a moment and falls to dust; a hero's voice is heard to its end. Calls back then; at once when
    /// the figure isn't shown.
    /// </summary>
    public virtual void PlayDissolveAnimation(Action? callback)
    {
        if (!IsModelVisible || Body is null || !Object.ActiveInHierarchy)
        {
            callback?.Invoke();
            return;
        }

        var ownVoice = FighterType == FighterType.Hero ? HeroVoices.Death((PlayerCharacterType)FighterCharacterType) : null;
        var voice = ownVoice ?? SoundType.FighterDeath;
        var voiceLength = ownVoice is null ? 0 : FxSingleton_core.Instance.GetAudioClipLengthForSoundName(voice);
        SoundType.Play(voice);

        EndDissolve();
        Body.SetDust(isComing: false);
        IsModelVisible = false;
        IsModelAnimating = true;
        _dissolveCallback = callback;
        // Runs on the scheduler, not on the figure: the figure goes inactive before the callback is due.
        _dissolve = Scheduler.Run(Fall(), Object);

        Routine Fall()
        {
            var hasHitGround = false;
            for (var t = 0f; t < DissolveAnimationDuration; t += Time.Delta)
            {
                var fall = Math.Min(1, t / TipTime);
                Body.Tip(Ease.OutBounce.At(fall * fall));
                if (!hasHitGround && fall > FirstBounce)
                {
                    hasHitGround = true;
                    BoardDust.At(Place.Position + new Vector3(1, 0, 0));
                }

                var gone = Math.Clamp((t - DustTime) / (DissolveAnimationDuration - DustTime), 0, 1);
                Body.ColorChanger.DissolveAmount = gone;
                Body.ShowShadow((1 - gone) * (1 - gone));
                yield return Wait.NextFrame;
            }

            if (GlobalPrefs_core.Instance.SoundFxVolume > 0 && voiceLength + 0.1f > DissolveAnimationDuration)
                yield return Wait.Seconds(voiceLength + 0.1f - DissolveAnimationDuration);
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
