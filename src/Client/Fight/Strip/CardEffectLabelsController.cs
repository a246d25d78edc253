using State = Client.CardDescriptionGraphicsState;

namespace Client;

/// <summary>Links each letter in the fight's strip with the effect on a card that it stands for, so that both look alike.</summary>
public sealed class CardEffectLabelsController : Component
{
    private readonly List<CardEffectLabel> _cardEffectLabels = [];
    private readonly List<CardDescriptionElement> _cardDescriptionElements = [];

    public bool IsHoverAvailable { get; private set; }

    public void SetHoverAvailable(bool available) => IsHoverAvailable = available;

    public void RegisterCardEffectLabel(CardEffectLabel label)
    {
        if (_cardEffectLabels.Contains(label))
            return;
        _cardEffectLabels.Add(label);
        label.OnPointerEntered += entered => Hover(entered.Order);
        label.OnPointerExited += _ => Hover(CardEffectLabel.NoOrder);
    }

    public void RegisterCardDescription(CardDescriptionElement element)
    {
        // A card makes its effects anew when it turns to or from one of Little Red's.
        _cardDescriptionElements.RemoveAll(known => !Objects.Exists(known));
        if (_cardDescriptionElements.Contains(element))
            return;
        _cardDescriptionElements.Add(element);
        // Elsewhere a card's text lets the pointer through.
        Ui.Picture(element.Object, "Pointer Area", "", Color.Clear).CatchesPointer = true;
        element.OnPointerEntered += HoverIn;
        element.OnPointerExited += HoverOut;
    }

    public void SetStateToAll(State state)
    {
        SetStateToAllUpperTooltipLabels(state);
        SetStateToAllDescriptionsOnCards(state);
    }

    public void SetStateToAllUpperTooltipLabels(State state) => _cardEffectLabels.ForEach(label => label.SetState(state, true));

    public void SetStateToAllDescriptionsOnCards(State state) => _cardDescriptionElements.ForEach(element => SetState(element, state));

    public void SetStateToOneUpperTooltipLabelAndDefaultOthers(int order, State state)
    {
        foreach (var label in _cardEffectLabels.Where(label => label.Order != CardEffectLabel.NoOrder))
            label.SetState(label.Order == order ? state : State.Default, true);
    }

    public void SetStateToOneCardDescriptionAndDefaultOthers(int order, State state)
    {
        foreach (var element in _cardDescriptionElements.Where(element => element.Order != CardEffectLabel.NoOrder))
            SetState(element, element.Order == order ? state : State.Default);
    }

    public void SetStateToOneAndDefaultOthers(int order, State state)
    {
        SetStateToOneUpperTooltipLabelAndDefaultOthers(order, state);
        SetStateToOneCardDescriptionAndDefaultOthers(order, state);
    }

    /// <summary>Gives one state to an effect, another to those before it in the list, and a third to those after it.</summary>
    public void SetStateToOrderedElements(int order, State stateForOrder, State stateForPrev, State stateForNext,
        IReadOnlyList<CardDescriptionElement>? ordered)
    {
        var isPast = false;
        foreach (var element in ordered ?? [])
        {
            isPast |= element.Order == order;
            SetState(element, element.Order == order ? stateForOrder : isPast ? stateForNext : stateForPrev);
        }
    }

    /// <summary>The effect happens now; those before it are over.</summary>
    public void SetActiveEffect(CardDescriptionElement effect, IReadOnlyList<CardDescriptionElement> ordered)
    {
        SetStateToOrderedElements(effect.Order, State.Active, State.Disabled, State.Default, ordered);
        SetStateToOneUpperTooltipLabelAndDefaultOthers(effect.Order, State.Active);
    }

    /// <summary>Takes the letter of a cancelled effect from the strip and from its card.</summary>
    public void DiableLabelsAndDescriptionArrowsWithOrder(int order)
    {
        if (order == CardEffectLabel.NoOrder)
            return;
        _cardEffectLabels.Find(label => label.Order == order)?.SetCancelled(true);
        _cardDescriptionElements.Find(element => element.Order == order)?.SetCancelled(true);
    }

    public void ResetCancelledState()
    {
        _cardEffectLabels.ForEach(label => label.SetCancelled(false));
        _cardDescriptionElements.ForEach(element => element.SetCancelled(false));
    }

    /// <summary>Destroys the labels, and forgets the effects on the cards.</summary>
    public void ClearLabelsAndElements()
    {
        _cardEffectLabels.ForEach(label => Objects.Destroy(label.Object));
        _cardEffectLabels.Clear();
        foreach (var element in _cardDescriptionElements.Where(element => Objects.Exists(element)))
        {
            element.SetCancelled(false);
            element.CardDescriptionArrow.Deactivate();
            element.OnPointerEntered -= HoverIn;
            element.OnPointerExited -= HoverOut;
        }

        _cardDescriptionElements.Clear();
    }

    private static void SetState(CardDescriptionElement element, State state)
    {
        if (element.IsVissible())
            element.SetState(state, true);
    }

    private void HoverIn(CardDescriptionElement element) => Hover(element.Order);

    private void HoverOut(CardDescriptionElement element) => Hover(CardEffectLabel.NoOrder);

    private void Hover(int order)
    {
        if (IsHoverAvailable)
            SetStateToOneAndDefaultOthers(order, State.Hover);
    }
}
