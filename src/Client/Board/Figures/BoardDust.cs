/*
 * Plays short bursts of smoke from six emitter slots used in turn, so the seventh puff moves and
 * restarts the emitter of the first.
 */
namespace Client;

/// <summary>The puff of dust where a piece lands. A few emitters serve the whole board.</summary>
internal static class BoardDust
{
    private const int Most = 6;

    private static readonly Particles?[] Puffs = new Particles?[Most];
    private static int _next;

    public static void At(Vector3 place)
    {
        ref var puff = ref Puffs[_next++ % Most];
        // The static array can outlive the emitters in it, so a slot is filled when it is empty or
        // its emitter is gone.
        if (!Objects.Exists(puff))
            puff = Make();
        puff.Place.Position = place + new Vector3(0, 0.1f, 0);
        puff.Play();
    }

    private static Particles Make() => SceneObject.New<Particles>("Dust", null, dust =>
    {
        dust.Burst = 14;
        dust.Rate = 0;
        dust.Duration = 0.1f;
        dust.Lifetime = 0.55f;
        dust.Speed = 2.6f;
        dust.Size = 0.55f;
        dust.PlayOnStart = false;
        dust.Sprite = Resources.Sprite("Board", "particle_smoke");
        dust.Colors = new Gradient(Color.Hex("F6E8CAB0"), Color.Hex("DCCBA200"));
    });
}
