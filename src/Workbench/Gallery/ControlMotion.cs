/*
 * Builds a button and one track with a token for each entry of Racers, then moves all tokens at
 * once when the button is clicked. Created collects the tokens and hooks up Race, and _isRight
 * remembers which end they are heading for.
 */
namespace Workbench;

/// <summary>Tokens that race along a line, each with an easing of its own.</summary>
internal sealed class ControlMotion : Component
{
    private static readonly (string Name, Ease Ease, string Color)[] Racers =
    [
        ("Linear", Ease.Linear, "C8553A"), ("In-out cubic", Ease.InOutCubic, "E0A63C"), ("Out back", Ease.OutBack, "7A9E48"),
        ("Out elastic", Ease.OutElastic, "3E8F8E"), ("Out bounce", Ease.OutBounce, "4A6FA8"),
    ];

    private readonly List<AnimatedLayout> _tokens = [];
    private bool _isRight;

    public static void Build(SceneObject parent) => Ui.Row(parent, "Motion", row =>
    {
        var motion = row.Add<ControlMotion>();
        Ui.Button(row, "Race", ButtonKind.Main, "walking-boot").Object.Size(width: 170, height: 64);
        Ui.Column(row, "Tracks", tracks =>
        {
            tracks.Size(width: 0, flexible: 1);
            foreach (var (name, _, color) in Racers)
                Ui.Row(tracks, name, track =>
                {
                    Ui.Text(track, "Name", name, Theme.SmallSize, "Label", Theme.Quiet).Object.Size(width: 110, height: 24);
                    SceneObject.New("Way", track, way =>
                    {
                        way.Size(0, 24, 1);
                        Ui.Picture(way, "Rail", "rail", Color.White.WithAlpha(0.5f)).Rect!.Stretch(0, 9, 0, 9);
                        Ui.Picture(way, "Token", "disc", Color.Hex(color))
                            .Place(new(0, 0.5f), new(12, 0), new(22)).Object.Add<AnimatedLayout>();
                    });
                });
        }, gap: 0);
    }, gap: Theme.WideGap);

    protected override void Created()
    {
        // Race pairs the tokens with Racers by index, so they have to come in the order in which
        // Build made the tracks, and nothing else below this object may carry an AnimatedLayout.
        Object.GetAllInChildren(_tokens);
        Object.Child("Race")!.Get<Button>()!.Clicked += Race;
    }

    private void Race()
    {
        _isRight = !_isRight;
        for (var i = 0; i < _tokens.Count; i++)
        {
            // The way's width is read anew for each race, so a resized window is respected: a
            // width of 500 gives 440 as the right end. The left end, 12, is where Build placed the
            // token.
            var token = _tokens[i];
            // Some swing beyond their target.
            var end = _isRight ? token.Object.Parent!.Rect!.Size.X * 0.88f : 12;
            token.Animate(1.2f, () => token.AnchoredPosition = new(end, 0), ease: Racers[i].Ease);
        }
    }
}
