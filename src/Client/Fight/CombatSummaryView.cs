/*
 * Drives the result panel of a fight: medal, ribbon, both combat values, lines about losses and a
 * strip at the bottom. Show fills it through Setup, fades it in and, on request, unfolds its
 * parts; Hide fades it out and ends in Vanish, which empties the strip too. What the strip holds
 * is chosen apart from that, by SetCloseButtonVisible or ShowWaiting, which meet in ShowAtBottom.
 * The panel's height adds _lossRoom and _bottomRoom, so Resize must follow a change of either. The
 * button only raises OnCloseButtonClicked and leaves the hiding to its listeners.
 */
namespace Client;

/// <summary>
/// Tells who won the fight and by which values, and holds the button that ends it or tells who has that button. Below it, who waits has
/// the button to the board.
/// </summary>
public sealed class CombatSummaryView : Component
{
    public const float Width = 560;

    private const float Height = 188, HeightWithoutButton = 136, FadeAnimDuration = 0.5f, UnfoldTime = 0.4f, ButtonFade = 0.4f;
    private const float RibbonWidth = Width + 16, RayTurn = 12, RaysSize = 150, MedalSize = 104, ValueSize = 76;
    private const float RibbonTop = 52, RibbonHeight = 64, LossHeight = 28, WaitingHeight = 32, BoardButtonRoom = 54;

    private ViewControllersManager? _views;
    private OpacityGroup _group = null!, _buttonGroup = null!;
    private Image _rays = null!, _disc = null!, _sign = null!;
    private Ribbon _ribbon = null!;
    private Rectangle _panel = null!, _medal = null!;
    private Label _text = null!, _awaited = null!, _losses = null!, _leftValue = null!, _rightValue = null!;
    private SceneObject _waiting = null!, _warning = null!;
    private SceneObject? _atBottom;
    private Button _closeButton = null!;
    private Func<FightParticipantType, bool> _isLeft = null!;
    /// <summary>
    /// The two rooms are what the panel has now in addition to its fixed height. _bottomRoom moves
    /// with the fade, while RoomAtBottom gives the value it ends at.
    /// </summary>
    private float _shownFor, _lossRoom, _bottomRoom;
    private bool _isForWaiting;

    public event Action? OnShowAnimationFinished, OnCloseButtonClicked;

    public bool IsVisible { get; private set; }
    public bool IsShowAnimating { get; private set; }

    /// <summary>Somebody else goes on, so the player may look at the board until then.</summary>
    public bool IsForWaiting => IsVisible && _isForWaiting;

    /// <summary>What stays free below for the button to the board.</summary>
    public float RoomBelow => IsForWaiting ? BoardButtonRoom : 0;

    /// <summary>From the lower edge to the tips of the rays. It grows with every line about losses.</summary>
    public float FullHeight =>
        (IsForWaiting ? HeightWithoutButton + RoomAtBottom : Height) + (IsVisible ? _lossRoom : 0) + RaysSize / 2;

    /// <summary>
    /// Nothing takes 0, the waiting row 32, and the button 188 - 136 = 52.
    /// </summary>
    private float RoomAtBottom => _atBottom is null ? 0 : _atBottom == _waiting ? WaitingHeight : Height - HeightWithoutButton;

    private static float FadeTime => GlobalPrefsExtensions.IsFastMode ? Theme.QuickFade : FadeAnimDuration;

    /// <param name="parent">What it is centred in; it stands on the lower edge.</param>
    /// <param name="isLeft">Whether a side stands on the left.</param>
    /// <param name="views">None where it is shown alone.</param>
    public static CombatSummaryView Build(SceneObject parent, Func<FightParticipantType, bool> isLeft, ViewControllersManager? views) =>
        SceneObject.New<CombatSummaryView>("Summary", parent, view =>
        {
            var o = view.Object;
            view._isLeft = isLeft;
            view._views = views;
            o.Pin(bottom: 0, width: Width, height: Height);
            view._group = o.Add<OpacityGroup>(group => group.Alpha = 0);
            view._rays = Ui.Picture(o, "Rays", "halo", Theme.Scheme).At(Width / 2, 0, RaysSize, RaysSize);
            view._rays.Object.Add<Outline>(outline => outline.Color = Theme.Ink);
            view._panel = Ui.Panel(o, "Panel", _ => { }).Pin(0, 0, top: 0, height: HeightWithoutButton).Rect!;
            view.BuildRibbon();
            view._losses = Ui.Text(o, "", TextStyle.Hint with { Size = 22 }).Named("Losses");
            view._leftValue = AddValue("Left Value", -1);
            view._rightValue = AddValue("Right Value", 1);
            SceneObject.New("Medal", o, view.BuildMedal);
            view.BuildButton();
            // The waiting row hangs in the group that BuildButton makes, so the button has to be
            // built first.
            view.BuildWaiting();
            o.SetActive(false);

            // A side of -1 or 1 puts the value 134 from the middle, so at 146 or 414 of 560.
            Label AddValue(string name, int side) =>
                Ui.Text(o, "", TextStyle.Digits with { Size = ValueSize, Outline = 5 }).Named(name).At(Width / 2 + side * 134, 26, 140, 90);
        });

    public void ShowAsAttackerWins(bool animateAll) => Show(FightParticipantType.Attacker, animateAll);

    public void ShowAsDefenderWins(bool animateAll) => Show(FightParticipantType.Defender, animateAll);

    public void ShowWinnerOf(FightData fight, bool animateAll)
    {
        // Whoever is not the attacker's player counts as a win for the defender.
        if (fight.WinnerID == fight.Attacker?.FighterID.PlayerID)
            ShowAsAttackerWins(animateAll);
        else
            ShowAsDefenderWins(animateAll);
    }

    public void SetupAsAttackerWins() => Setup(FightParticipantType.Attacker);

    public void SetupAsDefenderWins() => Setup(FightParticipantType.Defender);

    /// <summary>Shows the winner's line at once.</summary>
    public void HideTextOverlay()
    {
        // A ribbon glide that still ran would go on setting the parts after Unfold(1), so it is
        // ended first.
        Tweens.KillAll(_ribbon);
        Unfold(1);
    }

    public void Hide(bool animating, Action? onFinished = null)
    {
        StopAll();
        // Cleared before Vanish, so that ShowAtBottom takes the summary for hidden and empties the
        // strip without a fade.
        IsVisible = false;
        IsShowAnimating = false;
        _group.Interactable = false;
        // An inactive summary cannot be seen fading, so it takes the immediate way below, which
        // calls onFinished as well.
        if (animating && Object.ActiveInHierarchy)
        {
            FightLook.Glide(_group, _group.Alpha, 0, FadeTime, SetAlpha, onFinished).OnComplete(Vanish);
            return;
        }

        Tweens.KillAll(_group);
        Vanish();
        onFinished?.Invoke();
    }

    public void SetCloseButtonVisible(bool visible) => ShowAtBottom(visible ? _closeButton.Object : null, isForWaiting: false);

    /// <param name="text">None hides the sign.</param>
    public void SetCloseButtonWarning(string? text) => HudUi.Warn(_warning, text);

    /// <summary>For who waits.</summary>
    /// <param name="message">Tells who has the button; nothing where that is said elsewhere.</param>
    public void ShowWaiting(string message)
    {
        // Set before ShowAtBottom, which returns early when the row is there already and only the
        // message has changed.
        _awaited.Text = message;
        ShowAtBottom(message == "" ? null : _waiting, isForWaiting: true);
    }

    protected override void EveryFrame()
    {
        _shownFor += Time.Delta;
        // One turn in 12 seconds, so 30 degrees a second.
        _rays.Place.LocalAngles = new Vector3(0, 0, -360 * _shownFor / RayTurn);
    }

    private void BuildRibbon()
    {
        _ribbon = Ui.Ribbon(Object, "", height: RibbonHeight).Pin(top: RibbonTop, width: RibbonWidth);
        // The ribbon's own label gives way to _text, which keeps a fixed width of 536 behind a
        // mask. So a widening ribbon uncovers the name instead of squeezing it.
        _ribbon.Label.Hidden();
        Ui.Area(_ribbon.Object, "Opening", opening =>
        {
            opening.Add<RectMask>();
            _text = Ui.Text(opening, "", TextStyle.Banner with { Size = 40 }).Pin(width: RibbonWidth - 40, height: 56);
        }).Pin(8, 8, 0, 0);
    }

    private void BuildMedal(SceneObject o)
    {
        _medal = o.At(Width / 2, 0, MedalSize, MedalSize).Rect!;
        Ui.Picture(o, "Edge", "disc-large", Theme.Ink);
        Ui.Picture(o, "Rim", "disc-large", Theme.Paper).Stretch(2.5f);
        _disc = Ui.Picture(o, "Disc", "button-round", Color.White).Stretch(5);
        _sign = Ui.Picture(o, "Sign", null).Stretch(20);
    }

    // Confirm does the same, and is the one that shines.
    private void BuildButton()
    {
        var place = Ui.Area(Object, "Button").Pin(bottom: 14, width: 240, height: 50);
        _buttonGroup = place.Add<OpacityGroup>();
        _closeButton = Ui.Button(place, "LKey_Continue", clicked: Close, style: TextStyle.PanelName).Stretch().Hidden();
        // Above the button lie the losses.
        _warning = HudUi.Warning(_closeButton.Object).CentreFrom(HudUi.Right, 0, 0, 36);
    }

    private void BuildWaiting() => _waiting = Ui.Row(_buttonGroup.Object, "Waiting", row =>
    {
        Hourglass.Build(row, 30);
        _awaited = Ui.Text(row, "", TextStyle.Hint);
    }, 8, Align.MiddleCentre).Pin(bottom: -8, width: Width - 40, height: 36).Hidden();

    private void ShowAtBottom(SceneObject? shown, bool isForWaiting)
    {
        if (shown == _atBottom && isForWaiting == _isForWaiting)
            return;
        _isForWaiting = isForWaiting;
        // Both are read before _atBottom changes. A strip that fades out has to shrink from the
        // room of what it held, such as 52 for the button, and RoomAtBottom is 0 once nothing is
        // shown.
        var (room, isFluid) = (RoomAtBottom, IsVisible && !IsShowAnimating);
        _atBottom = shown;
        _buttonGroup.Interactable = _buttonGroup.BlocksPointer = shown is not null;
        if (shown is null && isFluid)
        {
            // The old content stays active during its fade and is switched off only at the end.
            Glide(_buttonGroup.Alpha, 0, room).OnComplete(ShowOnlyWanted);
            return;
        }

        // Hidden and shown again in one frame, it has never been away.
        var from = !isFluid ? 1 : shown!.ActiveSelf ? _buttonGroup.Alpha : 0;
        // Before the summary is visible, and during its entrance, the glide runs from 1 to 1, so
        // the strip does not fade in by itself. With nothing shown it runs too, with a room of 0.
        ShowOnlyWanted();
        Glide(from, 1, RoomAtBottom);

        void ShowOnlyWanted()
        {
            _closeButton.Object.SetActive(shown == _closeButton.Object);
            _waiting.SetActive(shown == _waiting);
        }

        Tween Glide(float start, float end, float fullRoom) =>
            FightLook.Glide(_buttonGroup, start, end, ButtonFade * AnimationsController.AnimationTimeScale, share =>
            {
                _buttonGroup.Alpha = share;
                // The room is complete at half the opacity: at a share of 0.25 the button has 26
                // of its 52.
                _bottomRoom = fullRoom * Math.Min(1, 2 * share);
                Resize();
            });
    }

    private void Resize()
    {
        var height = HeightWithoutButton + _lossRoom + _bottomRoom;
        _panel.SetSize(Axis.Y, height);
        // While the player waits, the outer rectangle follows the panel. Otherwise it keeps the
        // button's room whether the button is shown or not, so it does not change with the fade:
        // one line of losses gives 188 + 28 = 216.
        Rect!.SetSize(Axis.Y, _isForWaiting ? height : Height + _lossRoom);
    }

    private void Close()
    {
        _views?.UpperTooltipsController.RefreshTooltipMode(null);
        OnCloseButtonClicked?.Invoke();
    }

    private void Setup(FightParticipantType winner)
    {
        var color = FightLook.ColorOf(winner);
        _text.Text = GameplayHelper.Instance?.HintHelper.GetLocalizedMessageForShowFightSummaryWinner() ?? "";
        _sign.Sprite = FightLook.SignOf(winner);
        _disc.Color = color;
        _ribbon.Color = color;
        // Without a current fight both labels keep the values they had.
        if (GameplayHelper.Instance is { GameModel.CurrentFightInfo: { } fight, FightHelper: var helper })
        {
            var isAttackerLeft = _isLeft(FightParticipantType.Attacker);
            ShowValue(_leftValue, isAttackerLeft ? fight.Attacker : fight.Defender);
            ShowValue(_rightValue, isAttackerLeft ? fight.Defender : fight.Attacker);

            void ShowValue(Label label, PlayerFightInfo? side)
            {
                var value = helper.GetFightTotalValue(side, out var printed);
                label.SayAsItIs($"{value}");
                // Measured against the printed value: with 3 printed, 5 gets Theme.Reachable, 2
                // the ChangeLess colour and 3 white.
                label.Color = value > printed ? Theme.Reachable
                    : value < printed ? GlobalBubbleTooltip.TooltipBoostTypeToColor(HintHelper.TooltipBoostType.ChangeLess)
                    : Color.White;
            }
        }

        ShowLosses();
        HideTextOverlay();
    }

    // Under the ribbon; the panel grows by their lines.
    private void ShowLosses()
    {
        _losses.Text = GameplayHelper.Instance?.HintHelper.GetLocalizedMessageForLossesToEffects() ?? "";
        // Each line takes 28: an empty text gives 0, a text with one line break 56.
        _lossRoom = _losses.Text == "" ? 0 : LossHeight * (1 + _losses.Text.Count(letter => letter == '\n'));
        _losses.Pin(12, 12, top: RibbonTop + RibbonHeight + 6, height: _lossRoom);
        Resize();
    }

    private void Show(FightParticipantType winner, bool animateAll)
    {
        // Ends a FinishShowing left from an earlier call, which would clear the flag and raise the
        // event too early.
        StopAll();
        IsVisible = true;
        IsShowAnimating = true;
        _group.Interactable = true;
        Object.SetActive(true);
        // Setup ends in HideTextOverlay, which kills the ribbon's tweens and shows the parts
        // unfolded. It therefore has to come before the unfolding glide below.
        Setup(winner);
        // Only the missing part of the fade takes time: from an alpha of 0.6, a full time of 0.5
        // leaves 0.2 seconds.
        var fade = FadeTime * (1 - _group.Alpha);
        FightLook.Glide(_group, _group.Alpha, 1, fade, SetAlpha);
        if (animateAll)
        {
            SoundType.Play(winner == FightParticipantType.Attacker ? SoundType.EndFightAttackerWin : SoundType.EndFightProtectorWin);
            FightLook.Glide(_ribbon, 0, 1, UnfoldTime + FadeTime / 2, Unfold).Ease(Ease.Linear);
        }

        // Under an inactive parent no routine is started: the flag is cleared at once and
        // OnShowAnimationFinished is not raised.
        if (Object.ActiveInHierarchy)
            Start(FinishShowing(animateAll ? UnfoldTime + FadeTime : fade));
        else
            IsShowAnimating = false;
    }

    private Routine FinishShowing(float seconds)
    {
        yield return Wait.Seconds(seconds);
        IsShowAnimating = false;
        OnShowAnimationFinished?.Invoke();
    }

    // The medal lands, the values spring up beside it, and the ribbon parts over the winner's name.
    private void Unfold(float share)
    {
        // Each part has its own stretch of share: the medal 0 to 0.4, the rays 0.3 to 0.8, the
        // ribbon about 0.29 to 1, the values 0.4 to 0.9. Outside its stretch the argument leaves
        // the range 0 to 1, which counts on At holding its end values there.
        _medal.LocalScale = new Vector3(Ease.OutBack.At(share * 2.5f));
        _rays.Place.LocalScale = new Vector3(Ease.OutCubic.At(share * 2 - 0.6f));
        _ribbon.Rect!.SetSize(Axis.X, float.Lerp(16, RibbonWidth, Ease.OutCubic.At(share * 1.4f - 0.4f)));
        _leftValue.Place.LocalScale = _rightValue.Place.LocalScale = new Vector3(Ease.OutBack.At(share * 2 - 0.8f));
    }

    private void SetAlpha(float alpha) => _group.Alpha = alpha;

    private void Vanish()
    {
        _group.Alpha = 0;
        // This also clears _isForWaiting, so the content of the strip has to be chosen anew after
        // each hiding.
        SetCloseButtonVisible(false);
        Object.SetActive(false);
    }
}
