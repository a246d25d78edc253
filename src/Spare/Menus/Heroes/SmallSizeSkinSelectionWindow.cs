/*
 * Builds a row of skin slots in a horizontal picker with an arrow on each side, and keeps the
 * picker and the chosen skin in step in both directions. Arrange takes the slots and the chosen
 * index and puts them into the picker; a turn of the picker comes back through OnTurned, which
 * picks the skin at that index. A flag shared by the two keeps the first direction from setting
 * off the second. Build has to run first, since it sets the picker that the other methods use.
 */
namespace Spare;

/// <summary>The skins as a carousel, for small screens. The one in the middle is chosen; the shoulder buttons turn it.</summary>
public sealed class SmallSizeSkinSelectionWindow : SkinSelectionWindow
{
    /// <summary>
    /// The arrows stand 48 beyond the ends of the row, measured from its centre, which is why Build
    /// adds and subtracts ArrowX around 960.
    /// </summary>
    private const float Width = 7 * Pitch, ArrowX = Width / 2 + 48;

    private HorizontalPicker _picker = null!;
    private List<CustomInteractabilityToggle_core> _elements = [];
    /// <summary>
    /// True only while Arrange changes the picker, so that a change of element raised by that work
    /// is not taken for a choice of the player.
    /// </summary>
    private bool _isArranging;

    public static SmallSizeSkinSelectionWindow Build(SceneObject page) =>
        SceneObject.New<SmallSizeSkinSelectionWindow>("Skin Carousel", page, carousel =>
        {
            var o = carousel.Stretch().Object;
            var picker = carousel._picker = Ui.Carousel(o, Pitch - SlotSelectedSize).At(960, 1020, Width, Pitch);
            picker.Object.Get<SelectableComponent>()!.ignoreOnAutomaticTransitions = true;
            picker.OnCurrentElementChanged += carousel.OnTurned;
            carousel.BuildSlots(picker.elementsContainer.Object);
            Ui.CarouselArrow(o, picker, -1).Named("Previous Skin").At(960 - ArrowX, 1020);
            Ui.CarouselArrow(o, picker, 1).Named("Next Skin").At(960 + ArrowX, 1020);
        });

    public void SelectNextSkin() => _picker.SwitchPickerToElement(_picker.CurrentElementID + 1, animated: true);

    public void SelectPrevSkin() => _picker.SwitchPickerToElement(_picker.CurrentElementID - 1, animated: true);

    protected override void Arrange(List<CustomInteractabilityToggle_core> slots, int selected)
    {
        _isArranging = true;
        var isSame = slots.SequenceEqual(_elements);
        if (!isSame)
        {
            // The list itself is kept, not a copy, so the comparison above notices a change only
            // when it comes in another list.
            _elements = slots;
            _picker.ClearElements();
            slots.ForEach(slot => _picker.AddElement(slot.Pin(width: SlotSelectedSize, height: SlotSelectedSize).Rect!));
        }

        // A drag that has just brought a skin to the middle goes on.
        if (!isSame || selected != _picker.CurrentElementID)
            _picker.SwitchPickerToElement(selected, animated: isSame && IsOn);
        _isArranging = false;
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType is not (ActionType.PrevTab or ActionType.NextTab))
            return;
        FxSingleton_core.Instance.PlayFx(SoundType_core.Click);
        if (buttonType == ActionType.NextTab)
            SelectNextSkin();
        else
            SelectPrevSkin();
    }

    /// <summary>
    /// The index counts the picker's elements, so the slots must stand in the same order as
    /// Offered.
    /// </summary>
    private void OnTurned(int index)
    {
        if (!_isArranging)
            Pick(Offered[index]);
    }
}
