namespace Client;

/// <summary>Tells who won the fight, and holds the button that ends it.</summary>
public sealed class CombatSummaryView : Component
{
    public const float Width = 560;

    private const float Height = 208, fadeAnimDuration = 0.5f, UnfoldTime = 0.4f, ButtonFade = 0.4f;
    private const float RibbonWidth = Width + 16, SweepTime = 0.5f, SweepPause = 3, RayTurn = 12;

    private readonly List<Image> _darts = [];
    private ViewControllersManager? _views;
    private OpacityGroup _group = null!, _buttonGroup = null!;
    private Image _rays = null!, _disc = null!, _sign = null!, _ribbon = null!, _leftTail = null!, _rightTail = null!, _sweep = null!;
    private Rectangle _medal = null!, _ribbonPlace = null!;
    private Label text = null!;
    private Button closeButton = null!;
    private Func<FightParticipantType, bool> _isLeft = null!;
    private float _shownFor;

    public event Action? OnShowAnimationFinished, OnCloseButtonClicked;

    public bool IsVisible { get; private set; }
    public bool IsShowAnimating { get; private set; }

    private static float FadeTime => GlobalPrefsExtensions.IsFastMode ? Theme.QuickFade : fadeAnimDuration;

    /// <param name="parent">What it is centred in; it stands on the lower edge.</param>
    /// <param name="isLeft">Whether a side stands on the left.</param>
    /// <param name="views">None where it is shown alone.</param>
    public static CombatSummaryView Build(SceneObject parent, Func<FightParticipantType, bool> isLeft, ViewControllersManager? views) =>
        SceneObject.New<CombatSummaryView>("Summary", parent, view =>
        {
            var o = view.Object;
            view._isLeft = isLeft;
            view._views = views;
            FightLook.Pin(o.Rect, FightLook.Bottom, 0, 0, Width, Height);
            view._group = o.Add<OpacityGroup>(group => group.Alpha = 0);
            view._rays = CardTemplate.Part(o, "Rays", "ray", Theme.Scheme).Place(FightLook.Top, default, new(216));
            Ui.Picture(o, "Ground", "plate", Theme.Night).CatchesPointer = true;
            Ui.Picture(o, "Panel", "panel", Color.White).Stretch(-Theme.ShadowMargin);
            foreach (var x in (float[])[-156, -122, -88, 88, 122, 156])
                view._darts.Add(FightLook.Part(o, "Dart", "dart").Place(FightLook.Top, new(x, -31), new(28, 44)));
            SceneObject.New("Ribbon", o, view.BuildRibbon);
            SceneObject.New("Medal", o, view.BuildMedal);
            view.BuildButton();
            o.SetActive(false);
        });

    public void ShowAsAttackerWins(bool animateAll) => Show(FightParticipantType.Attacker, animateAll);

    public void ShowAsDefenderWins(bool animateAll) => Show(FightParticipantType.Defender, animateAll);

    public void SetupAsAttackerWins() => Setup(FightParticipantType.Attacker);

    public void SetupAsDefenderWins() => Setup(FightParticipantType.Defender);

    /// <summary>Shows the winner's line at once.</summary>
    public void HideTextOverlay()
    {
        Tweens.KillAll(_ribbonPlace);
        Unfold(1);
    }

    public void Hide(bool animating, Action? onFinished = null)
    {
        StopAll();
        IsVisible = false;
        IsShowAnimating = false;
        _group.Interactable = false;
        if (animating && Object.ActiveInHierarchy)
        {
            FightLook.Glide(_group, _group.Alpha, 0, FadeTime, SetAlpha, onFinished).OnComplete(Vanish);
            return;
        }

        Tweens.KillAll(_group);
        Vanish();
        onFinished?.Invoke();
    }

    public void SetCloseButtonVisible(bool visible)
    {
        if (visible == closeButton.Object.ActiveSelf)
            return;
        closeButton.Object.SetActive(visible);
        var fadesIn = visible && !IsShowAnimating;
        FightLook.Glide(_buttonGroup, fadesIn ? 0 : 1, 1, ButtonFade * AnimationsController.AnimationTimeScale,
            alpha => _buttonGroup.Alpha = alpha);
    }

    protected override void EveryFrame()
    {
        _shownFor += Time.Delta;
        _rays.Place.LocalAngles = new Vector3(0, 0, -360 * _shownFor / RayTurn);
        var sweep = _shownFor % (SweepTime + SweepPause) / SweepTime;
        _sweep.Color = Color.White.WithAlpha(sweep < 1 ? 0.4f * MathF.Sin(sweep * MathF.PI) : 0);
        _sweep.Rect!.AnchoredPosition = new Vector2(float.Lerp(-96, 96, Math.Min(sweep, 1)), 0);
    }

    private void BuildRibbon(SceneObject o)
    {
        _ribbonPlace = FightLook.Pin(o.Rect, FightLook.Top, 0, -60, RibbonWidth, 64);
        _leftTail = Ui.Picture(o, "Tail", "ribbon-tail", Color.White).Place(new(0, 0.5f), new(-16, -14), new(70));
        _leftTail.Mirror = Mirror.X;
        _rightTail = Ui.Picture(o, "Tail", "ribbon-tail", Color.White).Place(new(1, 0.5f), new(16, -14), new(70));
        _ribbon = Ui.Picture(o, "Band", "ribbon", Color.White).Stretch(-Theme.ShadowMargin);
        SceneObject.New("Opening", o, opening =>
        {
            opening.Rect!.Stretch(8, 0, 8, 0);
            opening.Add<RectMask>();
            text = FightLook.PaintedText(opening, "Winner", 40, "Title");
            FightLook.Pin(text.Rect, FightLook.Middle, 0, 1, RibbonWidth - 40, 56);
        });
    }

    private void BuildMedal(SceneObject o)
    {
        _medal = FightLook.Pin(o.Rect, FightLook.Top, 0, 0, 104, 104);
        _medal.Pivot = FightLook.Middle;
        Ui.Picture(o, "Medal", "medal", Color.White).Stretch(-12);
        _disc = Ui.Picture(o, "Disc", "disc", Color.White).Stretch(3);
        _sign = Ui.Picture(o, "Sign", "", Color.White).Stretch(20);
    }

    private void BuildButton()
    {
        closeButton = Ui.Button(Object, "LKey_Continue", ButtonKind.Main,
            clicked: Close);
        FightLook.Pin(closeButton.Rect, FightLook.Bottom, 0, 16, 240, 52);
        _buttonGroup = closeButton.Object.Get<OpacityGroup>() ?? closeButton.Object.Add<OpacityGroup>();
        _sweep = FightLook.Part(closeButton.Object, "Sweep", "ember").Place(FightLook.Middle, default, new(90, 70));
        closeButton.Object.SetActive(false);
    }

    private void Close()
    {
        _views?.UpperTooltipsController.RefreshTooltipMode(null);
        OnCloseButtonClicked?.Invoke();
        _views?.HeroesPanelController.ExpandOnSmallScreenAfterFight();
    }

    private void Setup(FightParticipantType winner)
    {
        var color = FightLook.ColorOf(winner);
        text.Text = GameplayHelper.Instance?.HintHelper.GetLocalizedMessageForShowFightSummaryWinner() ?? "";
        _sign.Sprite = FightLook.SignOf(winner);
        foreach (var painted in (Image[])[_disc, _ribbon, _leftTail, _rightTail])
            painted.Color = color;
        foreach (var dart in _darts)
        {
            dart.Color = Color.Lerp(color, Color.White, 0.4f);
            dart.Mirror = _isLeft(winner) ? Mirror.None : Mirror.X;
        }

        HideTextOverlay();
    }

    private void Show(FightParticipantType winner, bool animateAll)
    {
        StopAll();
        IsVisible = true;
        IsShowAnimating = true;
        _group.Interactable = true;
        Object.SetActive(true);
        Setup(winner);
        var fade = FadeTime * (1 - _group.Alpha);
        FightLook.Glide(_group, _group.Alpha, 1, fade, SetAlpha);
        if (animateAll)
        {
            SoundType.Play(winner == FightParticipantType.Attacker ? SoundType.EndFightAttackerWin : SoundType.EndFightProtectorWin);
            FightLook.Glide(_ribbonPlace, 0, 1, UnfoldTime + FadeTime / 2, Unfold).Ease(Ease.Linear);
        }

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

    // The medal lands, the arrows run from the winner to the loser, and the ribbon parts over his name.
    private void Unfold(float share)
    {
        _medal.LocalScale = new Vector3(Ease.OutBack.At(share * 2.5f));
        _rays.Place.LocalScale = new Vector3(Ease.OutCubic.At(share * 2 - 0.6f));
        _ribbonPlace.SetSize(Axis.X, float.Lerp(16, RibbonWidth, Ease.OutCubic.At(share * 1.4f - 0.4f)));
        for (var i = 0; i < _darts.Count; i++)
        {
            var step = (_darts[i].Mirror == Mirror.None ? i + 1f : _darts.Count - i) / _darts.Count;
            _darts[i].Color = _darts[i].Color.WithAlpha(share >= step * 0.8f ? step : 0);
        }
    }

    private void SetAlpha(float alpha) => _group.Alpha = alpha;

    private void Vanish()
    {
        _group.Alpha = 0;
        closeButton.Object.SetActive(false);
        Object.SetActive(false);
    }
}
