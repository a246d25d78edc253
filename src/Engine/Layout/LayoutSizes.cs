namespace Engine;

/// <summary>What something asks of the layout along one axis; -1 = says nothing.</summary>
public readonly record struct LayoutSizes(float Min, float Preferred, float Flexible);

/// <summary>Anything on an object that has a wish about its size: labels, images, groups, layout elements.</summary>
public interface ILayoutSource
{
    /// <param name="axis">The axis to measure.</param>
    /// <param name="otherAxisSize">The present size across it.</param>
    LayoutSizes Measure(Axis axis, float otherAxisSize);

    /// <summary>The highest priority that says something wins; at equal priority the larger value.</summary>
    int LayoutPriority { get; }
}

/// <summary>Margins inside a rectangle; may be negative.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    public float Along(Axis axis) => axis == Axis.X ? Left + Right : Top + Bottom;
}
