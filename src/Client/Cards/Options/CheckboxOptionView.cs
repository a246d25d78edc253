/*
 * Shows one option as a row whose toggle holds the ticked state. Build creates the parts once, and
 * Setup can then fill the same row again for another option. Changes of the toggle restyle the row
 * first and are then passed on to the panel, which may tick or untick it in answer. The visible
 * parts sit in a child object, so that Appear can move and fade them without disturbing the place
 * that the panel's column gives to the row.
 */
namespace Client;

/// <summary>One option of a card: a box to tick, what it does, and the thing or the rage that it needs.</summary>
public sealed class CheckboxOptionView : Component
{
    public const float FallTime = 0.6f;

    /// <summary>
    /// The row's height stays between the first two values, and the text insets depend on the sizes
    /// of box and sign.
    /// </summary>
    private const float LeastHeight = 66, MostHeight = 100, FallOffset = 40, BoxSize = 28, SignSize = 42, TextLeft = 46, TextMargin = 4;

    private Toggle _toggle = null!;
    private Image _background = null!, _frame = null!, _box = null!, _check = null!, _icon = null!, _cost = null!;
    private Label _text = null!;
    private OpacityGroup _group = null!;

    /// <summary>
    /// Raised after the row has been restyled, and it hands over the row itself so that one handler
    /// can serve a whole list.
    /// </summary>
    public event Action<CheckboxOptionView>? CheckboxOptionViewOnIsOnChanged;

    /// <summary>What the option would do.</summary>
    public IReadOnlyList<ExpectedActionData_core> Actions { get; private set; } = [];

    public bool IsChecked => _toggle.IsOn;

    internal SelectableComponent Selectable => _toggle.Focus();

    public static CheckboxOptionView Build(SceneObject panel) => SceneObject.New<CheckboxOptionView>("Option", panel, row =>
    {
        row._group = SceneObject.New<OpacityGroup>("Content", row.Object, group => group.Rect!.Stretch());
        var content = row._group.Object;
        row._frame = CardParts.Part(content, "Frame", "plate");
        row._frame.CatchesPointer = true;
        // Inset by 2 on each side, so that the frame beneath shows as a thin border.
        row._background = CardParts.Part(content, "Ground", "plate").Stretch(2);
        row._box = CardParts.Part(content, "Box", "plate").Place(new Vector2(0, 0.5f), new Vector2(24, 0), new Vector2(BoxSize));
        row._check = Ui.Icon(row._box.Object, "check-mark", BoxSize - 6);
        row._text = CardParts.Text(content, "Text", 21, "Text").Shrinking(12);
        row._icon = Ui.Picture(content, "Sign", "", Color.White).Place(new Vector2(1, 0.5f), new Vector2(-28, 0), new Vector2(SignSize));
        row._icon.KeepAspect = true;
        row._cost = Ui.Picture(row._icon.Object, "Cost", "", Color.White);
        row._cost.KeepAspect = true;
        // The toggle's own transition is off because Restyle sets the colors for hovering and
        // ticking.
        row._toggle = row.Object.Add<TickBox>(toggle => toggle.Transition = Transition.None);
        row.Object.Add<PlaySoundOnClick>();
        row.Object.Add<SelectableComponentUI>(focus => focus.selectableComponentGraphics = row.Object.Add<FocusCorners>());
        // StateShown covers hovering and pressing, Changed covers ticking. Restyle depends on
        // both, so it is called from both.
        row._toggle.StateShown += _ => row.Restyle();
        row._toggle.Changed += _ =>
        {
            row.Restyle();
            row.CheckboxOptionViewOnIsOnChanged?.Invoke(row);
        };
    });

    public void Setup(PlayerCharacterType hero, IReadOnlyList<ExpectedActionData_core> actions, bool interactable)
    {
        Actions = actions;
        var (words, item) = CardOptionTexts.Describe(hero, actions);
        // Falls back to 1 when the option names no rage to spend. The number matters for Beowulf
        // alone.
        var rage = actions.OfType<SpendRageEAD>().FirstOrDefault()?.HowMany ?? 1;
        var costsRage = hero == PlayerCharacterType.BeowulfPlayer;
        _text.Text = words;
        _icon.Sprite = costsRage
            ? SpritesManager.GetBeowulfSpecialAbilitySprite(rage)
            : SpritesManager.GetLittleRedSpecialStatusIconSprite(item);
        // Hidden when there is no sprite for the item, and the text then gets the free space.
        _icon.Object.SetActive(_icon.Sprite is not null);
        _cost.Sprite = costsRage ? SpritesManager.GetBeowulfSpecialAbilityDigitDigit(rage) : null;
        _cost.Object.SetActive(costsRage);
        // Leaves 42 + 12 = 54 for the sign, or 8 without one. The same number goes into the
        // measuring below, or the height would belong to another line width.
        var textRight = _icon.Sprite is null ? 8 : SignSize + 12;
        _text.Rect!.Stretch(TextLeft, TextMargin, textRight, TextMargin);
        var textHeight = _text.MeasureHeight(words, CheckboxContent.RowWidth - TextLeft - textRight);
        // A text 50 high needs 58 and gets the least height of 66, one of 80 gets 88. One of 120
        // would need 128 but is held at 100, where the label has to shrink its letters.
        Object.Size(height: Math.Clamp(textHeight + 2 * TextMargin, LeastHeight, MostHeight));
        _toggle.Interactable = interactable;
        // A reused row may still be transparent or in mid-fall from an earlier sequence.
        SetGroupAlpha(1);
        Restyle();
    }

    public void SetIsOn(bool on) => _toggle.IsOn = on;

    /// <summary>
    /// Running tweens are stopped first, or they would overwrite the alpha and position set here.
    /// </summary>
    public void SetGroupAlpha(float alpha)
    {
        Tweens.KillAll(_group.Object);
        _group.Alpha = alpha;
        _group.Rect!.AnchoredPosition = default;
    }

    /// <summary>Fades in while it falls into its place.</summary>
    public void Appear(bool animated)
    {
        Object.SetActive(true);
        SetGroupAlpha(animated ? 0 : 1);
        if (!animated)
            return;
        // Starts 40 above its place and ends at zero, the rest position that SetGroupAlpha also
        // restores.
        _group.Rect!.AnchoredPosition = new Vector2(0, FallOffset);
        Tweens.Fade(_group, 1, FallTime * CardContainer.Pace);
        Tweens.Anchored(_group.Rect, default, FallTime * CardContainer.Pace).Ease(Ease.OutCubic);
    }

    private void Restyle()
    {
        var isHovered = _toggle.State is SelectionState.Highlighted or SelectionState.Pressed;
        _background.Color = IsChecked ? Theme.Cream : Theme.Night;
        _frame.Color = isHovered ? Theme.Chosen : Theme.Cream;
        _text.Color = IsChecked ? Color.Black : Color.White;
        _box.Color = IsChecked ? Theme.Night : Theme.Cream.WithAlpha(0.25f);
        // The sign turns dark on the cream ground of a ticked row, except when a rage cost is
        // shown with it, which keeps it white.
        _icon.Color = IsChecked && !_cost.Object.ActiveSelf ? Theme.Ink : Color.White;
        _check.Object.SetActive(IsChecked);
    }

    /// <summary>Two quick clicks tick it once.</summary>
    private sealed class TickBox : Toggle
    {
        public override void OnPointerClick(PointerArgs e)
        {
            // A second press would flip the toggle back, so repeats are swallowed. Pointer and
            // submit arrive by separate methods, and each needs the check.
            if (!PressJudge.Repeats(this))
                base.OnPointerClick(e);
        }

        public override void OnSubmit(SelectArgs e)
        {
            if (!PressJudge.Repeats(this))
                base.OnSubmit(e);
        }
    }
}
