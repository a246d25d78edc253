namespace Client;

/// <summary>Who may play the card, its type, and its value, which a fight raises and lowers.</summary>
public sealed partial class CardTypeBannerView : CardViewElement
{
    private const int DefaultMaxCharactersInName = 15;
    private const float DefaultMaxBannerWidth = 357;
    private const float IconSize = 36, SchemeIconSize = 46, PennantHeight = 124, SchemePennantHeight = 92;

    private Image _pennant = null!, _strip = null!, _bites = null!, _typeIcon = null!;
    private Label _fighterName = null!;
    private LinearGroup _row = null!;
    private SizeFitter _fitter = null!;
    private CardID _card = CardID.Invalid;

    /// <summary>Where the strip with the name ends, from the card's left edge.</summary>
    public float NameEnd => _strip.Rect!.AnchoredPosition.X + _strip.Rect.Size.X;

    /// <summary>The pennant at the upper-left corner stays visible in a fan; the strip with the name begins behind it.</summary>
    internal static CardTypeBannerView Build(SceneObject face, Image bites) => SceneObject.New<CardTypeBannerView>("Banner", face, banner =>
    {
        banner.Rect!.Stretch();
        banner._bites = bites;
        banner._strip = CardParts.Part(banner.Object, "Name Strip", "strip").OnCard(53, 13, 180, 45);
        banner._row = banner._strip.Object.Add<LinearGroup>(row =>
        {
            row.Axis = Axis.X;
            row.ControlWidth = row.ControlHeight = true;
        });
        banner._fitter = banner._strip.Object.Add<SizeFitter>(fitter => fitter.Width = Fit.Preferred);
        banner._fighterName = CardParts.Text(banner._strip.Object, "Name", 22, "Capitals").Shrinking(12);
        SceneObject.New("Tail", banner._strip.Object).Size(28, 1);
        banner._pennant = CardParts.Part(banner.Object, "Pennant", "pennant").OnCard(9, 3, 68, PennantHeight);
        banner._typeIcon = Ui.Picture(banner._pennant.Object, "Type", "", Color.White);
        banner._typeIcon.KeepAspect = true;
        banner.BuildValue(banner._pennant.Object);
    });

    public override void SetupCardView(Card card)
    {
        _card = card.ID;
        _defaultCombatValue = card.PrintedValue;
        _fighterName.Text = GetFighterName(card).ToUpperInvariant();
        SetLayout(card.GetCardType(GameModel.Instance) == CardType.Scheme);
        RefreshRectTransformSize();
        RefreshType(card);
    }

    /// <summary>The same card again, whose type may have changed with the game.</summary>
    public void RefreshType(Card? card)
    {
        if (card?.ID != _card)
            return;
        var type = card.GetCardType(GameModel.Instance);
        _typeIcon.Sprite = SpritesManager.GetCardTypeIcon(type, false);
        _pennant.Color = _strip.Color = _bites.Color = Colors.GetCardTypeColor(type);
        _typeIcon.Color = _fighterName.Color = type == CardType.Scheme ? Theme.Ink : Color.White;
        if (!KeepsValue(GameModel.Instance))
            SetNewNormalNumber(card.PrintedValue, false);
    }

    /// <summary>The value that the fight has given to the card stays while cards are chosen and boosted.</summary>
    private static bool KeepsValue(GameModel? model) => model is not null
        && model.Timeline.GetLastDoneTimelineElement()?.PAD is null or ConfirmAttackCardBoostPAD or SelectCardForDefenceTriggerPAD;

    private static string GetFighterName(Card card)
    {
        var hero = GetHero(card.ID);
        if (card.FighterType != FighterType.Hero)
            return LocalizationHelper.GetFighterName(hero, card.FighterType);
        if (hero == PlayerCharacterType.SherlockHolmesPlayer)
            return LanguageManager.GetLocalized("LKey_HeroName_Holmes");
        if (hero != PlayerCharacterType.JekyllHydePlayer)
            return LocalizationHelper.GetHeroName(hero);
        if (card.GetFirstComponentOfType<JekyllAndHydeCardComponent>() is { } required)
            return LanguageManager.GetLocalized(required.RequiredPersonality == JekyllAndHydePersonality.Jekyll
                ? "LKey_HeroName_Jekyll"
                : "LKey_HeroName_Hyde");
        EngineLog.Write(LogKind.Error, $"Brak komponentu JekyllAndHydeCardComponent w karcie {card.ID}");
        return "";
    }

    /// <summary>A long name gets a fixed width, into which it shrinks.</summary>
    private void RefreshRectTransformSize()
    {
        var tooLong = _fighterName.Text.Length > DefaultMaxCharactersInName;
        _fitter.Enabled = !tooLong;
        _fighterName.BestFit = tooLong;
        if (tooLong)
            _strip.Rect!.SetSize(Axis.X, DefaultMaxBannerWidth - _strip.Rect.AnchoredPosition.X);
    }

    /// <summary>Schemes have no value, and a larger sign in its place.</summary>
    private void SetLayout(bool scheme)
    {
        _value.Object.Parent!.SetActive(!scheme);
        _pennant.Rect!.SetSize(Axis.Y, scheme ? SchemePennantHeight : PennantHeight);
        _typeIcon.Place(new Vector2(0.5f, 1), new Vector2(0, scheme ? -38 : -80), new Vector2(scheme ? SchemeIconSize : IconSize));
        _row.Padding = scheme ? new Padding(10, 0, 0, 0) : new Padding(30, 0, 10, 0);
        _row.Align = scheme ? Align.MiddleCentre : Align.UpperCentre;
        // Without a value the strip begins beside the pennant instead of below it.
        _strip.Rect!.AnchoredPosition = _strip.Rect.AnchoredPosition with { X = scheme ? 73 : 53 };
    }
}
