namespace Client.Board;

/// <summary>The puff of dust where a piece lands. A few emitters serve the whole board.</summary>
internal static class BoardDust
{
    private const int Most = 6;

    private static readonly Particles?[] puffs = new Particles?[Most];
    private static int next;

    public static void At(Vector3 place)
    {
        ref var puff = ref puffs[next++ % Most];
        if (!Objects.Exists(puff))
            puff = Make();
        puff.Place.Position = place + new Vector3(0, 0.1f, 0);
        puff.Play();
    }

    private static Particles Make()
    {
        Particles made = null!;
        SceneObject.New("Dust", null, o => made = o.Add<Particles>(p => (p.Burst, p.Rate, p.Duration, p.Lifetime, p.Speed, p.Size, p.PlayOnStart, p.Sprite, p.Colors) =
            (14, 0, 0.1f, 0.55f, 2.6f, 0.55f, false, Resources.Sprite("Board", "particle_smoke"), new Gradient(Color.Hex("F6E8CAB0"), Color.Hex("DCCBA200")))));
        return made;
    }
}
