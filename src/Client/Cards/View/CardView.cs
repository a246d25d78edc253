using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>One card on the screen, wherever it is shown. It is a list of parts, each of which draws one aspect of the card.</summary>
public sealed class CardView : Component, IPointerClick
{
    public const float DefaultCardWidth = 355, DefaultCardHeight = 513;

    private CardViewElement[] _cardViewElementObjectsList = [];
    private CardTypeBannerView _banner = null!;
    private CardDescriptionView _description = null!;
    private CardReverseView _cardReverseViewElement = null!;
    private SymbolicCardView _symbolic = null!;
    private SceneObject _face = null!, _hover = null!, _grayOutObject = null!;
    private SceneObject? _topInfoContainer;
    private Label? _textOnLabel;

    public enum CardLabelType { Invalid, Hand, Discard, Combat }

    public event Action<PointerArgs, CardView>? OnCardClicked;
    public event Action? OnCheckboxValueChanged;

    public static Vector2 DefaultCardSize => new(DefaultCardWidth, DefaultCardHeight);

    /// <summary>The card that is shown; no card at first.</summary>
    public CardID CardID { get; private set; } = CardID.Invalid;
    public bool IsSelected { get; private set; }
    public bool IsHovered { get; private set; }

    /// <summary>The reduced face lies over the true one.</summary>
    public bool IsSymbolic => _symbolic.IsShown;

    /// <summary>Some of the true face can be seen.</summary>
    public bool IsFaceUp => _face.ActiveSelf;

    /// <summary>It flies. What stands beside it waits until it has landed.</summary>
    public bool IsUnderWay { get; internal set; }

    /// <summary>What the card counts without its present fight.</summary>
    public int PrintedCombatNumber { get; private set; }

    public CardViewSelection CardViewSelection { get; private set; } = null!;
    public CardAdditionalInfoView AdditionalInfo { get; private set; } = null!;
    public CardTooltipsController CardTooltipsController { get; private set; } = null!;
    public CardContentTooltipTrigger TooltipTrigger { get; private set; } = null!;

    /// <summary>The card takes the pointer only for its tooltip or its options; otherwise what holds it does.</summary>
    public OpacityGroup CardGroup { get; private set; } = null!;

    /// <summary>None until <see cref="CrateCheckboxIfNeeded"/>.</summary>
    public CheckboxContent? CheckboxContent { get; private set; }
    public bool IsCheckboxVisible => CheckboxContent?.IsVisible == true;
    public bool IsTooltipEnabled => TooltipTrigger.Enabled;

    public static CardView Build(SceneObject? parent, string name = "Card") => SceneObject.New<CardView>(name, parent, card =>
    {
        card.CardGroup = card.Object.Add<OpacityGroup>(group => group.BlocksPointer = false);
        card.Rect!.SizeDelta = DefaultCardSize;
        CardParts.Part(card.Object, "Shadow", "shadow").Stretch(-16).CatchesPointer = false;
        card._hover = CardParts.Frame(card.Object, "Hover", Theme.Chosen.WithAlpha(0.8f)).Object;
        card._hover.SetActive(false);
        card._face = SceneObject.New("Face", card.Object, face => face.Rect!.Stretch());
        CardParts.Part(card._face, "Body", "body").CatchesPointer = true;
        card._cardViewElementObjectsList =
        [
            CardIllustrationView.Build(card._face),
            card._description = CardDescriptionView.Build(card._face),
            card.AdditionalInfo = CardAdditionalInfoView.Build(card._face),
            CardLittleRedRibbonView.Build(card._face),
            card._banner = CardTypeBannerView.Build(card._face, card._description.Bites),
            card._symbolic = SymbolicCardView.Build(card.Object),
            card._cardReverseViewElement = CardReverseView.Build(card.Object),
        ];
        // The glow of its boost would veil the name.
        card.AdditionalInfo.Object.SiblingIndex = card._description.Object.SiblingIndex;
        card._symbolic.Changed += card.HideCoveredFace;
        card._cardReverseViewElement.Changed += card.HideCoveredFace;
        card._grayOutObject = CardParts.Part(card.Object, "Veil", "veil", Theme.Night.WithAlpha(0.6f)).Object;
        card._grayOutObject.SetActive(false);
        card.CardViewSelection = CardViewSelection.Build(card.Object);
        card.CardTooltipsController = card.Object.Add<CardTooltipsController>();
        card.TooltipTrigger = card.Object.Add<CardContentTooltipTrigger>(trigger => trigger.Enabled = false);
    });

    /// <summary>Face up, with its printed value. The same card again is not laid out anew.</summary>
    public void Setup(Card? card) => Setup(card, null);

    public void SetupHidden(Card? card) => Setup(card, _cardReverseViewElement);

    public void SetupSymbolic(Card? card) => Setup(card, _symbolic);

    public void HideCard(bool hidden, bool animated, float animationTime) =>
        _cardReverseViewElement.HideCard(hidden, animated, animationTime);

    /// <summary>Turns the card face up.</summary>
    public void RevealCard(float duration, bool animated)
    {
        SetCardSymbolic(false, animated && !_cardReverseViewElement.IsShown);
        _cardReverseViewElement.SimpleRevealCardAnimation(animated ? duration : 0);
    }

    public void SetCardSymbolic(bool symbolic, bool animating) => _symbolic.ChangeCardState(symbolic, animating);

    public void SetNewNumber(int number, bool changed, bool animated)
    {
        if (changed)
            SetNewBoostedNumber(number, animated);
        else
            SetNewNormalNumber(number, animated);
    }

    public void SetNewBoostedNumber(int number, bool animated) => _banner.SetNewBoostedNumber(number, animated);

    public void SetNewDecreasedNumber(int number) => _banner.PlayLowerCardNumberAnimation(number);

    public void SetNewNormalNumber(int number, bool animated)
    {
        PrintedCombatNumber = number;
        _banner.SetNewNormalNumber(number, animated);
    }

    public void SetPrintedNumber(int number) => PrintedCombatNumber = number;

    public bool IsBannerAnimating() => _banner.IsAnimating;

    public CardTypeBannerView GetCardTypeBannerView() => _banner;

    public CardDescriptionView GetCardDescriptionView() => _description;

    public CheckboxContent CrateCheckboxIfNeeded()
    {
        if (CheckboxContent is null)
        {
            CheckboxContent = CheckboxContent.Build(_face);
            CheckboxContent.OnValueChanged += () => OnCheckboxValueChanged?.Invoke();
        }

        return CheckboxContent;
    }

    /// <summary>The options take the place of the rule text.</summary>
    public void ShowCheckboxContent(bool animated)
    {
        CheckboxContent?.Show(CardViewElement.GetName(CardID), animated);
        FollowCheckboxes();
    }

    public void HideCheckboxContent(bool animated)
    {
        if (IsCheckboxVisible)
            _description.SetDescriptionArrowAsDefault();
        CheckboxContent?.Hide(animated);
        FollowCheckboxes();
    }

    public void EnableTooltip() => SetTooltipEnabled(true);

    public void DisableTooltip() => SetTooltipEnabled(false);

    public void SetSelectedToDiscard(bool value) => Select(value, CardViewState.DURING_DISCARD);

    public void SetSelectedToKeep(bool value) => Select(value, CardViewState.DURING_KEEP);

    public void SetHoovered(bool value)
    {
        IsHovered = value;
        _hover.SetActive(value);
    }

    public void ShowBoostManeuverAnimation() => AdditionalInfo.BoostManeuver.Show();

    public void HideBoostManeuverAnimation() => AdditionalInfo.BoostManeuver.Hide();

    /// <summary>Marks the card that lies on top of a pile.</summary>
    public void ShowTopInfo(bool show)
    {
        if (show && _topInfoContainer is null)
        {
            _topInfoContainer = CardParts.Part(Object, "Top Info", "plate", Theme.Cream).OnCard(118, -22, 120, 38).Object;
            CardParts.Text(_topInfoContainer, "Text", 24, "Capitals", Theme.Ink, Align.MiddleCentre).Shrinking(14).Text =
                Capitals("LKey_Top");
        }

        _topInfoContainer?.SetActive(show);
    }

    /// <summary>Lays a grey veil over the card, and tells below it where the card is.</summary>
    public void GrayOutCard(bool enable, CardLabelType labelType)
    {
        _grayOutObject.SetActive(enable);
        ShowLabel(!enable || labelType == CardLabelType.Invalid ? null : $"LKey_{labelType}");
    }

    /// <param name="key">Of the words under the card; none for no words.</param>
    public void ShowLabel(string? key)
    {
        if (key is not null)
        {
            _textOnLabel ??= CardParts.Text(Object, "Label under Card", 28, "Capitals", align: Align.MiddleCentre).Shrinking(20)
                .OnCard(0, DefaultCardHeight + 6, DefaultCardWidth, 38);
            _textOnLabel.Text = Capitals(key);
        }

        _textOnLabel?.Object.SetActive(key is not null);
    }

    /// <summary>For trying out the look: a card like this one without effects, under the id of some other.</summary>
    public static Card? TestingCards(Card? card) => card is null ? null : new Card([],
        new CardID(card.ID.PlayerID, Random.Shared.Next(6), Random.Shared.Next(15)), card.GetCardType(GameModel.Instance),
        FighterType.Invalid,
        card.PrintedValue, card.PrintedBoostValue, card.Name, card.NumberOfCopies);

    void IPointerClick.OnPointerClick(PointerArgs args) => OnCardClicked?.Invoke(args, this);

    private static string Capitals(string key) => LanguageManager.GetLocalized(key).ToUpperInvariant();

    private void Setup(Card? card, CardCover? cover)
    {
        if (card is null)
            return;
        if (card.ID != CardID)
        {
            CardID = card.ID;
            HideCheckboxContent(false);
            foreach (var element in _cardViewElementObjectsList)
                element.SetupCardView(card);
        }

        SetNewNormalNumber(card.PrintedValue, false);
        _cardReverseViewElement.Show(cover == _cardReverseViewElement, 0);
        _symbolic.Show(cover == _symbolic, 0);
    }

    // A card that fades shows every layer through the one above, so a covered face must not be there at all.
    private void HideCoveredFace()
    {
        if (_cardReverseViewElement.IsOpaque && _symbolic.IsShown)
            _symbolic.Show(false, 0);
        _face.SetActive(!_cardReverseViewElement.IsOpaque && !_symbolic.IsOpaque);
    }

    private void FollowCheckboxes()
    {
        AdditionalInfo.SetConentToHideWhenCheckboxesVisibleActive(!IsCheckboxVisible);
        CardGroup.BlocksPointer = IsTooltipEnabled || IsCheckboxVisible;
    }

    private void SetTooltipEnabled(bool enabled)
    {
        TooltipTrigger.Enabled = enabled;
        FollowCheckboxes();
    }

    private void Select(bool value, CardViewState state)
    {
        IsSelected = value;
        CardViewSelection.SetAvailableState(value ? state : CardViewState.NONE);
    }
}
