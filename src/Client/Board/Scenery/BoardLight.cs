namespace Client;

/// <summary>The light over the table: a warm pool in the middle, dusk at the edges of the screen where controls lie.</summary>
internal sealed class BoardLight : Component
{
    private const float Warmth = 1.18f;

    protected override void BecameActive()
    {
        World.Light.Ambient = new Light().Ambient * Warmth;
        World.Light.OnScreen = At;
    }

    protected override void BecameInactive()
    {
        World.Light.Ambient = new Light().Ambient;
        World.Light.OnScreen = null;
    }

    private static float At(Vector2 place)
    {
        var far = new Vector2((place.X - 0.5f) * 1920, (0.565f - place.Y) * 1080).Length() / 1240;
        var pool = far < 0.6f ? far * 0.1f : 0.06f + (far - 0.6f) * 1.2f;
        float top = 0.42f * (place.Y - 0.9f) / 0.1f, bottom = 0.42f * (0.14f - place.Y) / 0.14f;
        return (1 - Math.Clamp(pool, 0, 0.82f)) * (1 - Math.Clamp(top, 0, 0.42f)) * (1 - Math.Clamp(bottom, 0, 0.42f));
    }
}
