namespace Client;

/// <summary>One card on the screen, wherever it is shown. It is a list of parts, each of which draws one aspect of the card.</summary>
public sealed class CardView : Component, IPointerClick
{
    public const float DefaultCardWidth = 355, DefaultCardHeight = 513;

    public enum CardLabelType { Invalid, Hand, Discard }

    private CardViewParts _parts = null!;

    public event Action<PointerArgs, CardView>? OnCardClicked;

    public static Vector2 DefaultCardSize => new(DefaultCardWidth, DefaultCardHeight);

    /// <summary>The card that is shown; no card at first.</summary>
    public CardID CardID { get; private set; } = new(-1, -1, -1);
    public bool IsSelected { get; private set; }
    public bool IsHovered { get; private set; }

    /// <summary>Only the reduced face is seen.</summary>
    public bool IsSymbolic { get; private set; }

    /// <summary>What the card counts without its present fight.</summary>
    public int PrintedCombatNumber { get; private set; }

    public CardViewSelection CardViewSelection => _parts.Selection;
    public CardReferencePointsDispenser CardReferencePointsDispenser => _parts.Points;
    public CardTooltipsController CardTooltipsController => _parts.Tooltips;
    public OpacityGroup CardGroup => _parts.Group;

    /// <summary>None until <see cref="CrateCheckboxIfNeeded"/>.</summary>
    public CheckboxContent? CheckboxContent { get; private set; }
    public bool IsCheckboxVisible => CheckboxContent?.IsVisible == true;
    public bool IsTooltipEnabled { get; private set; }

    public event Action? OnCheckboxValueChanged;

    public static CardView Build(SceneObject? parent, string name = "Card") => CardTemplate.Build(parent, name);

    public CheckboxContent CrateCheckboxIfNeeded()
    {
        if (CheckboxContent is null)
        {
            CheckboxContent = CheckboxContent.Build(Object);
            CheckboxContent.OnValueChanged += () => OnCheckboxValueChanged?.Invoke();
        }

        return CheckboxContent;
    }

    public void ShowCheckboxContent(bool animated) => CheckboxContent?.Show("");

    public void HideCheckboxContent(bool animated) => CheckboxContent?.Hide(animated);

    public void EnableTooltip() => CardGroup.BlocksPointer = IsTooltipEnabled = true;

    public void DisableTooltip() => CardGroup.BlocksPointer = IsTooltipEnabled = false;

    internal void Build(CardViewParts builtParts) => _parts = builtParts;

    public void Setup(Card? card)
    {
        IsSymbolic = false;
        if (card is null)
            return;
        _parts.Reverse.HideCard(false, false, 0);
        if (card.ID == CardID)
        {
            SetNewNormalNumber(card.PrintedValue, false);
            return;
        }

        CardID = card.ID;
        PrintedCombatNumber = card.PrintedValue;
        foreach (var element in _parts.Elements)
            element.SetupCardView(card);
    }

    public void SetupHidden(Card? card)
    {
        Setup(card);
        if (card is not null)
            HideCard(true, false, 0);
    }

    public void SetupSymbolic(Card? card)
    {
        Setup(card);
        if (card is not null)
            SetCardSymbolic(true, false);
    }

    public void HideCard(bool hidden, bool animated, float animationTime) => _parts.Reverse.HideCard(hidden, animated, animationTime);

    /// <summary>Turns the card face up.</summary>
    public void RevealCard(float duration, bool animated)
    {
        var covered = _parts.Reverse.Object.ActiveInHierarchy;
        if (animated && covered)
            _parts.Reverse.SimpleRevealCardAnimation(duration);
        else if (!animated)
            HideCard(false, false, duration);
        SetCardSymbolic(false, animated && !covered);
    }

    public void SetCardSymbolic(bool symbolic, bool animating) =>
        _parts.Symbolic.ChangeCardState(symbolic, animating, () => IsSymbolic = symbolic);

    public void SetNewNumber(int number, bool changed, bool animated)
    {
        if (changed)
            SetNewBoostedNumber(number, animated);
        else
            SetNewNormalNumber(number, animated);
    }

    public void SetNewBoostedNumber(int number, bool animated) => _parts.Banner.SetNewBoostedNumber(number, animated);

    public void SetNewDecreasedNumber(int number) => _parts.Banner.PlayLowerCardNumberAnimation(number);

    public void SetNewNormalNumber(int number, bool animated)
    {
        PrintedCombatNumber = number;
        _parts.Banner.SetNewNormalNumber(number, animated);
    }

    public void SetPrintedNumber(int number) => PrintedCombatNumber = number;

    public bool IsBannerAnimating() => _parts.Banner.IsAnimating;

    public CardTypeBannerView GetCardTypeBannerView() => _parts.Banner;

    public CardDescriptionView GetCardDescriptionView() => _parts.Description;

    public void SetSelectedToDiscard(bool value) => Select(value, CardViewSelection.CardViewState.DURING_DISCARD);

    public void SetSelectedToKeep(bool value) => Select(value, CardViewSelection.CardViewState.DURING_KEEP);

    public void SetHoovered(bool value)
    {
        IsHovered = value;
        _parts.Hover.SetActive(value);
    }

    public void ShowBoostManeuverAnimation() => _parts.BoostManeuver.Show();

    public void HideBoostManeuverAnimation() => _parts.BoostManeuver.Hide();

    /// <summary>Marks the card that lies on top of a pile.</summary>
    public void ShowTopInfo(bool show) => _parts.TopInfo.SetActive(show);

    /// <summary>Lays a grey veil over the card, and tells below it where the card is.</summary>
    public void GrayOutCard(bool enable, CardLabelType labelType)
    {
        _parts.Veil.SetActive(enable);
        if (labelType == CardLabelType.Invalid)
            return;
        _parts.LabelUnderCard.Object.SetActive(enable);
        _parts.LabelUnderCard.Text =
            LanguageManager.GetLocalized(labelType == CardLabelType.Discard ? "LKey_Discard" : "LKey_Hand").ToUpperInvariant();
    }

    void IPointerClick.OnPointerClick(PointerArgs args) => OnCardClicked?.Invoke(args, this);

    private void Select(bool value, CardViewSelection.CardViewState state)
    {
        IsSelected = value;
        _parts.Selection.SetAvailableState(value ? state : CardViewSelection.CardViewState.NONE);
    }
}

/// <summary>What a card view is made of; the elements are set up in their order.</summary>
internal sealed record CardViewParts(
    IReadOnlyList<CardViewElement> Elements, CardTypeBannerView Banner, CardDescriptionView Description, CardReverseView Reverse,
    SymbolicCardView Symbolic,
    CardViewSelection Selection, CardReferencePointsDispenser Points, CardTooltipsController Tooltips,
    BoostManeuverCardAnimation BoostManeuver, OpacityGroup Group,
    SceneObject Hover, SceneObject Veil, SceneObject TopInfo, Label LabelUnderCard);
