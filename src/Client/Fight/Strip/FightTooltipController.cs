namespace Client;

/// <summary>Takes the hint's place once the cards are revealed: the five phases of a fight, and below them what happens now.</summary>
public sealed class FightTooltipController : TooltipControllerBase
{
    public const float Width = HintPlate.Width;

    /// <summary>From the middle to the left end of a message, with the face there and a gap beside it.</summary>
    internal const float MessageReach = MessageWidth / 2 + 40;

    private const float Overlap = 9, showAnimationTime = 0.6f, hideAnimationTime = 0.4f;
    private const float MessageWidth = 676, MessageHeight = 52, fightMessageMinSize = 180;
    private const float shadeOffShowMessageTime = 0.2f, expandMessageTime = 0.4f;

    /// <summary>A message that is younger than this was meant for the phase that begins.</summary>
    private const float FreshMessage = 0.7f;

    private static readonly string[] PhaseKeys =
        ["LKey_IMMEDIATELY", "LKey_DURING COMBAT", "LKey_Phase Damage", "LKey_AFTER COMBAT", "LKey_Phase Result"];

    private readonly List<FightTooltipElementController> _phases = [];
    private OpacityGroup _row = null!, _message = null!, _messageContent = null!;
    private TextWithIcon_Core fightMessage = null!;
    private Image triangle = null!;
    private Portrait _avatar = null!;
    private bool _hasFace;
    private FightTooltipElementController? currentHighlightedView;
    private FightTooltipControllerFightPhase lastFightPhase;
    private float _spread, _messageShare;
    private double _textSetAt;

    public enum FightTooltipControllerFightPhase { Invalid, Immadiately, DuringFight, DealDamage, Summary, AfterFight }

    public ViewState state { get; private set; } = ViewState.CLOSED;
    public bool IsOpen => state == ViewState.OPENED;
    public Rectangle MessageFrame => _message.Rect!;

    /// <summary>In the order in which they come: immediately, during, damage, after, result.</summary>
    public IReadOnlyList<FightTooltipElementController> FightTooltipElementControllersList => _phases;

    /// <summary>The strip hangs from the middle of its parent's upper edge.</summary>
    public static FightTooltipController Build(SceneObject parent) => SceneObject.New<FightTooltipController>("Fight Strip", parent, view =>
    {
        view.Pin(top: 0, width: Width, height: 132);
        SceneObject.New("Message", view.Object, view.BuildMessage);
        SceneObject.New("Phases", view.Object, row =>
        {
            row.Pin(top: 12, width: Width, height: FightTooltipElementController.Height);
            view._row = row.Add<OpacityGroup>();
            foreach (var key in PhaseKeys)
            {
                var phase = FightTooltipElementController.Build(row, key);
                phase.CardEffectLabelsContainer.OnLowerGlowShowed += () => view.SetTriangleCursorVisible(false, true);
                view._phases.Add(phase);
            }
        });
        view.ShareWidth();
        view.Spread(0);
        view.Expand(0);
    });

    public void Show(FightPhaseWindowController? fightWindow, bool animated, Action? afterAction)
    {
        if (fightWindow is not null && !IsOpen)
            SetupForFight(fightWindow);
        state = ViewState.OPENED;
        RefreshFightPhase(null);
        Slide(1, animated ? showAnimationTime : 0, Ease.OutBack, afterAction);
    }

    public void Hide(bool animated, Action? afterAction)
    {
        state = ViewState.CLOSED;
        ForgetPhase(animated);
        HideMessage(animated);
        Slide(0, animated ? hideAnimationTime : 0, Ease.InCubic, afterAction);
    }

    /// <summary>A new fight: no phase is lit, and those in which neither card does anything are dim.</summary>
    public void SetupForFight(FightPhaseWindowController fightWindow)
    {
        ForgetPhase(false);
        foreach (var timing in FightHelper.Timings)
        {
            var kind = FightHelper.KindOfEffect(timing);
            GetTooltipControllerForPhase(timing)!.ShadeOffView(
                !fightWindow.Effects.Any(effect => effect.Type.HasFlag(kind) && !effect.Cancelled));
        }
    }

    public string GetText() => fightMessage.Text;

    /// <param name="text">None hides the message.</param>
    /// <param name="playerId">Whom it is about; for anybody outside the fight the face stays as it is.</param>
    /// <param name="animated">False shows it at once.</param>
    public void SetText(string? text, int playerId, bool animated)
    {
        HideSigns();
        if (string.IsNullOrEmpty(text))
        {
            HideMessage(animated);
            return;
        }

        var wasShown = GetText().Length > 0;
        fightMessage.SetText(text);
        _textSetAt = Time.Now;
        ShowFace(playerId);
        if (!wasShown || !animated)
        {
            var seconds = GlobalPrefsExtensions.IsFastMode ? shadeOffShowMessageTime : expandMessageTime;
            FightLook.Glide(_message, animated ? _messageShare : 1, 1, seconds, Expand);
        }

        RefreshTriangleCursorVisibility();
    }

    /// <summary>Lights the phase that the fight is in.</summary>
    /// <returns>False when it was lit already.</returns>
    public bool RefreshFightPhase(Action? afterAction)
    {
        var phase = FindPhase();
        var hasChanged = phase != lastFightPhase;
        lastFightPhase = phase;
        if (hasChanged)
            Highlight(ElementOf(phase));
        afterAction?.Invoke();
        return hasChanged;
    }

    public FightTooltipElementController? GetTooltipControllerForPhase(TimingType timing) => ElementOf(timing switch
    {
        TimingType.FightStart => FightTooltipControllerFightPhase.Immadiately,
        TimingType.FightDurning => FightTooltipControllerFightPhase.DuringFight,
        TimingType.FightAfter => FightTooltipControllerFightPhase.AfterFight,
        _ => FightTooltipControllerFightPhase.Invalid,
    });

    public void SetTriangleCursorVisible(bool visible, bool animating)
    {
        var alpha = visible ? 1 : 0;
        FightLook.Glide(triangle, animating ? triangle.Color.A : alpha, alpha, shadeOffShowMessageTime,
            value => triangle.Color = Color.White.WithAlpha(value));
    }

    /// <summary>The triangle points at the lit phase, unless the letter of an effect is lit there.</summary>
    public void RefreshTriangleCursorVisibility() => SetTriangleCursorVisible(currentHighlightedView is not null
        && !_phases.Exists(phase => phase.CardEffectLabelsContainer.IsAnyInAGivenState(CardDescriptionGraphicsState.Active)), true);

    /// <summary>After a cancelled card: dims the later phases that have no effect left.</summary>
    public void ShadeOffFeint()
    {
        foreach (var timing in (TimingType[])[TimingType.FightDurning, TimingType.FightAfter])
        {
            var phase = GetTooltipControllerForPhase(timing)!;
            phase.ShadeOffView(phase.CardEffectLabelsContainer.Labels.All(label => label.Cancelled));
        }
    }

    /// <summary>Gives the message its full width, seen or not: the tutorial's arrow slides along it.</summary>
    public void SetupPositionForTutorial() => MessageFrame.SetSize(Axis.X, MessageWidth);

    public void ShadeOffAll() => _phases.ForEach(phase => phase.ShadeOffView(true));

    private static FightTooltipControllerFightPhase FindPhase()
    {
        if (GameplayHelper.Instance is not { GameModel.CurrentFightInfo: { } fight, FightHelper: var helper })
            return FightTooltipControllerFightPhase.Invalid;
        // The rules enter only the phases in which a card does something.
        return fight.CurrentPhase switch
        {
            _ when helper.GetCurrentFightStateType() == FightStateType.FightFinished => FightTooltipControllerFightPhase.Summary,
            TimingType.FightAfter => FightTooltipControllerFightPhase.AfterFight,
            _ when !helper.IsBeforeResolveFightAction() => FightTooltipControllerFightPhase.DealDamage,
            TimingType.FightStart => FightTooltipControllerFightPhase.Immadiately,
            TimingType.FightDurning => FightTooltipControllerFightPhase.DuringFight,
            _ => FightTooltipControllerFightPhase.Invalid,
        };
    }

    private FightTooltipElementController? ElementOf(FightTooltipControllerFightPhase phase) => phase switch
    {
        FightTooltipControllerFightPhase.Immadiately => _phases[0],
        FightTooltipControllerFightPhase.DuringFight => _phases[1],
        FightTooltipControllerFightPhase.DealDamage => _phases[2],
        FightTooltipControllerFightPhase.AfterFight => _phases[3],
        FightTooltipControllerFightPhase.Summary => _phases[4],
        _ => null,
    };

    private void BuildMessage(SceneObject o)
    {
        o.Pin(top: 80, width: MessageWidth, height: MessageHeight);
        _message = o.Add<OpacityGroup>();
        // Cream means that the player is told or asked something; while he waits for another, the plate is dark.
        var looks = o.Add<TwoLooks>(l => l.When = () => waitAnimationContent!.ActiveSelf);
        looks.Add(Ui.Plate(o), Theme.Cream, Theme.Night);
        Ui.Picture(o, "Line", "frame", Theme.Quiet.WithAlpha(0.7f)).Stretch(4);
        triangle = Ui.Picture(o, "Triangle", "tip", Color.Clear).Pin(top: -17, width: 32, height: 20);
        Ui.Row(o, "Content", content =>
        {
            content.Pin(x: 18, width: MessageWidth - 70, height: MessageHeight);
            _messageContent = content.Add<OpacityGroup>();
            BuildSigns(content);
            fightMessage = Ui.IconText(content, "", TextStyle.Hint.OnPaper).Size(height: MessageHeight - 2);
            looks.Add(fightMessage, Theme.Ink, Theme.Cream);
        }, 8, Align.MiddleCentre);
        _avatar = Ui.Portrait(o, 78).Pin(left: -31);
    }

    private void ShowFace(int playerId)
    {
        if (GameModel.Instance is not { CurrentFightInfo.Attacker: { } attacker } game)
            return;
        if (game.GetFightSideOf(playerId) is null && _hasFace)
            return;
        var side = game.GetFightSideOf(playerId) ?? attacker;
        var hero = game.GetPlayerCharacterTypeByPlayerID(side.FighterID.PlayerID);
        _avatar.Show(SpritesManager.GetPlayedHeroAvatarSprite(hero),
            side == attacker ? Theme.Attack : Theme.Defence);
        _hasFace = true;
    }

    private void Highlight(FightTooltipElementController? target)
    {
        currentHighlightedView?.HighlightView(false, target is not null, true);
        currentHighlightedView = target;
        if (target is not null)
        {
            if (Time.Now - _textSetAt > FreshMessage)
                HideMessage(true);
            foreach (var past in _phases.TakeWhile(phase => phase != target))
                past.ShadeOffView(true);
            target.HighlightView(true, false, true);
            triangle.Rect!.AnchoredPosition = triangle.Rect.AnchoredPosition with { X = RestOf(_phases.IndexOf(target)) };
        }

        RefreshTriangleCursorVisibility();
    }

    private void ForgetPhase(bool animated)
    {
        lastFightPhase = FightTooltipControllerFightPhase.Invalid;
        currentHighlightedView = null;
        _hasFace = false;
        _phases.ForEach(phase => phase.HighlightView(false, animated, animated));
        RefreshTriangleCursorVisibility();
    }

    private void HideMessage(bool animated)
    {
        fightMessage.SetText("");
        FightLook.Glide(_message, animated ? _messageShare : 0, 0, shadeOffShowMessageTime, Expand);
    }

    private void Slide(float spread, float seconds, Ease ease, Action? done)
    {
        if (seconds > 0 && _spread != spread && Object.ActiveInHierarchy)
        {
            FightLook.Glide(_row, _spread, spread, seconds, Spread, done).Ease(ease);
            return;
        }

        Tweens.KillAll(_row);
        Spread(spread);
        done?.Invoke();
    }

    /// <summary>Each plate gets as much of the strip as its word needs in this language.</summary>
    private void ShareWidth()
    {
        var room = Width + (_phases.Count - 1) * Overlap - _phases.Count * FightTooltipElementController.Margins;
        var words = _phases.Sum(phase => phase.WordWidth);
        var (scale, spare) = (Math.Min(1, room / words), Math.Max(0, room - words) / _phases.Count);
        _phases.ForEach(phase => phase.Size(MathF.Round(phase.WordWidth * scale + spare + FightTooltipElementController.Margins)));
    }

    private float RestOf(int index) =>
        _phases.Take(index).Sum(phase => phase.Rect!.Size.X - Overlap) + _phases[index].Rect!.Size.X / 2 - Width / 2;

    // At 0 the plates lie on each other at the left end.
    private void Spread(float spread)
    {
        _spread = spread;
        _row.Alpha = Math.Clamp(spread * 1.5f, 0, 1);
        _row.Object.SetActive(spread > 0);
        for (var i = 0; i < _phases.Count; i++)
            _phases[i].Rect!.AnchoredPosition = new Vector2(float.Lerp(RestOf(0) - 60, RestOf(i), spread), 0);
    }

    private void Expand(float share)
    {
        _messageShare = share;
        _message.Alpha = Math.Min(1, 3 * share);
        MessageFrame.SetSize(Axis.X, float.Lerp(fightMessageMinSize, MessageWidth, share));
        _messageContent.Alpha = Math.Max(0, 4 * share - 3);
    }
}
