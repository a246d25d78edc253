/*
 * Keeps a pool of option rows for one card and enforces how many of them may be ticked. Setup
 * fills the rows and must come before anything that selects or lists them, because it sets the
 * number of rows in use. Each row reports its changes to FollowRules, which keeps the selection
 * within the maximum and then raises OnValueChanged. Show and Hide fade the whole panel and leave
 * the selection alone.
 */
using Options =
    System.Collections.Generic.IReadOnlyList<System.Collections.Generic.IReadOnlyList<Orvane.Logic.ObjectCore.ExpectedActionData_core>>;

namespace Client;

/// <summary>The options of a card as rows to tick, laid over its rule text. They also show what another player has chosen.</summary>
public sealed class CheckboxContent : Component
{
    /// <summary>
    /// The rows measure their text against this width before any layout has run, so it has to agree
    /// with the column's padding.
    /// </summary>
    internal const float RowWidth = CardParts.InnerWidth - 2 * Margin;

    private const float FadeTime = 0.4f, SequencePause = 0.2f, LeastHeight = 196, Margin = 8;

    /// <summary>
    /// The first list is a pool that grows but never shrinks, and its first _count rows are in use.
    /// The second holds the ticked rows in the order of ticking, so that the earliest can give way.
    /// </summary>
    private readonly List<CheckboxOptionView> _allCheckboxes = [], _currentSelected = [];
    private OpacityGroup _group = null!;
    private Label _title = null!;
    private SelectionRulesType _selectionRulesType;
    private int _count;

    /// <summary>
    /// ForbidUnchecking ticks a row again when the player unticks it, though another choice can
    /// still replace it. ShowOnly makes the rows deaf to input.
    /// </summary>
    public enum SelectionRulesType { Invalid, AllowUnchecking, ForbidUnchecking, ShowOnly }

    public event Action? OnValueChanged;

    public int MinActionsToChoose { get; private set; }
    public int MaxActionsToChoose { get; private set; }
    public bool IsVisible { get; private set; }

    /// <summary>The rows of the present options.</summary>
    public IReadOnlyList<CheckboxOptionView> Rows => _allCheckboxes[.._count];

    /// <summary>
    /// Anchor and pivot sit at the bottom edge, so the panel grows upward over the rule text as
    /// rows are added. It starts transparent and inactive until Show.
    /// </summary>
    public static CheckboxContent Build(SceneObject card) => SceneObject.New<CheckboxContent>("Options", card, panel =>
    {
        panel.Rect!.AnchorMin = Vector2.Zero;
        panel.Rect.AnchorMax = Vector2.UnitX;
        panel.Rect.Pivot = new Vector2(0.5f, 0);
        panel.Rect.AnchoredPosition = new Vector2(0, CardParts.Edge);
        panel.Rect.SizeDelta = new Vector2(-2 * CardParts.Edge, 0);
        panel._group = panel.Object.Add<OpacityGroup>(group => group.Alpha = 0);
        panel.Object.Add<FocusArea>();
        panel.Object.Add<LayoutElement>(element => element.MinHeight = LeastHeight);
        panel.Object.Add<SizeFitter>(fit => fit.Height = Fit.Preferred);
        panel.Object.Add<LinearGroup>(column =>
        {
            column.Axis = Axis.Y;
            column.Spacing = 6;
            column.Padding = new Padding(Margin);
            column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        });
        Ui.Picture(panel.Object, "Ground", "", Theme.Night);
        panel._title = CardParts.Text(panel.Object, "Name", 26, "Title").Shrinking(14);
        panel._title.Object.Size(height: 34);
        panel.Object.SetActive(false);
    });

    /// <param name="forceMin">-1 for the action's own.</param>
    /// <param name="forceMax">-1 for the action's own.</param>
    /// <param name="onlyAvailable">Makes no difference: answers count the options that are open, so no others get a row.</param>
    public void Setup(PlayerCharacterType hero, SelectOptionsFromListEAD? ead, int forceMin, int forceMax, SelectionRulesType rules,
        bool onlyAvailable = true)
    {
        // Without a running game or an action the earlier rows and limits stay as they are.
        if (GameModel.Instance is not { } game || ead is null)
            return;
        Setup(hero, ead.GetActionsToChooseFrom(game), forceMin == -1 ? ead.MinToActionsToChoose : forceMin,
            forceMax == -1 ? ead.MaxActionsToChoose : forceMax, rules);
    }

    public void Setup(PlayerCharacterType hero, Options? groups, int min, int max,
        SelectionRulesType rules = SelectionRulesType.AllowUnchecking)
    {
        if (groups is null)
            return;
        _selectionRulesType = rules;
        // The selection is emptied before the rows are unticked. In the other order
        // ForbidUnchecking would find them still listed and tick them again.
        _currentSelected.Clear();
        // Spare rows are unticked too, because GetSelectedElements searches the whole pool.
        _allCheckboxes.ForEach(row => row.SetIsOn(false));
        MinActionsToChoose = min;
        MaxActionsToChoose = max;
        _count = groups.Count;
        // A row gets its handler once, when it is created, so reuse can't subscribe it twice.
        // Going from three options to two hides the third row, and going on to four adds just one.
        while (_allCheckboxes.Count < _count)
        {
            _allCheckboxes.Add(CheckboxOptionView.Build(Object));
            _allCheckboxes[^1].CheckboxOptionViewOnIsOnChanged += FollowRules;
        }

        for (var i = 0; i < _allCheckboxes.Count; i++)
        {
            _allCheckboxes[i].Object.SetActive(i < _count);
            if (i < _count)
                _allCheckboxes[i].Setup(hero, groups[i], rules != SelectionRulesType.ShowOnly);
        }
    }

    internal void Show(string cardName, bool animated)
    {
        _title.Text = cardName;
        Fade(true, animated);
    }

    public void Hide(bool animated) => Fade(false, animated);

    /// <summary>Positions among the options that are open, in the order of the rows.</summary>
    public List<int> GetSelectedIndices() => [.. Enumerable.Range(0, _count).Where(i => _allCheckboxes[i].IsChecked)];

    public List<CheckboxOptionView> GetSelectedElements() => _allCheckboxes.FindAll(row => row.IsChecked);

    public int GetSelectedCount() => _currentSelected.Count;

    /// <summary>
    /// Both limits are inclusive, so with a minimum of 0 an empty selection is enough.
    /// </summary>
    public bool IsRequiredAmountOfCheckboxesSelected() =>
        _currentSelected.Count >= MinActionsToChoose && _currentSelected.Count <= MaxActionsToChoose;

    public void SetFirstSelected() => SetSelectedList([0]);

    /// <summary>
    /// Adds to the present ticks instead of replacing them, and the maximum still applies: with a
    /// maximum of 1, the list 0, 2 ends with row 2 alone.
    /// </summary>
    public void SetSelectedList(IReadOnlyList<int> indices)
    {
        foreach (var row in RowsAt(indices))
            row.SetIsOn(true);
    }

    public void RefreshGamepadSelectable()
    {
        var rows = Rows.Select(row => row.Selectable).ToList();
        for (var i = 0; i < rows.Count; i++)
        {
            // ElementAtOrDefault gives null before the first and after the last row, so the focus
            // doesn't wrap around.
            rows[i].selectableUp = rows.ElementAtOrDefault(i - 1);
            rows[i].selectableDown = rows.ElementAtOrDefault(i + 1);
        }

        rows.FirstOrDefault()?.Enter(NavigationDirection.DOWN);
    }

    /// <summary>Shows only these rows, one after the other.</summary>
    public Routine ShowOptionsAsSequence(IReadOnlyList<int> options, bool animated, Action? done)
    {
        var chosen = RowsAt(options);
        foreach (var row in Rows)
        {
            // The rows are made transparent first, so that a chosen one can't be seen before its
            // turn.
            row.SetGroupAlpha(0);
            row.Object.SetActive(chosen.Contains(row));
        }

        foreach (var row in chosen)
        {
            row.Appear(animated);
            // Waits for the fall and a short pause, 0.6 + 0.2 = 0.8 seconds at a pace of 1, also
            // after the last row. Without animation nothing is awaited.
            if (animated)
                yield return Wait.Seconds((CheckboxOptionView.FallTime + SequencePause) * CardContainer.Pace);
        }

        done?.Invoke();
    }

    private void Fade(bool visible, bool animated)
    {
        IsVisible = visible;
        // The panel must be active to fade in, and when fading out it stays active until the fade
        // completes.
        Object.SetActive(visible || Object.ActiveSelf);
        // Stops an older fade, whose completion could otherwise switch off a panel that has just
        // been shown again.
        Tweens.KillAll(_group);
        var fade = Tweens.Fade(_group, visible ? 1 : 0, FadeTime).OnComplete(() => Object.SetActive(visible));
        if (!animated || !Object.ActiveInHierarchy)
            fade.Complete();
    }

    /// <summary>
    /// Keeps the order and the repeats of the given positions and drops those out of range: with
    /// three rows, 2, 5, 0 gives rows 2 and 0.
    /// </summary>
    private List<CheckboxOptionView> RowsAt(IReadOnlyList<int> indices) =>
        [.. indices.Where(index => index >= 0 && index < _count).Select(index => _allCheckboxes[index])];

    private void FollowRules(CheckboxOptionView row)
    {
        if (row.IsChecked && !_currentSelected.Contains(row))
        {
            // The floor of 1 keeps a maximum of 0 from reading the first entry of an empty
            // selection.
            if (_currentSelected.Count >= Math.Max(1, MaxActionsToChoose))
            {
                var earliest = _currentSelected[0];
                // Taken out before it is unticked, so that its own change event finds it unlisted
                // and ForbidUnchecking doesn't restore it.
                _currentSelected.RemoveAt(0);
                earliest.SetIsOn(false);
            }

            _currentSelected.Add(row);
        }
        else if (!row.IsChecked && _currentSelected.Contains(row))
        {
            if (_selectionRulesType == SelectionRulesType.ForbidUnchecking)
                row.SetIsOn(true);
            else
                _currentSelected.Remove(row);
        }

        OnValueChanged?.Invoke();
    }
}
