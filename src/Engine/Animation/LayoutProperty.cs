namespace Engine;

/// <summary>What a layout animation can aim at. Each value has up to four parts, held in a Vector4.</summary>
internal enum LayoutProperty
{
    Color, GroupAlpha, Rotation, Scale, Position, AnchoredPosition, Centre, Size, Offsets,
}

/// <summary>The single numbers that animations own. Properties that share a number (X and Position) share its owner.</summary>
[Flags]
internal enum Channels
{
    None = 0,
    Red = 1, Green = 2, Blue = 4, Alpha = 8,
    GroupAlpha = 16,
    Rotation = 32,
    ScaleX = 64, ScaleY = 128, ScaleZ = 256,
    X = 512, Y = 1024, Z = 2048,
    Width = 4096, Height = 8192,

    Color = Red | Green | Blue | Alpha,
    Scale = ScaleX | ScaleY | ScaleZ,
    Place = X | Y,
    Size = Width | Height,
    Offsets = Place | Size,
}

internal static class LayoutChannels
{
    /// <summary>The channels behind the four parts of a value.</summary>
    private static (Channels, Channels, Channels, Channels) Parts(LayoutProperty property) => property switch
    {
        LayoutProperty.Color => (Channels.Red, Channels.Green, Channels.Blue, Channels.Alpha),
        LayoutProperty.GroupAlpha => (Channels.GroupAlpha, 0, 0, 0),
        LayoutProperty.Rotation => (Channels.Rotation, 0, 0, 0),
        LayoutProperty.Scale => (Channels.ScaleX, Channels.ScaleY, Channels.ScaleZ, 0),
        LayoutProperty.Size => (Channels.Width, Channels.Height, 0, 0),
        LayoutProperty.Offsets =>
            (Channels.X | Channels.Width, Channels.Y | Channels.Height, Channels.X | Channels.Width, Channels.Y | Channels.Height),
        _ => (Channels.X, Channels.Y, Channels.Z, 0),
    };

    /// <summary>The wanted value where the channels are owned, the present one elsewhere.</summary>
    internal static Vector4 Merge(LayoutProperty property, Vector4 wanted, Vector4 present, Channels owned)
    {
        var (x, y, z, w) = Parts(property);
        return new(
            (x & owned) != 0 ? wanted.X : present.X, (y & owned) != 0 ? wanted.Y : present.Y,
            (z & owned) != 0 ? wanted.Z : present.Z, (w & owned) != 0 ? wanted.W : present.W);
    }
}
