/*
 * Places small animations on a board, some bound to pieces of scenery and some at fixed points of
 * the land. Build counts the pieces of each model, picks those that OnScenery names and lets
 * PlaceOn turn a point of the model into one of the board. Add then creates the view, loads its
 * pictures and gives it a timeline, either a plain loop or one that begins with a pause. The order
 * of the pieces matters twice: it decides which of them are picked, and the landmarks have to
 * stand first.
 */
using static Client.BoardMotion;

namespace Client;

/// <summary>
/// What lives on a board: smoke over its chimneys, flags on its towers, waves in its bays. Much of it belongs to a piece of scenery and
/// stands wherever that stands; the rest has places of its own, away from spaces.
/// </summary>
internal static class BoardLife
{
    /// <summary>
    /// The pauses are in seconds and bound the random wait of an effect. SmallestScale keeps
    /// motions on small pieces from getting too tiny, and GroundScale is for those with places of
    /// their own.
    /// </summary>
    private const float ShortestPause = 4, LongestPause = 14, SmallestScale = 0.8f, GroundScale = 1.1f;

    /// <summary>On every so many-th piece of a model, at a place of the model: x to the right, y up, z towards the player.</summary>
    private static readonly (string Model, int Every, Vector3 At, BoardMotion Motion)[] OnScenery =
    [
        ("lamp", 1, new(0, 1.52f, 0.05f), Lamp),
        ("town-house", 3, new(0.55f, 2.2f, -0.2f), Smoke),
        ("plaster-house", 4, new(0.55f, 2.2f, -0.2f), Smoke),
        ("grey-house", 3, new(0.55f, 2.2f, -0.2f), Smoke),
        ("clock-tower", 1, new(0.3f, 3.1f, 0.1f), Pigeon),
        ("cabin", 1, new(0.55f, 2.05f, -0.2f), Smoke),
        ("manor", 1, new(0.78f, 2.3f, -0.1f), Smoke),
        ("manor", 1, new(2.0f, 3, 0), Raven),
        ("camp", 1, new(1.05f, 0.02f, 0.95f), Fire),
        ("camp", 1, new(1.05f, 0.75f, 0.9f), Smoke),
        ("palace", 1, new(-1.3f, 2.15f, 1.05f), BlueFlag),
        ("palace", 1, new(1.3f, 2.15f, 1.05f), BlueFlag),
        ("palace", 1, new(-1.3f, 2.45f, -0.95f), BlueFlag),
        ("palace", 1, new(1.3f, 2.45f, -0.95f), BlueFlag),
        ("tower", 4, new(0, 1.92f, 0.05f), GreenFlag),
        ("fountain", 1, new(0, 1.15f, 0.3f), Fountain),
        ("ship", 1, new(0, 2.2f, 0.1f), RedFlag),
        ("oak", 9, new(0.3f, 0.2f, 0.4f), Leaf),
        ("great-oak", 1, new(0.8f, 0.3f, 1.4f), Leaf),
        ("rose-bush", 9, new(0, 0.2f, 0.2f), Petal),
        ("snowy-conifer", 8, new(0, 0.2f, 0.2f), Snowfall),
    ];

    /// <summary>Upwards on a picture that leans like the camera, and out of it.</summary>
    private static readonly Vector3 PictureUp = new(0, 0.5f, 0.866f), PictureFront = new(0, 0.866f, -0.5f);

    public static void Build(SceneObject board, BoardScenery scenery, LandRecord land) =>
        SceneObject.New<BoardAnimationManager_core>("Life", board, manager =>
        {
            manager.onBoardAnimationContainers.Add(manager.Object);
            var seen = new Dictionary<string, int>();
            foreach (var (index, piece) in scenery.Pieces.Index())
            {
                // Counts the pieces of this model so far, this one included. With Every at 3,
                // smoke rises from the third, sixth and ninth town house; with 1, from each piece.
                var number = seen[piece.Model] = seen.GetValueOrDefault(piece.Model) + 1;
                // A model may have several rows, and all that match are added: a manor gets both
                // smoke and a raven.
                foreach (var (model, every, at, motion) in OnScenery)
                    if (model == piece.Model && number % every == 0)
                        Add(manager.Object, motion, PlaceOn(piece, at, index < land.Landmarks.Count), Math.Max(SmallestScale, piece.Scale));
            }

            foreach (var (x, z, motion) in GetOwnPlaces(land.Kind))
                Add(manager.Object, motion, new Vector3(x, 0, z), GroundScale);
        });

    /// <summary>
    /// Pairs of x and z on the board, laid at height 0. A land without places of its own gets an
    /// empty list.
    /// </summary>
    private static (float X, float Z, BoardMotion Motion)[] GetOwnPlaces(LandKind land) => land switch
    {
        LandKind.Isle =>
        [
            (1.6f, -10.5f, Wave), (1.4f, -7.8f, Wave), (16.4f, 8.2f, Wave), (14, 10.5f, Wave), (11.6f, 10.5f, Wave), (-14.2f, 10.5f, Wave),
            (-16.5f, -6.8f, Wave), (-1.8f, 10.5f, Wave), (0, -10.6f, Gull), (13.6f, 8.8f, Gull), (-17, 7.6f, Gull), (-17, -9, Gull),
        ],
        LandKind.Moor =>
        [
            (6.8f, -3, Ripple), (4.5f, -2.4f, Ripple), (-5.1f, -4.7f, Ripple), (2.8f, 10.6f, Ripple), (-4.2f, 10.6f, Ripple),
            (13.8f, 10.6f, Ripple), (16.4f, -8.2f, Ripple), (6, -3.4f, Wisp), (8, -2.4f, Wisp), (-5, -5.4f, Wisp), (16.2f, -8.6f, Wisp),
            (13.2f, 10, Wisp),
        ],
        LandKind.Desert =>
        [
            (14, 10.4f, Gust), (16, 8.2f, Gust), (0.6f, 10.5f, Gust), (-14, -10.4f, Gust), (-9.6f, -10.5f, Gust), (-16, -8.2f, Gust),
        ],
        LandKind.Snow =>
        [
            (-6.8f, 10.5f, Glint), (16.4f, -0.2f, Glint), (-16.4f, 8.2f, Glint), (-14, 10.5f, Glint), (7.2f, -10.6f, Glint),
            (16.4f, 8.2f, Glint), (-16.4f, -0.2f, Glint),
        ],
        _ => [],
    };

    private static Vector3 PlaceOn(LandmarkRecord piece, Vector3 at, bool isLandmark)
    {
        // The table counts z towards the player, the board away from him, so z is flipped before
        // the turn. Turning and scaling follow, because the point belongs to the model.
        at = Vector3.Transform(at with { Z = -at.Z }, Matrix4x4.CreateRotationY(piece.Turn * MathF.PI / 180)) * piece.Scale;
        // Only landmarks are seen as they stand; all else is a picture that leans like the camera, or does as if.
        if (!isLandmark)
            at = new Vector3(at.X, 0, 0) + PictureUp * Vector3.Dot(at, PictureUp) + PictureFront * 0.1f;
        return new Vector3(piece.X, 0, piece.Z) + at;
    }

    private static void Add(SceneObject life, BoardMotion motion, Vector3 place, float scale) => SceneObject.New(motion.Pictures, life, o =>
    {
        var pictures = FindPictures(motion.Pictures);
        o.Place.LocalPosition = place;
        o.Place.LocalScale = new Vector3(scale);
        // Waves and the like are tipped flat onto the ground; they then belong to the terrain
        // layer and must not turn to the camera.
        if (motion.Lies)
            o.Place.LocalAngles = new Vector3(90, 0, 0);
        o.Add<WorldSkeleton>(view =>
        {
            view.Color = Color.Hex(motion.Color);
            view.Order = motion.Lies ? BoardLayers.Terrain : BoardLayers.Standing;
            view.FacesCamera = !motion.Lies;
            view.Shines = motion.Shines;
            // Effects play once after their pause in each round, the others run through their
            // pictures without one.
            view.State.Add("idle", motion.IsEffect
                ? AfterPause(pictures, motion.Each, picture => view.Sprite = picture)
                : FigureMoves.Frames(pictures, motion.Each, picture => view.Sprite = picture));
        });
        o.Add<OnBoardAnimation_core>(animation =>
        {
            animation.animationType = motion.IsEffect ? AnimationType.Effect : AnimationType.Looped;
            animation.boardAnimationType = BoardAnimationType.OnBoard;
        });
    });

    private static List<Sprite> FindPictures(string name)
    {
        // Pictures are numbered from 0 without gaps: the count so far is the next number to look
        // for, and the first one missing ends the list. Without the atlas the list stays empty.
        var pictures = new List<Sprite>();
        while (Resources.Atlas("Board Life")?.Find($"{name}-{pictures.Count}") is { } picture)
            pictures.Add(picture);
        return pictures;
    }

    /// <summary>The pause is part of the animation, and each place has its own: so they never come together.</summary>
    private static Timeline AfterPause(IReadOnlyList<Sprite> pictures, float each, Action<Sprite?> show)
    {
        // Drawn once, when the timeline is made, so a place keeps its rhythm from round to round.
        var pause = float.Lerp(ShortestPause, LongestPause, Random.Shared.NextSingle());
        var length = pause + pictures.Count * each;
        // The curve rises from 0 to length over the same time, so the track is handed the seconds
        // since the start of the round.
        return new Timeline(length).Track(time =>
        {
            // With a pause of 10 and 0.1 per picture, 10.25 seconds gives 2, the third picture.
            // Floor matters during the pause: a bare cast would round -0.5 to 0 and show the first
            // picture too early, whereas -1 shows nothing.
            var at = (int)MathF.Floor((time - pause) / each);
            show(at >= 0 && at < pictures.Count ? pictures[at] : null);
        }, new Curve((0, 0), (length, length)));
    }
}
