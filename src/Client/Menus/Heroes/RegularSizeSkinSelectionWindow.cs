namespace Client;

/// <summary>The skins in a row. The chosen one is a little larger.</summary>
public sealed class RegularSizeSkinSelectionWindow : SkinSelectionWindow
{
    public static RegularSizeSkinSelectionWindow Build(SceneObject page) =>
        SceneObject.New<RegularSizeSkinSelectionWindow>("Skins", page, row => row.BuildSlots(row.At(960, 1020, 0, 0).Object));

    protected override void Arrange(List<CustomInteractabilityToggle_core> slots, int selected)
    {
        foreach (var (index, slot) in slots.Index())
        {
            var size = index == selected ? SlotSelectedSize : SlotDefaultSize;
            slot.Pin(width: size, height: size, x: (index - (slots.Count - 1) / 2f) * Pitch);
        }
    }
}
