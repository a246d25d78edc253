namespace Client;

/// <summary>
/// Moves the two banners of a fight in from the sides, half out and away, and fits them and what stands between to the screen.
/// </summary>
public sealed class FightPhaseWindowView : BaseMinimizedView
{
    private const float StandardAnimDuration = 0.5f, QuickAimDuration = 0.25f, PromptFade = 0.4f;
    private const float NarrowWidth = 1600, LargestScale = 1.1f, BottomMargin = 190, HalfShown = 120, HiddenBeyond = 40;
    private const float BelowStrip = 142, LeastFightHeight = 180, AboveButton = 60;

    private FightWindowLabel _leftFightLabel = null!, _rightFightLabel = null!;
    private OpacityGroup _labels = null!, _contentToFade = null!, _prompt = null!;
    private Rectangle _between = null!, _fightCentre = null!, _fightRoom = null!, _backdrop = null!;
    private CombatSummaryView _summary = null!;
    private float _questionTop;
    private (float Taken, float Reserved) _bottom;
    private FightVignette? _fightVignette;
    private ViewState _shownState;
    private bool _isAnimating, _isHalfMinimised;

    /// <summary>How far the banners are on their way to the open place (x), and to the half-minimised one (y).</summary>
    private Vector2 _pose;

    internal FightStage Stage => new(_fightCentre.WorldBox(), _fightRoom.WorldBox(), _backdrop.WorldBox());

    public override bool IsViewAnimating => _isAnimating || _shownState != ViewState;

    private static bool IsDuringFight => GameModel.Instance?.CurrentFightInfo is not null;

    /// <summary>Both banners stay at the edges, so that cards can fly between them.</summary>
    public void SetHalfMinimizedState(bool animating)
    {
        ViewState = ViewState.MINIMISED;
        _shownState = ViewState;
        _isHalfMinimised = true;
        _fightVignette?.Open();
        MoveTo(Vector2.UnitY, animating, null);
    }

    public void ShowDefenselessPrompt() => FightLook.Glide(_prompt, _prompt.Alpha, 1, PromptFade, alpha => _prompt.Alpha = alpha);

    public void HideDefenselessPromptImmediately()
    {
        Tweens.KillAll(_prompt);
        _prompt.Alpha = 0;
    }

    /// <summary>Shows the window in half a second, unless it has been put away by then.</summary>
    public void WaitAndShow()
    {
        Start(Later());

        Routine Later()
        {
            yield return Wait.Seconds(StandardAnimDuration);
            if (ViewState == ViewState.OPENED && !_isAnimating && _pose != Vector2.UnitX)
                ChangeState(ViewState.OPENED, true);
        }
    }

    /// <summary>The banners stop where they are.</summary>
    public void CancelAllAnimations()
    {
        Tweens.KillAll(_labels);
        _isAnimating = false;
    }

    /// <summary>Keeps the fighters above the result or the question, whichever stands below them.</summary>
    /// <param name="questionTop">How high the open question reaches between the banners; 0 without one.</param>
    /// <returns>Whether that has taken room from the fighters.</returns>
    internal bool FollowBottom(float questionTop)
    {
        _questionTop = questionTop;
        var before = _bottom;
        if (MeasureBottom() == before)
            return false;
        Arrange(_pose);
        return _bottom.Taken > before.Taken || _bottom.Reserved > before.Reserved;
    }

    internal void Build(FightWindowLabel left, FightWindowLabel right, SceneObject content, CombatSummaryView summary,
        FightVignette? vignette)
    {
        _leftFightLabel = left;
        _rightFightLabel = right;
        _labels = left.Object.Parent!.Add<OpacityGroup>();
        _contentToFade = content.Add<OpacityGroup>();
        _summary = summary;
        _between = summary.Object.Parent!.Rect!;
        _fightVignette = vignette;
        deactivateObject = false;
        _fightCentre = Ui.Area(Object, "Fight Centre").Rect!;
        _fightRoom = Ui.Area(Object, "Fight Room").Rect!;
        _backdrop = Ui.Area(Object, "Backdrop").Rect!;
        SceneObject.New("Defenceless", left.CardContainer.Object, o =>
        {
            o.Pin(bottom: 28, width: 310, height: 60);
            _prompt = o.Add<OpacityGroup>(group => group.Alpha = 0);
            Ui.Plate(o);
            Ui.Text(o, "LKey_Confirm To Continue", TextStyle.Bubble.Centred).Pin(14, 14, 6, 6);
        });
    }

    protected override void Created() => Arrange(Vector2.Zero);

    protected override void RectangleChanged() => Arrange(_pose);

    /// <remarks>
    /// The window stays in the scene while it is away: its cards are set up and numbered before it opens. From the moment that somebody
    /// opens it, a card may fly to its banner, which has yet to set out.
    /// </remarks>
    protected override void AfterUpdates() => _labels.Alpha = ViewState == ViewState.CLOSED && _pose == Vector2.Zero ? 0 : 1;

    protected override void ChangeState(ViewState newState, bool animating)
    {
        // Of several requests in one frame only the last one counts.
        if (newState != ViewState)
            return;
        _shownState = newState;
        if (newState != ViewState.OPENED)
            MoveTo(Vector2.Zero, animating, OnClosedCompleted);
        else if (IsDuringFight)
        {
            _fightVignette?.Open();
            MoveTo(Vector2.UnitX, animating, OnOpenedCompleted);
        }
    }

    private void MoveTo(Vector2 pose, bool animating, Action? arrived)
    {
        var from = _pose;
        CancelAllAnimations();
        _isAnimating = animating && from != pose;
        if (!_isAnimating)
        {
            Arrange(pose);
            Arrive();
            return;
        }

        var seconds = GlobalPrefsExtensions.IsFastMode && _isHalfMinimised ? QuickAimDuration : StandardAnimDuration;
        FightLook.Glide(_labels, 0, 1, seconds, share => Arrange(Vector2.Lerp(from, pose, share))).Ease(Ease.InOutCubic).OnComplete(Arrive);
        if (pose.X > 0)
        {
            _leftFightLabel.Swing(1, 0.6f * seconds);
            _rightFightLabel.Swing(1, 0.6f * seconds);
        }

        void Arrive()
        {
            _isAnimating = false;
            _pose = pose;
            _isHalfMinimised = pose.Y > 0;
            arrived?.Invoke();
        }
    }

    // The room of the result is kept free before it comes, so that the fighters need not move for it.
    private (float Taken, float Reserved) MeasureBottom()
    {
        var (scale, summary) = (_between.LocalScale.Y, _summary.FullHeight);
        var taken = _summary.RoomBelow + (_summary.IsVisible ? summary : _questionTop) * scale;
        return (Math.Max(taken, AboveButton), Math.Max(taken, _summary.RoomBelow + summary * scale));
    }

    private void Arrange(Vector2 pose)
    {
        _pose = pose;
        var screen = Rect!.Size;
        var top = screen.X < NarrowWidth ? 140 : 80;
        var room = screen.Y - top - BottomMargin;
        var scale = Math.Clamp(Math.Min(room / FightWindowLabel.Height, screen.X * 0.3f / FightWindowLabel.Width), 0.3f, LargestScale);
        var width = FightWindowLabel.Width * scale;
        var open = Math.Max(22, (screen.X - NarrowWidth) / 4);
        var hidden = -width - HiddenBeyond;
        var x = hidden + pose.X * (open - hidden) + pose.Y * (HalfShown - width - hidden);
        var y = -top - (room - FightWindowLabel.Height * scale) / 2;
        _leftFightLabel.Rect!.AnchoredPosition = new Vector2(x, y);
        _rightFightLabel.Rect!.AnchoredPosition = new Vector2(-x, y);
        _leftFightLabel.Place.LocalScale = new Vector3(scale);
        _rightFightLabel.Place.LocalScale = new Vector3(scale);
        var gap = screen.X - 2 * (open + width);
        _between.LocalScale = new Vector3(Math.Clamp((gap - 16) / CombatSummaryView.Width, 0.3f, 1));
        _between.Object.Pin(bottom: Ui.ViewBoardBottom + _summary.RoomBelow, width: 0, height: 0);
        _bottom = MeasureBottom();
        var highest = screen.Y - BelowStrip - LeastFightHeight;
        _fightCentre.Object.Pin(top: BelowStrip, bottom: Math.Min(Ui.ViewBoardBottom + _bottom.Reserved, highest), width: gap);
        _fightRoom.Object.Pin(top: BelowStrip, bottom: Math.Min(Ui.ViewBoardBottom + _bottom.Taken, highest), width: gap);
        _backdrop.Object.Pin(top: -y, width: gap, height: FightWindowLabel.Height * scale);

        _labels.BlocksPointer = pose != Vector2.Zero;
        _labels.Interactable = pose.X > 0;
        _contentToFade.Alpha = pose.X;
        _contentToFade.BlocksPointer = pose.X > 0;
        _contentToFade.Interactable = pose.X > 0 && ViewState == ViewState.OPENED;
    }
}
