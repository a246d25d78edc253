/*
 * Assembles a band, two tails and a label, and colors the three painted parts as one. Build must
 * fill the list of parts before Color is used.
 */
namespace Core;

/// <summary>A painted band with two tails and a text.</summary>
public sealed class Ribbon : Component
{
    private readonly List<Image> _cloth = [];

    public Label Label { get; private set; } = null!;

    public Color Color
    {
        // Reads the first part, the left tail, to speak for all; the setter keeps them equal.
        get => _cloth[0].Color;
        set => _cloth.ForEach(part => part.Color = value);
    }

    /// <summary>The band gets longer where its text would come nearer to its ends.</summary>
    public void LeaveRoom(float room)
    {
        // Replaces the side padding that Build set to half the height; top and bottom stay.
        var group = Object.Get<LinearGroup>()!;
        group.Padding = group.Padding with { Left = room, Right = room };
    }

    internal static Ribbon Build(SceneObject parent, string text, TextStyle style, float minWidth, float height) =>
        SceneObject.New<Ribbon>("Ribbon", parent, ribbon =>
        {
            var o = ribbon.Object;
            // A height of 100 gives tails of 117, set 74.88 beyond the sides and 10 down.
            var tail = height * 1.17f;
            Ui.Arrange(o, Axis.X, padding: new Padding(height / 2, height / 2, 0, 0));
            o.Size(height: height).MinWidth(minWidth);
            var left = Ui.Picture(o, "Left Tail", "ribbon-tail", Theme.Rust).Pin(left: -tail * 0.64f, top: height * 0.1f).Size(tail, tail);
            // Both tails share one picture, so the left one is mirrored.
            left.Mirror = Mirror.X;
            var right =
                Ui.Picture(o, "Right Tail", "ribbon-tail", Theme.Rust).Pin(right: -tail * 0.64f, top: height * 0.1f).Size(tail, tail);
            ribbon._cloth.AddRange(left, right, Ui.Picture(o, "Band", "ribbon", Theme.Rust).Stretch(-Theme.ShadowMargin));
            ribbon.Label = Ui.Text(o, text, style);
        });
}
