/*
 * Switches one card place between three looks. StartDefenseAnimation, SetDefenseCardNotPlayedState
 * and SetAsDefenceless each go through Show, which turns the pictures on and off and sets the flag
 * that lets EveryFrame tint them. Breaking takes two calls: SetAsDefenceless brings up and
 * prepares the broken shield, and PlayDefencelessAnimation then sets it in motion with its sound.
 */
namespace Client;

/// <summary>
/// The place of a defence card that is not there: a shield that pulses while the defender chooses, is crossed out when he played none,
/// and breaks when he has none to play.
/// </summary>
public sealed class FightPhaseLabelDefenseContent : Component
{
    private const float PulseAnimationDuration = 3, MinAlpha = 0.3f, MaxAlpha = 1, ShieldSize = 210;

    private Image _defenseIcon = null!, _xIcon = null!, _rays = null!;
    private BrokenShieldAnimator _brokenShieldAnimator = null!;
    private bool _isPulsing;
    private float _pulseTime;

    public static FightPhaseLabelDefenseContent Build(SceneObject parent) =>
        SceneObject.New<FightPhaseLabelDefenseContent>("Defence", parent, view =>
        {
            var o = view.Object;
            o.Rect!.Stretch();
            Ui.Picture(o, "Place", "plate", Color.Hex("122536"));
            Ui.Picture(o, "Frame", "frame", Theme.FrameGrey);
            view._rays = Ui.Picture(o, "Rays", "sunburst", Theme.Defence).Pin(width: 340, height: 340);
            view._defenseIcon = FightLook.Part(o, "Shield", "shield").Pin(width: ShieldSize, height: ShieldSize);
            view._xIcon = FightLook.Part(o, "Cross", "cross", Theme.Attack).Pin(width: 130, height: 130);
            view._brokenShieldAnimator = BrokenShieldAnimator.Build(o, ShieldSize);
        });

    public void StartDefenseAnimation()
    {
        // A repeated call leaves a running pulse in its rhythm; only a new one starts from the
        // brightest point.
        if (!_isPulsing)
            _pulseTime = 0;
        Show(pulsing: true, crossed: false, broken: false);
    }

    public void SetDefenseCardNotPlayedState()
    {
        Show(pulsing: false, crossed: true, broken: false);
        // Holds only because Show has ended the pulse; otherwise EveryFrame would overwrite this
        // tint.
        _defenseIcon.Color = Color.White.WithAlpha(0.35f);
    }

    public void SetAsDefenceless()
    {
        Show(pulsing: false, crossed: false, broken: true);
        _brokenShieldAnimator.Setup();
    }

    public void PlayDefencelessAnimation()
    {
        _brokenShieldAnimator.StartAnimation();
        SoundType.Play(SoundType.NoDefenceCard);
    }

    protected override void EveryFrame()
    {
        if (!_isPulsing)
            return;
        _pulseTime += Time.Delta;
        // The cosine runs from 1 to 0 and back in 3 s: at 0 s the rays have alpha 1 and the shield
        // 1, at 1.5 s they have 0.3 and 0.6.
        var share = 0.5f + 0.5f * MathF.Cos(_pulseTime / PulseAnimationDuration * MathF.Tau);
        _rays.Color = Theme.Defence.WithAlpha(float.Lerp(MinAlpha, MaxAlpha, share));
        _defenseIcon.Color = Color.White.WithAlpha(float.Lerp(0.6f, 1, share));
    }

    private void Show(bool pulsing, bool crossed, bool broken)
    {
        _isPulsing = pulsing;
        _rays.Object.SetActive(pulsing);
        _defenseIcon.Object.SetActive(!broken);
        _xIcon.Object.SetActive(crossed);
        _brokenShieldAnimator.Object.SetActive(broken);
    }
}
