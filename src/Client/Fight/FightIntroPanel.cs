/*
 * Plays the intro as one timed run in which two bands cross the screen in opposite directions.
 * SetupBattleCharacterViews fills the bands and belongs before AnimateShowAndHide, which starts
 * Play as a routine. Play works out both positions and the fading from the time passed, reports
 * when the bands have met, and ends through Stop, which hides the panel again.
 */
namespace Client;

/// <summary>Opens a fight: the bands of attacker and defender rush in from both sides, meet for a moment and pass on.</summary>
public sealed class FightIntroPanel : Component
{
    private const float FadeAnimDuration = 0.1f, CrossingTime = 0.2f, StopDuration = 0.4f, Drift = 24;

    private OpacityGroup _group = null!;
    private FightIntroLabel _attackerLabel = null!, _defenderLabel = null!;
    private Action? _shown;

    public event Action? OnShowed, OnFinishedAnimating;

    public bool IsAnimating { get; private set; }

    public static FightIntroPanel Build(SceneObject parent) => SceneObject.New<FightIntroPanel>("Fight Intro", parent, view =>
    {
        var o = view.Object;
        o.Rect!.Stretch();
        view._group = o.Add<OpacityGroup>();
        view._attackerLabel = FightIntroLabel.Build(o, FightParticipantType.Attacker);
        view._defenderLabel = FightIntroLabel.Build(o, FightParticipantType.Defender);
        o.SetActive(false);
    });

    public void SetupBattleCharacterViews(Player? attacker, Player? defender, FighterType attackerType, FighterType defenderType)
    {
        // With either player missing, both bands keep what they last showed.
        if (attacker is not null && defender is not null)
            SetupBattleCharacterViews(attacker.PlayerCharacterType, defender.PlayerCharacterType, attackerType, defenderType);
    }

    public void SetupBattleCharacterViews(PlayerCharacterType attacker, PlayerCharacterType defender, FighterType attackerType,
        FighterType defenderType)
    {
        var fight = GameplayHelper.Instance?.FightHelper;
        _attackerLabel.LoadBattleIntroAssets(attacker, attackerType, fight?.GetAttackerFighterIndex() ?? 0);
        _defenderLabel.LoadBattleIntroAssets(defender, defenderType, fight?.GetDefenderFighterIndex() ?? 0);
    }

    /// <param name="onShowed">Called when the bands have met, and cover the middle of the screen; the whole intro takes a second.</param>
    public void AnimateShowAndHide(Action? onShowed)
    {
        StopAll();
        // A run that is cut short still owes its caller the callback, and pays it here; after a
        // finished or stopped run _shown is null.
        _shown?.Invoke();
        _shown = Once.Wrap(onShowed);
        IsAnimating = true;
        Object.SetActive(true);
        SoundType.Play(SoundType.BeforeFight);
        Start(Play(_shown));
    }

    /// <summary>Takes the panel away; nobody is called back.</summary>
    public void Stop()
    {
        _shown = null;
        IsAnimating = false;
        Object.SetActive(false);
    }

    private Routine Play(Action shown)
    {
        const float Leaves = CrossingTime + StopDuration, End = Leaves + CrossingTime + 2 * FadeAnimDuration;
        var hasShown = false;
        for (var time = 0f; time < End; time += Time.Delta)
        {
            var arrival = Ease.InOutCubic.At(time / CrossingTime);
            var departure = Ease.InOutCubic.At((time - Leaves) / CrossingTime);
            // At a screen width of 1600 a band spans -80 to 1680, so a shift of 1680 puts its near
            // edge at 1600, just out of sight.
            var way = Rect!.Size.X + FightIntroLabel.Overhang;
            // The drift keeps the bands creeping while they stand: 24 at the start, 0 at 0.4 s,
            // -24 at 0.8 s.
            var offset = way * (1 - arrival - departure) + Drift * (1 - 2 * time / (Leaves + CrossingTime));
            _attackerLabel.Shift(offset);
            _defenderLabel.Shift(-offset);
            _group.Alpha = Math.Clamp(Math.Min(time, End - time) / FadeAnimDuration, 0, 1);
            if (!hasShown && time >= CrossingTime)
            {
                hasShown = true;
                shown();
                OnShowed?.Invoke();
            }

            yield return Wait.NextFrame;
        }

        // One long frame can leap from before 0.2 s past the end, and the loop then never calls
        // back.
        shown();
        // Comes before the event, so that a listener finds IsAnimating false.
        Stop();
        OnFinishedAnimating?.Invoke();
    }
}
