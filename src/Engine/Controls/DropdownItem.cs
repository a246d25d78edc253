namespace Engine;

/// <summary>One line of an open drop-down list. It stands on the model line, whose copies show the options.</summary>
public class DropdownItem : Component
{
    [Configured] public Toggle? Toggle { get; set; }
    [Configured] public Label? Label { get; set; }
    [Configured] public Image? Image { get; set; }
}

/// <summary>One choice of a drop-down.</summary>
public readonly record struct DropdownOption(string Text, Sprite? Sprite = null);
