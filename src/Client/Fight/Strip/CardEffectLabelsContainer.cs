/*
 * Keeps a row of effect labels for one phase and reuses them from fight to fight. Setup adds
 * labels when there are too few and turns surplus ones into hidden spares; it does not show the
 * others, which is left to ShowAll or ShowSingleLabel. State changes go through Labels, which
 * skips spares and destroyed labels.
 */
namespace Client;

/// <summary>The letters of all effects that happen in one phase of the fight, side by side.</summary>
public sealed class CardEffectLabelsContainer : Component
{
    private const float Step = CardEffectLabel.Width + 2;

    private readonly List<CardEffectLabel> _labels = [];

    public event Action? OnLowerGlowShowed;

    /// <summary>The labels that stand for an effect; the others are spare.</summary>
    public IEnumerable<CardEffectLabel> Labels => _labels.Where(label => Objects.Exists(label) && label.Order != CardEffectLabel.NoOrder);

    public void Setup(IReadOnlyList<int> orders, CardEffectLabelsController? controller)
    {
        // The controller can destroy labels in ClearLabelsAndElements; they must go first, or the
        // count below would include them.
        _labels.RemoveAll(label => !Objects.Exists(label));
        while (_labels.Count < orders.Count)
            CreateNewEffectLabel(controller);
        for (var i = 0; i < _labels.Count; i++)
        {
            _labels[i].Setup(i < orders.Count ? orders[i] : CardEffectLabel.NoOrder);
            // Centers the row on x 0: with a step of 36, three orders give -36, 0 and 36, and two
            // give -18 and 18.
            var x = (i - (orders.Count - 1) / 2f) * Step;
            _labels[i].Pin(top: 0, x: x, width: CardEffectLabel.Width, height: CardEffectLabel.Height);
            if (i >= orders.Count)
                _labels[i].Hide(false);
        }
    }

    public void ShowAll(bool animating) => _labels.ForEach(label => label.Show(animating));

    public void HideAll(bool animating) => _labels.ForEach(label => label.Hide(animating));

    public void ShowSingleLabel(int order)
    {
        foreach (var label in Labels.Where(label => label.Order == order))
        {
            label.Show(true);
            label.PlayGlowAnimation();
        }
    }

    /// <summary>All other labels get their usual look.</summary>
    public void SetState(int order, CardDescriptionGraphicsState state)
    {
        foreach (var label in Labels)
            label.SetState(label.Order == order ? state : CardDescriptionGraphicsState.Default, true);
    }

    public void SetStateToAll(CardDescriptionGraphicsState state, bool animating)
    {
        foreach (var label in Labels)
            label.SetState(state, animating);
    }

    public void SetStateToDefaultIfIsInvalid(bool animating)
    {
        // Hide leaves labels Invalid, so this readies hidden ones without touching those that are
        // active or hovered.
        foreach (var label in Labels.Where(label => label.CurrentState == CardDescriptionGraphicsState.Invalid))
            label.SetState(CardDescriptionGraphicsState.Default, animating);
    }

    public bool IsAnyInAGivenState(CardDescriptionGraphicsState state) => Labels.Any(label => label.CurrentState == state);

    private void CreateNewEffectLabel(CardEffectLabelsController? controller)
    {
        var label = CardEffectLabel.Build(Object);
        // A new label starts hidden, so it does not flash up before it is shown.
        label.Hide(false);
        label.OnLowerGlowShowed += () => OnLowerGlowShowed?.Invoke();
        _labels.Add(label);
        // Without a controller the label still works, but hovering over it changes nothing.
        controller?.RegisterCardEffectLabel(label);
    }
}
