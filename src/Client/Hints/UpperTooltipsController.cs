namespace Client;

/// <summary>
/// The hint at the top of the screen, which says what is asked. Once the cards of a fight are revealed, the fight strip says it.
/// </summary>
public sealed class UpperTooltipsController : TooltipControllerBase
{
    private const float ReplayTop = 88, ReplayTopInFight = 160, ReplayTopBesideStrip = 10, ReplayGap = 12;

    /// <summary>From the moment that a plate begins to unroll until somebody could have read whom the game waits for.</summary>
    private const float ReadingTime = 1;

    private ViewControllersManager _viewControllersManager = null!;
    private HintPlate _plate = null!;
    private RoutineHandle _delayedMessage;
    private double _waitingIsReadAt;

    /// <summary>The wait is over, but its word stays until it could be read: nobody knows beforehand how long a wait will be.</summary>
    private bool _isWaitingOutdated;

    public FightTooltipController FightTooltipController { get; private set; } = null!;
    public ReplayAnimationController ReplayAnimationController { get; private set; } = null!;

    /// <summary>What can be read on the plate now.</summary>
    public string ShownText => _isWaitingOutdated ? "" : _plate.Text;

    private static bool IsFightRunning =>
        GameplayHelper.Instance?.FightHelper is { } fight && fight.IsDuringFight() && !fight.IsBeforeRevealCardsAction();

    private bool IsInFightMode => FightTooltipController.IsOpen;
    private float TimeToRead => (float)(_waitingIsReadAt - Time.Now);
    private bool IsWaitingUnread => IsOn && TimeToRead > 0;

    public static UpperTooltipsController Build(SceneObject canvas, ViewControllersManager views) =>
        SceneObject.New<UpperTooltipsController>("Hints", canvas, hints =>
        {
            hints.Rect!.Stretch();
            hints._viewControllersManager = views;
            hints._plate = HintPlate.Build(hints.Object, views.UpperMenuPanel, hints.BuildSigns);
            hints.FightTooltipController = FightTooltipController.Build(hints.Object);
            hints.ReplayAnimationController = ReplayAnimationController.Build(hints.Object);
        });

    public string GetText() => _isWaitingOutdated ? "" : IsFightRunning ? FightTooltipController.Message.GetText() : _plate.Text;

    /// <param name="text">None clears the hint.</param>
    /// <param name="playerId">Whom it concerns; -1 for nobody.</param>
    /// <param name="animated">The plate opens or closes in its own time.</param>
    public void SetupTooltip(string? text, int playerId, bool animated)
    {
        Stop(_delayedMessage);
        RefreshTooltipMode(null);
        _isWaitingOutdated = string.IsNullOrEmpty(text) && animated && IsWaitingUnread;
        if (_isWaitingOutdated)
        {
            _delayedMessage = Start(HideOnceRead());
            return;
        }

        _waitingIsReadAt = 0;
        HideSigns();
        if (IsInFightMode)
        {
            FightTooltipController.SetText(text, playerId, animated);
            _plate.Close(animated);
            return;
        }

        if (string.IsNullOrEmpty(text))
        {
            _plate.Close(animated);
            return;
        }

        var isAsked = IsLocalPlayerAsked(playerId);
        _plate.Open(text, isAsked, animated);
        if (!isAsked)
            ShowWaitAnimation();

        Routine HideOnceRead()
        {
            yield return Wait.Seconds(TimeToRead);
            SetupTooltip(null, -1, true);
        }
    }

    /// <summary>A hint that can be read already stays, and so does the word that somebody else acts.</summary>
    public void SetupTooltipDelayed(string? text, float delay, int playerId)
    {
        Stop(_delayedMessage);
        var isOther = ShownText != text;
        _isWaitingOutdated = false;
        if (!IsLocalPlayerAsked(playerId) && _plate.IsWaiting)
            return;
        _isWaitingOutdated = isOther && IsWaitingUnread;
        if (isOther && !_isWaitingOutdated)
            _plate.Close(true);
        if (IsOn)
            _delayedMessage = Start(ShowLater());

        Routine ShowLater()
        {
            if (_isWaitingOutdated)
            {
                var first = Math.Min(delay, TimeToRead);
                yield return Wait.Seconds(first);
                _plate.Close(true);
                delay -= first;
            }

            yield return Wait.Seconds(delay);
            _delayedMessage = default;
            SetupTooltip(text, playerId, true);
        }
    }

    /// <summary>
    /// Says whom the game waits for, once it has waited for a moment. Between two questions it often waits for a few frames only, and until
    /// then the hint stays as it is.
    /// </summary>
    public void ShowWaiting(string text, int playerId)
    {
        Stop(_delayedMessage);
        if (IsOn && GetText() != text)
            _delayedMessage = Start(ShowLater());
        else
            Show();

        Routine ShowLater()
        {
            yield return Wait.Seconds(Theme.Moment);
            _delayedMessage = default;
            Show();
        }

        void Show()
        {
            var readAt = GetText() == text ? _waitingIsReadAt : Time.Now + ReadingTime;
            SetupTooltip(text, playerId, true);
            _waitingIsReadAt = readAt;
            ShowWaitAnimation();
            FightTooltipController.Message.ShowWaitAnimation();
        }
    }

    public void SetupTooltipUsingEAD(ExpectedActionData_core? action, bool iconVisible)
    {
        if (GameplayHelper.Instance is not { } helper)
            return;
        var text = helper.HintHelper.GetLocalizedHintMessageBasedOnExpectedAction(action, out var message);
        // Not the action's owner: damage and effects belong to the game itself, which has no face to show.
        SetupTooltip(text, message.playerId, true);
        if (message is { Type: HintHelper.HintMessageType.SetSpecialAbilityIcon, Data: PlayerCharacterType hero })
            ShowCharacerAbilityIcon(hero, iconVisible, false);
        else if (message.Type == HintHelper.HintMessageType.WithWaitAnimation)
            FightTooltipController.Message.ShowWaitAnimation();
    }

    public void Hide() => SetupTooltip(null, -1, true);

    public void ForceHideAndRestart()
    {
        Stop(_delayedMessage);
        _isWaitingOutdated = false;
        HideSigns();
        _plate.Close(false);
        FightTooltipController.SetText(null, -1, false);
        FightTooltipController.Hide(false, null);
    }

    /// <summary>Changes between plate and fight strip when the game asks for the other one.</summary>
    public void RefreshTooltipMode(Action? done)
    {
        if (IsFightRunning == IsInFightMode)
        {
            done?.Invoke();
        }
        else if (IsInFightMode)
        {
            FightTooltipController.Hide(true, done);
        }
        else
        {
            _plate.Close(true);
            FightTooltipController.Show(_viewControllersManager.FightPhaseWindowController, true, done);
        }
    }

    /// <summary>The banner of a replay stands below whichever of plate and strip is in use.</summary>
    public void SetPositionForReplayAnimationWindow(FightPhaseWindowController? fightWindow = null) =>
        ReplayAnimationController.Rect!.AnchoredPosition = new Vector2(0, IsFightRunning ? -ReplayTopInFight : -ReplayTop);

    /// <summary>The strip of a fight is centred between the banners. While these are aside, it makes room for the upper panels.</summary>
    protected override void AfterUpdates()
    {
        if (!IsInFightMode)
            return;
        var panels = _viewControllersManager.HeroesPanelController;
        var (offset, width) = HintPlate.FindRoom(Rect!.Size.X, _viewControllersManager.UpperMenuPanel.RowEnd);
        // The message is as low as the partner's panel, which is open in his turn.
        var (left, right) = panels.FindGap();
        const float ReachLeft = FightMessage.Reach, ReachRight = FightTooltipController.Width / 2;
        var scale = Math.Min(width / FightTooltipController.Width, (right - left) / (ReachLeft + ReachRight));
        // Where the strip fills the whole gap, the two ends may cross by a rounding.
        offset = Math.Max(Math.Min(offset, right - scale * ReachRight), left + scale * ReachLeft);
        var strip = FightTooltipController.Rect!;
        strip.AnchoredPosition = strip.AnchoredPosition with { X = offset * panels.Shown };
        strip.LocalScale = new Vector3(float.Lerp(1, scale, panels.Shown));
        // Between the banners the fighters stand below the strip, and while these are aside, a panel stands beside it.
        var replay = ReplayAnimationController.Rect!;
        replay.AnchoredPosition = panels.Shown > 0
            ? new Vector2(0, -ReplayTopInFight)
            : new Vector2((FightTooltipController.Width + replay.Size.X) / 2 + ReplayGap, -ReplayTopBesideStrip);
    }

    /// <summary>A hint for nobody in particular belongs to whoever has the turn.</summary>
    private static bool IsLocalPlayerAsked(int playerId)
    {
        if (GameplayHelper.Instance is not { GameModel: var game } helper)
            return true;
        if (game.GetFirstExpected()?.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>() == true)
            return !helper.IsOnlineGame || helper.MultiplayerHelper.IsNextStepLocal();
        var concerned = game.GetPlayerWithId(playerId) ?? game.GetPlayerWithId(game.GetFirstExpectedOwnerId())
            ?? game.GetPlayerWithId(game.TurnOwnerPlayerId);
        return concerned is null || concerned.Id == helper.GetLocalPlayerID();
    }
}
