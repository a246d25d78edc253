namespace Client;

/// <summary>Darkens the edges of the screen while a fight runs, and lets embers rise from the lower one.</summary>
public sealed class FightVignette : Component
{
    private const float Depth = 200, BottomDepth = 280, EmberLife = 4, EmberRise = 380;
    private const int EmberCount = 22;

    private static readonly Color Dark = Color.Hex("140A12").WithAlpha(0.9f), Glow = Color.Hex("FFB35C");

    private readonly List<Image> _embers = [];
    private OpacityGroup _group = null!;
    private Rectangle _left = null!, _right = null!;

    public bool IsOpen { get; private set; }

    public static FightVignette Build(SceneObject parent) => SceneObject.New<FightVignette>("Fight Vignette", parent, view =>
    {
        var o = view.Object;
        o.Rect!.Stretch();
        view._group = o.Add<OpacityGroup>(group => group.Alpha = 0);
        AddAlong(o, 1, Depth);
        AddAlong(o, 0, BottomDepth).Mirror = Mirror.Y;
        view._left = AddBeside(o, 0, 90);
        view._right = AddBeside(o, 1, -90);
        for (var i = 0; i < EmberCount; i++)
            view._embers.Add(FightLook.Part(o, "Ember", "ember", Glow).Place(default, default, new Vector2(10 + i % 4 * 3)));
        o.SetActive(false);
    });

    public void Open()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        // Four large layers are too much for a machine that can hardly draw the board.
        Object.SetActive(QualitySettings_core.QualitySetting > QualitySetting_core.LOW);
        FightLook.Glide(_group, _group.Alpha, 1, 2 * Theme.Move, alpha => _group.Alpha = alpha);
    }

    public void Close()
    {
        IsOpen = false;
        FightLook.Glide(_group, _group.Alpha, 0, Theme.Move, alpha => _group.Alpha = alpha).OnComplete(() => Object.SetActive(false));
    }

    protected override void EveryFrame()
    {
        var size = Rect!.Size;
        _left.SetSize(Axis.X, size.Y);
        _right.SetSize(Axis.X, size.Y);
        for (var i = 0; i < _embers.Count; i++)
        {
            var time = (float)(Time.Now / (EmberLife + i % 5 * 0.4f)) + i * 0.37f;
            var age = time % 1;
            var across = (i * 0.618f + MathF.Floor(time) * 0.29f) % 1;
            _embers[i].Rect!.AnchoredPosition = new Vector2(across * size.X + 26 * MathF.Sin(age * 6 + i), age * EmberRise);
            _embers[i].Color = Glow.WithAlpha(MathF.Sin(age * MathF.PI));
        }
    }

    private static Image AddAlong(SceneObject parent, float y, float depth)
    {
        var edge = FightLook.Part(parent, "Edge", "fade", Dark);
        FightLook.Pin(edge.Rect, new Vector2(0, y), 0, 0, 0, depth).AnchorMax = new Vector2(1, y);
        return edge;
    }

    private static Rectangle AddBeside(SceneObject parent, float x, float angle)
    {
        var edge = FightLook.Pin(FightLook.Part(parent, "Edge", "fade", Dark).Rect, new Vector2(x, 0.5f), 0, 0, 0, Depth);
        edge.Pivot = FightLook.Top;
        edge.LocalAngles = new Vector3(0, 0, angle);
        return edge;
    }
}
