namespace Client;

/// <summary>Opens a fight: the bands of attacker and defender rush in from both sides, meet for a moment and pass on.</summary>
public sealed class FightIntroPanel : Component
{
    private const float fadeAnimDuration = 0.1f, CrossingTime = 0.2f, stopDuration = 0.4f, Drift = 24;

    private OpacityGroup _group = null!;
    private FightIntroLabel attackerLabel = null!, defenderLabel = null!;
    private Action? _shown;

    public event Action? OnShowed, OnFinishedAnimating;

    public bool IsAnimating { get; private set; }

    public static FightIntroPanel Build(SceneObject parent) => SceneObject.New<FightIntroPanel>("Fight Intro", parent, view =>
    {
        var o = view.Object;
        o.Rect!.Stretch();
        view._group = o.Add<OpacityGroup>();
        view.attackerLabel = FightIntroLabel.Build(o, FightParticipantType.Attacker);
        view.defenderLabel = FightIntroLabel.Build(o, FightParticipantType.Defender);
        o.SetActive(false);
    });

    public void SetupBattleCharacterViews(Player? attacker, Player? defender, FighterType attackerType, FighterType defenderType)
    {
        if (attacker is not null && defender is not null)
            SetupBattleCharacterViews(attacker.PlayerCharacterType, defender.PlayerCharacterType, attackerType, defenderType);
    }

    public void SetupBattleCharacterViews(PlayerCharacterType attacker, PlayerCharacterType defender, FighterType attackerType,
        FighterType defenderType)
    {
        var fight = GameplayHelper.Instance?.FightHelper;
        attackerLabel.LoadBattleIntroAssets(attacker, attackerType, fight?.GetAttackerFighterIndex() ?? 0);
        defenderLabel.LoadBattleIntroAssets(defender, defenderType, fight?.GetDefenderFighterIndex() ?? 0);
    }

    /// <param name="onShowed">Called when the panel has faded in; the whole intro takes a second.</param>
    public void AnimateShowAndHide(Action? onShowed)
    {
        StopAll();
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
        const float Leaves = CrossingTime + stopDuration, End = Leaves + CrossingTime + 2 * fadeAnimDuration;
        var hasShown = false;
        for (var time = 0f; time < End; time += Time.Delta)
        {
            var arrival = Ease.InOutCubic.At(time / CrossingTime);
            var departure = Ease.InOutCubic.At((time - Leaves) / CrossingTime);
            var offset = Rect!.Size.X * (1 - arrival - departure) + Drift * (1 - 2 * time / (Leaves + CrossingTime));
            attackerLabel.Shift(offset);
            defenderLabel.Shift(-offset);
            _group.Alpha = Math.Clamp(Math.Min(time, End - time) / fadeAnimDuration, 0, 1);
            if (!hasShown && time >= fadeAnimDuration)
            {
                hasShown = true;
                shown();
                OnShowed?.Invoke();
            }

            yield return Wait.NextFrame;
        }

        shown();
        Stop();
        OnFinishedAnimating?.Invoke();
    }
}
