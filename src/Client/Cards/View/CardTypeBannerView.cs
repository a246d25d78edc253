namespace Client;

/// <summary>Who may play the card, its type, and its value, which a fight raises and lowers.</summary>
public sealed partial class CardTypeBannerView : CardViewElement
{
    private const int defaultMaxCharactersInName = 15, littleRedMaxcharactersInName = 10;
    private const float defaultMaxBannerWidth = 357, littleRedMaxBannerWidth = 277;

    private CardBannerParts _parts = null!;
    private Card? currentCard;
    private int defaultCombatValue;

    internal void Build(CardBannerParts builtParts) => _parts = builtParts;

    public override void SetupCardView(Card? card)
    {
        if (card is null)
            return;
        if (card != currentCard)
        {
            defaultCombatValue = card.PrintedValue;
            SetNewNormalNumber(card.PrintedValue, false);
            _parts.SetLayout(card.GetCardType(GameModel.Instance) == CardType.Scheme);
            _parts.HeroName.Text = getFighterName(card).ToUpperInvariant();
            refreshRectTransformSize(GetHero(card.ID));
        }

        currentCard = card;
        RefreshType(card);
    }

    /// <summary>The same card again, whose type may have changed with the game.</summary>
    public void RefreshType(Card? card)
    {
        if (card is null)
            return;
        var model = GameModel.Instance;
        var type = card.GetCardType(model);
        _parts.TypeIcon.Sprite = SpritesManager.GetCardTypeIcon(type, false);
        _parts.Tint(Colors.GetCardTypeColor(type));
        if (!keepsValue(model))
            SetNewNormalNumber(card.PrintedValue, false);
    }

    /// <summary>The value that the fight has given to the card stays while cards are chosen and boosted.</summary>
    private static bool keepsValue(GameModel? model) => model is not null
        && model.Timeline.GetLastDoneTimelineElement()?.PAD is null or ConfirmAttackCardBoostPAD or SelectCardForDefenceTriggerPAD;

    private static string getFighterName(Card card)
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
    private void refreshRectTransformSize(PlayerCharacterType hero)
    {
        var littleRed = hero == PlayerCharacterType.LittleRedPlayer;
        var tooLong = _parts.HeroName.Text.Length > (littleRed ? littleRedMaxcharactersInName : defaultMaxCharactersInName);
        _parts.FitWidth(tooLong ? littleRed ? littleRedMaxBannerWidth : defaultMaxBannerWidth : null);
    }
}
