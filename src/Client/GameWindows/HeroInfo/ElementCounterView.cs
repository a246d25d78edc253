/*
 * Writes a count into the label on its own object, as "7" or, with a total, "7/30"; Build adds the
 * component to that label, where Label finds it.
 */
namespace Client;

/// <summary>A small count, alone or out of a total.</summary>
public sealed class ElementCounterView : Component
{
    public Label Label => Object.Get<Label>()!;

    public static ElementCounterView Build(SceneObject row) =>
        Ui.Text(row, "", TextStyle.Digits with { Size = 21, MinSize = 0 }).Named("Count").Object.Add<ElementCounterView>();

    public void Setup(int elementsCount) => Label.Text = $"{elementsCount}";

    public void Setup(int elementsCount, int outOf) => Label.Text = $"{elementsCount}/{outOf}";
}
