/*
 * Frames the fight screen with four dark fades and 22 rising embers. Build makes the object
 * inactive with alpha 0; Open and Close then fade one shared OpacityGroup. EveryFrame keeps no
 * state of its own, but works out each ember's place and opacity from the clock and its index.
 */
namespace Client;

/// <summary>Darkens the edges of the screen while a fight runs, and lets embers rise from the lower one.</summary>
public sealed class FightVignette : Component
{
    private const float Depth = 130, BottomDepth = 220, EmberLife = 4, EmberRise = 380;
    private const int EmberCount = 22;

    private static readonly Color Dark = Color.Hex("140A12").WithAlpha(0.9f), Glow = Color.Hex("FFB35C");

    private readonly List<Image> _embers = [];
    private OpacityGroup _group = null!;

    public bool IsOpen { get; private set; }

    public static FightVignette Build(SceneObject parent) => SceneObject.New<FightVignette>("Fight Vignette", parent, view =>
    {
        var o = view.Object;
        o.Rect!.Stretch();
        view._group = o.Add<OpacityGroup>(group => group.Alpha = 0);
        Ui.Picture(o, "Top", "fade-down", Dark).Pin(0, 0, top: 0, height: Depth);
        Ui.Picture(o, "Bottom", "fade-down", Dark).Pin(0, 0, bottom: 0, height: BottomDepth).Mirror = Mirror.Y;
        Ui.Picture(o, "Left", "fade", Dark).Pin(left: 0, top: 0, bottom: 0, width: Depth);
        Ui.Picture(o, "Right", "fade", Dark).Pin(right: 0, top: 0, bottom: 0, width: Depth).Mirror = Mirror.X;
        for (var i = 0; i < EmberCount; i++)
            view._embers.Add(FightLook.Part(o, "Ember", "ember", Glow).Place(default, default, new Vector2(10 + i % 4 * 3)));
        o.SetActive(false);
    });

    public static bool shouldParticlesBeVisible() => PlatformVerifier.IsStandalonePlatform;

    public void Open()
    {
        if (IsOpen)
            return;
        // IsOpen turns true even on the lowest quality setting, where the object itself stays
        // inactive.
        IsOpen = true;
        _embers.ForEach(ember => ember.Enabled = shouldParticlesBeVisible());
        // Four large layers are too much for a machine that can hardly draw the board.
        Object.SetActive(QualitySettings_core.QualitySetting > QualitySetting_core.LOW);
        FightLook.Glide(_group, _group.Alpha, 1, 2 * Theme.Move, alpha => _group.Alpha = alpha);
    }

    public void Close()
    {
        IsOpen = false;
        // The object goes inactive only when the fade is complete; doing it at once would cut the
        // fade off.
        FightLook.Glide(_group, _group.Alpha, 0, Theme.Move, alpha => _group.Alpha = alpha).OnComplete(() => Object.SetActive(false));
    }

    protected override void EveryFrame()
    {
        var size = Rect!.Size;
        for (var i = 0; i < _embers.Count; i++)
        {
            // The whole part of time counts laps and the fraction is the age. A lap lasts 4 to 5.6
            // seconds, depending on the index.
            var time = (float)(Time.Now / (EmberLife + i % 5 * 0.4f)) + i * 0.37f;
            var age = time % 1;
            // Each lap starts 0.29 of the width further on: ember 0 at 6 seconds has time 1.5, so
            // age 0.5, across 0.29 and height 190.
            var across = (i * 0.618f + MathF.Floor(time) * 0.29f) % 1;
            _embers[i].Rect!.AnchoredPosition = new Vector2(across * size.X + 26 * MathF.Sin(age * 6 + i), age * EmberRise);
            // Opacity is 0 at both ends of a lap, which hides the jump back to the bottom.
            _embers[i].Color = Glow.WithAlpha(MathF.Sin(age * MathF.PI));
        }
    }
}
