namespace ContentBuilder;

/// <summary>Adds a whole hero at the point of the shape.</summary>
public delegate void HeroCarver(ref Shape shape, Stance stance);

/// <summary>One hero: the paints in the order of <see cref="Coat"/>, the pose of the piece on the board, and the carving.</summary>
public sealed record HeroDesign(string Name, IReadOnlyList<uint> Paints, Pose Pose, HeroCarver Carve)
{
    /// <summary>The same hero with less detail, for a small mesh that can't hold all; left out, it is made of the large one.</summary>
    public HeroCarver? CarveSmall { get; init; }

    /// <summary>The piece on the board is a mirror image, because the health plate hides what is held on its side.</summary>
    public bool IsMirroredOnBoard { get; init; }
}

/// <summary>The heroes as carved figures, in any pose.</summary>
public static class HeroFigures
{
    /// <summary>Those that stand on the board. Alice and Jekyll have two forms each.</summary>
    public static readonly IReadOnlyList<HeroDesign> Pieces =
    [
        Sinbad.Design, Alice.Design, Alice.Big, Medusa.Design, KingArthur.Design, Beowulf.Design, LittleRed.Design, Bigfoot.Design,
        RobinHood.Design,
        SherlockHolmes.Design, Dracula.Design, Jekyll.Design, Hyde.Design, InvisibleMan.Design,
    ];

    /// <summary>Portraits and pictures show Jekyll and Hyde as one.</summary>
    public static readonly IReadOnlyList<HeroDesign> All = [.. Pieces, Jekyll.Both];

    /// <summary>Those who fight beside the heroes, by the names that the fighter table gives them.</summary>
    public static readonly IReadOnlyList<HeroDesign> Sidekicks =
    [
        Porter.Design, Jabberwock.Design, Harpy.Design, Merlin.Design, Wiglaf.Design, Huntsman.Design, Jackalope.Design, Outlaw.Design,
        Watson.Design,
        Sister.First, Sister.Second, Sister.Third,
    ];

    /// <param name="name">As in <see cref="All"/> and <see cref="Sidekicks"/>.</param>
    /// <param name="pose">Changes the usual pose: <c>usual => usual with { HeadTurn = 0.4f }</c>.</param>
    public static Figure Get(string name, Func<Pose, Pose>? pose = null) =>
        Carve(All.Concat(Sidekicks).First(hero => hero.Name == name), pose);

    public static Figure Carve(HeroDesign hero, Func<Pose, Pose>? pose = null)
    {
        var stance = new Stance(pose is null ? hero.Pose : pose(hero.Pose));
        var carve = hero.Carve;
        return new(new(-1.7f, 0.2f, -1.3f), new(1.7f, 3.6f, 1.6f), hero.Paints, (ref Shape s) =>
        {
            // Far from every part the way to the box around them is near enough.
            var space = s.Point;
            var around = Forms.Box(space - new Vector3(0, 1.7f, 0.1f), new(1.45f, 1.75f, 1.35f), 0);
            if (around > 0.5f)
            {
                s.Distance = around;
                return;
            }

            s.Point = stance.Straighten(space);
            carve(ref s, stance);
            s.Distance *= stance.Slack;
            s.Point = space;
        })
        { IsPerson = true };
    }
}
