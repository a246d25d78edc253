namespace Core;

/// <summary>Keeps a row that is as wide as its content from growing beyond a width; its texts then shrink or wrap.</summary>
[Cloneable]
public sealed class WidthLimit : Component, ILayoutSource
{
    [Configured] public float Most { get; set; } = float.PositiveInfinity;

    int ILayoutSource.LayoutPriority => 2;

    LayoutSizes ILayoutSource.Measure(Axis axis, float otherAxisSize) =>
        new(-1, axis == Axis.X && Object.Get<LayoutGroup>()?.Measure(axis, otherAxisSize).Preferred > Most ? Most : -1, -1);
}
