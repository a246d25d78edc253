namespace Client;

/// <summary>The panels of all players: the local team on the left, the other on the right. They slide off the screen for windows.</summary>
public sealed class HeroesPanelController : Component
{
    private const float SlideTime = 0.5f, LeftWay = 480, UpperWay = 420, Margin = 16, TopMargin = 14, AllyTop = 88, Gap = 11;
    private const float Wide = HeroPanelBarController.ExpandedWidth, Folded = HeroPanelBarController.ShrunkWidth;

    /// <summary>The places of the enemy and his partner, as distances from the upper right corner.</summary>
    private static readonly Vector2 Corner = new(Margin, TopMargin), BesideEnemy = new(Margin + Folded + Gap, TopMargin),
        BelowEnemy = new(Margin, TopMargin + SingleHeroPanel.Height + Gap);

    private readonly SingleHeroPanel?[] _playerPanelsSortedByPlayerId = new SingleHeroPanel?[4];
    private SingleHeroPanel _allyHeroPanel = null!, _enemyAllyHeroPanel = null!;
    private Rectangle _lower = null!, _upper = null!;
    private Tween? _slide;
    private float _away;

    public event Action<PlayerCharacterType>? OnHeroPanelClicked, OnHeroCardsContainerClicked, OnHeroDeckContainerClicked;

    /// <summary>Whether it was last asked to be seen.</summary>
    public bool IsVisible { get; private set; } = true;

    /// <summary>1 while the panels rest on the screen, 0 while they are away.</summary>
    public float Shown => 1 - _away;
    public CurrentHeroPanel CurrentHeroPanel { get; private set; } = null!;
    public SingleHeroPanel EnemyHeroPanel { get; private set; } = null!;

    /// <summary>The rows of cards that hang from the upper panels.</summary>
    internal IEnumerable<Rectangle> UpperHands => Panels.Select(panel => panel.HandPlace).OfType<Rectangle>();

    /// <summary>Where the room beside the partner's panel begins, from the left edge. It counts as folded while it is away.</summary>
    internal float PartnerEnd => _allyHeroPanel.Object.ActiveSelf
        ? Margin + float.Lerp(Folded, _allyHeroPanel.HeroPanelBarController.Rect!.Size.X, Shown) + Gap
        : Margin;

    private SingleHeroPanel[] Panels => [CurrentHeroPanel, EnemyHeroPanel, _allyHeroPanel, _enemyAllyHeroPanel];

    public static HeroesPanelController Build(SceneObject parent, ActionIndicatorsController actions, ViewControllersManager views) =>
        SceneObject.New<HeroesPanelController>("Heroes", parent, heroes =>
        {
            heroes.Rect!.Stretch();
            var (lower, upper) = (Ui.Area(heroes.Object, "Lower"), Ui.Area(heroes.Object, "Upper"));
            heroes._lower = lower.Rect!;
            heroes._upper = upper.Rect!;
            heroes.CurrentHeroPanel = CurrentHeroPanel.Build(lower, actions, views);
            heroes._allyHeroPanel =
                SingleHeroPanel.Build(upper, "Ally", HudUi.TopLeft, views).Pin(left: Margin, top: AllyTop, width: 0, height: 0);
            heroes._enemyAllyHeroPanel = SingleHeroPanel.Build(upper, "Enemy Ally", HudUi.TopRight, views).PinTo(HudUi.TopRight, 0, 0, 0);
            heroes._enemyAllyHeroPanel.FitRowInto(Folded);
            heroes.EnemyHeroPanel =
                SingleHeroPanel.Build(upper, "Enemy", HudUi.TopRight, views).Pin(right: Margin, top: TopMargin, width: 0, height: 0);
            foreach (var panel in heroes.Panels)
            {
                panel.Object.SetActive(false);
                panel.HeroPanelBarController.OnSimpleHeroPanelClick += hero => heroes.OnHeroPanelClicked?.Invoke(hero);
                panel.OnHeroCardsContainerClicked += hero => heroes.OnHeroCardsContainerClicked?.Invoke(hero);
                panel.OnHeroDeckContainerClicked += hero => heroes.OnHeroDeckContainerClicked?.Invoke(hero);
            }
        });

    /// <summary>How far the upper panels and their rows of cards ever reach inwards and down from the two upper corners.</summary>
    public static (Vector2[] Left, Vector2[] Right) GetReach(bool areFour)
    {
        Vector2 bar = new(Wide, HeroPanelBarController.Height), row = SingleHeroPanel.RowReach, folded = row with { X = Folded };
        Vector2 ally = new(Margin, AllyTop), enemy = new(Margin, TopMargin);
        return areFour
            ? ([ally + bar, ally + row], [enemy + row, BesideEnemy + bar, BesideEnemy + folded, BelowEnemy + folded])
            : ([], [enemy + bar, enemy + row]);
    }

    public SingleHeroPanel? GetHeroPanelOfPlayer(int playerId) => _playerPanelsSortedByPlayerId.ElementAtOrDefault(playerId);

    public void Refresh()
    {
        if (GameplayHelper.Instance is not { GameModel: var game } helper
            || game.GetPlayerWithId(helper.GetLocalPlayerID()) is not { } local)
            return;
        // Players of one side have ids of the same parity, and neighbours in the list are enemies: the panels are in that order.
        var panels = Panels;
        for (var i = 0; i < game.Players.Count; i++)
        {
            var (panel, player) = (panels[i], game.Players[local.Id ^ i]);
            if (game.Players.Count > 2 && panel != CurrentHeroPanel && panel.HeroPanelBarController.expanded != HasTurn(player))
                panel.Toggle(true);
            _playerPanelsSortedByPlayerId[player.Id] = panel;
            panel.Object.SetActive(true);
            panel.Refresh(player);
        }

        if (game.Players.Count > 2)
            CurrentHeroPanel.FadeOutHeroAvatar(!HasTurn(_allyHeroPanel.player!));

        bool HasTurn(Player player) => player.Id == game.TurnOwnerPlayerId;
    }

    public void Show(bool animated) => Slide(true, animated);

    public void Hide(bool animated) => Slide(false, animated);

    public void KillAllCoroutines()
    {
        _slide?.Complete();
        Array.ForEach(Panels, panel => panel.KillAllCoroutines());
    }

    /// <summary>
    /// The enemy's bar pushes his partner down as it opens: pushed inwards, his cards would hang over the board. The partner's bar takes
    /// the corner in the same way, unless the screen is so wide that it ends beside the hint.
    /// </summary>
    protected override void AfterUpdates()
    {
        var width = EnemyHeroPanel.HeroPanelBarController.Rect!.Size.X;
        var opened = GetOpening(width);
        var swapped = _enemyAllyHeroPanel.Object.ActiveSelf && (Rect!.Size.X - HintPlate.Width) / 2 < BesideEnemy.X + Wide
            ? GetOpening(_enemyAllyHeroPanel.HeroPanelBarController.Rect!.Size.X)
            : 0;
        _enemyAllyHeroPanel.Rect!.AnchoredPosition = -Vector2.Lerp(Vector2.Lerp(BesideEnemy, BelowEnemy, opened), Corner, swapped);
        EnemyHeroPanel.Rect!.AnchoredPosition = -Vector2.Lerp(Corner, BelowEnemy, swapped);
        EnemyHeroPanel.FitRowInto(width);

        static float GetOpening(float width) => (width - Folded) / (Wide - Folded);
    }

    /// <summary>The room between the panels of the partner and of the enemies, from the middle of the screen.</summary>
    internal (float Left, float Right) FindGap()
    {
        var half = Rect!.Size.X / 2;
        return (_allyHeroPanel.Object.ActiveSelf ? ToOwn(BoxOf(_allyHeroPanel).Right) + Gap : -half,
            Math.Min(StartOf(EnemyHeroPanel), StartOf(_enemyAllyHeroPanel)));

        float StartOf(SingleHeroPanel panel) => panel.Object.ActiveSelf ? ToOwn(BoxOf(panel).X) - Gap : half;

        float ToOwn(float pixels) => pixels / Place.WorldScale.X - half;

        static Box BoxOf(SingleHeroPanel panel) => panel.HeroPanelBarController.Rect!.WorldBox();
    }

    private void Slide(bool visible, bool animated)
    {
        if (visible == IsVisible && animated)
            return;
        IsVisible = visible;
        _slide?.Kill();
        _slide = Tweens.To(() => _away, away =>
        {
            _away = away;
            _lower.AnchoredPosition = new Vector2(-LeftWay * away, 0);
            _upper.AnchoredPosition = new Vector2(0, UpperWay * away);
        }, visible ? 0 : 1, SlideTime, this).Ease(Ease.InOutCubic);
        if (!animated)
            _slide.Complete();
    }
}
