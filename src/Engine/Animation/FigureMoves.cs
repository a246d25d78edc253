namespace Engine;

/// <summary>The movements that figures share.</summary>
public static class FigureMoves
{
    /// <summary>Grows and shrinks a little, as in quiet breath.</summary>
    public static Timeline Breathe(Action<float> size) => new Timeline(3).Track(size, Curve.Smooth((0, 1), (1.5f, 1.02f), (3, 1)));

    /// <summary>Shows one picture after the other.</summary>
    public static Timeline Frames(IReadOnlyList<Sprite> pictures, float secondsEach, Action<Sprite> show)
    {
        var length = pictures.Count * secondsEach;
        return new Timeline(length).Track(
            time => show(pictures[Math.Clamp((int)(time * pictures.Count), 0, pictures.Count - 1)]), new Curve((0, 0), (length, 1)));
    }
}
