namespace Client;

/// <summary>
/// What is seen of a figure: a turned foot, a carved body that leans back so that its face is seen from above, and their shadow.
/// </summary>
/// <remarks>Machines that need it draw a picture of the meshes instead.</remarks>
public sealed class FigureBody : Component
{
    private const float Contour = 0.018f, LyingShadowTurn = 45;

    /// <summary>How far the shadow moves when the piece lies.</summary>
    private static readonly Vector3 LyingShadow = new(1.25f, 0, 0.35f);

    private SceneObject _pose = null!;
    private MeshView _foot = null!, _carving = null!;
    private MeetsTheEye _stance = null!;
    private Carving _footModel, _model;
    private SpriteView _shadow = null!;
    private PaintedView _picture = null!;
    private Quality? _shownFor;
    private float _tip, _paintedTip;

    /// <summary>Turns about the vertical axis; 180 degrees looks at the player.</summary>
    public SceneObject Model { get; private set; } = null!;
    public PerInstanceFighterPropertiesChanger ColorChanger { get; private set; } = null!;
    public Clickable3D Clickable { get; private set; } = null!;

    internal readonly record struct Design(Carving Foot, float FootScale, Carving Body, float BodyScale, float Lean, Color Paint,
        float Height);

    internal static FigureBody Build(SceneObject figure, Design design)
    {
        var body = figure.Add<FigureBody>();
        SceneObject.New("Pose", figure, pose =>
        {
            body._pose = pose;
            body._footModel = design.Foot;
            body._model = design.Body;
            body._foot = Show(pose, "Foot", design.Foot.Near, Vector3.Zero, design.FootScale);
            SceneObject.New("Lean", pose, lean =>
            {
                lean.Place.LocalAngles = new Vector3(design.Lean, 0, 0);
                lean.Place.LocalScale = new Vector3(design.BodyScale);
                SceneObject.New("Model", lean, model =>
                {
                    body.Model = model;
                    model.Place.LocalAngles = new Vector3(0, FighterController.defaultYRotation, 0);
                    body._carving = Show(model, "Carving", design.Body.Near, new Vector3(0, FighterController.defaultYRotation, 0), 1);
                    model.Add<DiscCollider>(c =>
                    {
                        c.Radius = 0.62f;
                        c.Height = design.Height;
                    });
                    body.Clickable = model.Add<Clickable3D>();
                });
                body._stance = lean.Add<MeetsTheEye>(stance =>
                {
                    stance.Model = body.Model.Place;
                    stance.Carving = body._carving.Place;
                    stance.Lean = design.Lean;
                });
            });
            body._picture = pose.Add<PaintedView>(p =>
            {
                p.Parts = [body._foot, body._carving];
                p.Order = BoardLayers.Standing;
            });
            body.ColorChanger = pose.Add<PerInstanceFighterPropertiesChanger>();
            body.ColorChanger.Build([body._foot, body._carving], body._picture, design.Paint);
        });
        body._shadow = BoardSprite.Lying(figure, "Shadow", "space_shadow", BoardLayers.PieceShadow, PieceShadow.Color);
        body._shadow.Sprite = PieceShadow.Of(design.Foot.Far, design.Body.Far, design.FootScale,
            Matrix4x4.CreateScale(design.BodyScale) * Matrix4x4.CreateRotationX(design.Lean * MathF.PI / 180));
        return body;
    }

    /// <summary>
    /// Keeps the shadow on the ground while the piece is in the air: it slides away from the light and pales. Under a piece that tips over
    /// it swings to where the piece will lie.
    /// </summary>
    public void PlaceShadow()
    {
        var height = Math.Max(0, Place.Position.Y);
        var turn = LyingShadowTurn * _tip;
        var middle = Vector3.Transform(PieceShadow.Middle, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180));
        _shadow.Place.LocalAngles = new Vector3(90, turn, 0);
        var way = (middle + LyingShadow * _tip) * Place.LocalScale.X + new Vector3(0.55f, 0, 0.62f) * height;
        _shadow.Place.Position = (Place.Position + way) with { Y = 0 };
        ShowShadow(1 - 0.25f * Math.Min(2, height));
    }

    /// <summary>Flat and broad for a moment, as wood on wood never is, but a landing feels.</summary>
    public void Squash(float amount) => _pose.Place.LocalScale = new Vector3(1 + amount * 0.5f, 1 - amount, 1 + amount * 0.5f);

    /// <summary>Leans the piece towards a side of the board, in degrees.</summary>
    public void Sway(Vector3 way) => _pose.Place.LocalAngles = new Vector3(way.Z, 0, -way.X);

    /// <summary>Tips the piece over its edge, 0 to 1.</summary>
    public void Tip(float share)
    {
        // A flat picture doesn't turn like a body, so it is painted again on the way.
        if (MathF.Abs(share - _paintedTip) >= (share is 0 or 1 ? float.Epsilon : 0.08f))
        {
            _paintedTip = share;
            _picture.Repaint();
        }

        _pose.Place.LocalAngles = new Vector3(0, 0, -82 * share);
        _pose.Place.LocalPosition = new Vector3(0.5f * share, 0.35f * share, 0);
        _tip = share;
        _stance.Standing = 1 - share;
        PlaceShadow();
    }

    /// <summary>Whether the piece comes out of the dust or falls to it, both from the foot up.</summary>
    internal void SetDust(bool isComing) => _picture.DissolvesFromTop = isComing;

    /// <summary>Changes the form of whoever has several.</summary>
    internal void Carve(Carving form)
    {
        _model = form;
        ShowModels();
    }

    public void Turned() => _picture.Repaint();

    internal void ShowShadow(float share) => _shadow.Color = PieceShadow.Color.WithAlpha(PieceShadow.Color.A * share);

    protected override void EveryFrame()
    {
        // Dust is made of the picture, whatever the quality.
        _picture.Enabled = App.Quality != Quality.High || _carving.Dissolve > 0;
        if (_shownFor == App.Quality)
            return;
        _shownFor = App.Quality;
        _shadow.Enabled = App.Quality != Quality.Low;
        _picture.Angle = App.Quality == Quality.Low ? 8 : 4;
        ShowModels();
    }

    private void ShowModels()
    {
        var isNear = App.Quality == Quality.High;
        (_foot.Mesh, _carving.Mesh) = isNear ? (_footModel.Near, _model.Near) : (_footModel.Far, _model.Far);
        _picture.Repaint();
    }

    private static MeshView Show(SceneObject parent, string name, Mesh mesh, Vector3 angles, float scale) =>
        SceneObject.New<MeshView>(name, parent, view =>
        {
            view.Place.LocalAngles = angles;
            view.Place.LocalScale = new Vector3(scale);
            view.Mesh = mesh;
            view.ContourWidth = Contour;
            view.Texture = Resources.Texture("Materials/knife-cuts");
        });
}
