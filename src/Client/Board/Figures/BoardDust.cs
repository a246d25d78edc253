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
        if (!Objects.Exists(puff))
            puff = Make();
        puff.Place.Position = place + new Vector3(0, 0.1f, 0);
        puff.Play();
    }

    private static Particles Make()
    {
        Particles made = null!;
        SceneObject.New("Dust", null, o => made = o.Add<Particles>(p =>
        {
            p.Burst = 14;
            p.Rate = 0;
            p.Duration = 0.1f;
            p.Lifetime = 0.55f;
            p.Speed = 2.6f;
            p.Size = 0.55f;
            p.PlayOnStart = false;
            p.Sprite = Resources.Sprite("Board", "particle_smoke");
            p.Colors = new Gradient(Color.Hex("F6E8CAB0"), Color.Hex("DCCBA200"));
        }));
        return made;
    }
}
