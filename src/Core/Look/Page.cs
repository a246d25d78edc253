namespace Core;

/// <summary>Keeps a page of 1920 x 1080 units whole and centred in its parent.</summary>
public sealed class Page : Component
{
    public static readonly Vector2 Size = new(1920, 1080);

    protected override void BecameActive() => FitIn();

    protected override void AfterUpdates() => FitIn();

    private void FitIn()
    {
        var room = (Object.Parent?.Rect?.Size ?? Size) / Size;
        Place.LocalScale = new Vector3(Math.Min(room.X, room.Y));
    }
}
