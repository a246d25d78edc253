namespace Client;

/// <summary>The short banner that tells that a hero's special ability comes into play.</summary>
public sealed class HeroSpecialAbilityWindow : Component
{
    private const float OpenAnimationTime = 0.4f, PauseAnimationTime = 0.4f, HideAnimationTime = 0.8f;
    private const float Scale = 0.5f, IconSize = 160, LabelWay = 420;

    private Herald _herald = null!;
    private OpacityGroup _all = null!;
    private Image _specialAbilityImage = null!;
    private Rectangle _caption = null!;
    private Tween? _openRoutine;
    private Action? _onFinish;

    /// <summary>It has been seen, and begins to go. Whoever sends its icon on shows another one: the sun keeps its own.</summary>
    public event Action? OnHeroSpecialAbilityWindowShowed;

    /// <summary>The ability of a hero is being announced.</summary>
    public event Action<PlayerCharacterType>? Opened;

    public bool IsVisible => Object.ActiveSelf;

    public static HeroSpecialAbilityWindow Build(SceneObject canvas) =>
        SceneObject.New<HeroSpecialAbilityWindow>("Special Ability", canvas, banner =>
    {
        banner._all = banner.Middle(0, 0).Hidden().Object.Add<OpacityGroup>(group => group.BlocksPointer = false);
        var herald = banner._herald = Herald.Build(banner.Object, "", TextStyle.Result with { Size = 80 }, Scale);
        banner._specialAbilityImage =
            Ui.Picture(banner.Object, "Icon", null).Pin(y: Herald.SunHeight * Scale, width: IconSize, height: IconSize);
        banner._caption = Ui.Row(banner.Object, "Caption", row =>
        {
            Ui.Plate(row);
            Ui.Space(row, 8);
            Ui.Text(row, "LKey_SpecialAbility", TextStyle.GameButton.OnPaper);
            Ui.Space(row, 8);
        }).Pin(y: Herald.RibbonHeight * Scale - 52, height: 36).Rect!;
    });

    public Vector3 GetHeroIconWorldPos() => _specialAbilityImage.Rect!.WorldCentre;

    public Vector2 GetHeroIconSize() => new(IconSize);

    /// <summary>A showing that is still under way ends first.</summary>
    /// <param name="hero">Whose ability it is.</param>
    /// <param name="done">When it has gone.</param>
    /// <param name="shown">When it begins to go; never for a showing that is cut short.</param>
    public void Open(PlayerCharacterType hero, Action? done, Action? shown = null)
    {
        Close();
        _onFinish = done;
        _specialAbilityImage.Sprite = SpritesManager.Enlarged(SpritesManager.GetHeroAbilitySprite(hero, true));
        _herald.Ribbon.Label.SayAsItIs(LocalizationHelper.GetHeroName(hero));
        _all.Alpha = 0;
        Place.LocalScale = Vector3.One;
        Object.SetActive(true);
        Opened?.Invoke(hero);

        const float seenAt = OpenAnimationTime + PauseAnimationTime;
        var showing = new Sequence()
            .Insert(0, Tweens.Fade(_all, 1, OpenAnimationTime))
            // Layers that fade shine through each other, so it folds up instead.
            .Insert(seenAt, Tweens.Scale(Place, Vector3.Zero, HideAnimationTime).Ease(Ease.InBack))
            .Call(seenAt, () =>
            {
                OnHeroSpecialAbilityWindowShowed?.Invoke();
                shown?.Invoke();
            });
        Slide(_herald.Ribbon.Rect!, -LabelWay / Scale);
        Slide(_caption, LabelWay);
        _openRoutine = showing.OnComplete(Close);

        void Slide(Rectangle label, float away)
        {
            label.AnchoredPosition = label.AnchoredPosition with { X = away };
            showing.Insert(0, Tweens.Anchored(label, label.AnchoredPosition with { X = 0 }, OpenAnimationTime).Ease(Ease.OutCubic));
        }
    }

    public void Close()
    {
        var done = _onFinish;
        _onFinish = null;
        _openRoutine?.Kill();
        Object.SetActive(false);
        done?.Invoke();
    }

    protected override void Destroyed() => _openRoutine?.Kill();
}
