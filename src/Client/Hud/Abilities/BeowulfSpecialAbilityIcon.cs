/*
 * Shows a rage value as a badge and animates its changes. Build makes two invisible flames and the
 * badge; SetRageValue writes the clamped number and the colour at once, and
 * SetRageValueWithFiresAnimatin calls it first and then plays the flames.
 */
namespace Client;

/// <summary>Beowulf's rage as a number on his icon. Flames leap up when it changes.</summary>
public sealed class BeowulfSpecialAbilityIcon : Component
{
    private const int MostRage = 3;
    private const float LeapTime = 0.4f, FadeTime = 0.6f;

    private static readonly Color Calm = Color.Hex("114940"), Raging = Color.Hex("724A1E"), Fire = Color.Hex("F7AE00");

    private readonly List<Image> _fires = [];
    private Label _digit = null!;
    private Image _gradient = null!;
    private Tween? _flames;

    /// <summary>
    /// Starts at -1, which Clamp cannot give, so the first value counts as a change.
    /// </summary>
    public int currentRageValue { get; private set; } = -1;

    public static BeowulfSpecialAbilityIcon Build(SceneObject icon, float size) =>
        SceneObject.New<BeowulfSpecialAbilityIcon>("Rage", icon, rage =>
    {
        rage.Rect!.Stretch();
        for (var i = 0; i < 2; i++)
            rage._fires.Add(Ui.Icon(rage.Object, "ic_confirm_rage", 0.7f * size, Fire.WithAlpha(0)));
        rage._digit = HeroSpecialAbilityIcon.BuildBadge(rage.Object, "Number", size);
        rage._gradient = rage._digit.Object.Parent!.Get<Image>()!;
    });

    public static int Clamp(int rage) => Math.Clamp(rage, 0, MostRage);

    public void SetRageValue(int rage)
    {
        currentRageValue = Clamp(rage);
        _digit.Text = $"{currentRageValue}";
        _gradient.Color = currentRageValue < 2 ? Calm : Raging;
    }

    public void SetRageValueWithFiresAnimatin(int rage)
    {
        // Compared before SetRageValue overwrites the old value, and clamped first, so going from
        // 3 to 5 is no change.
        var changes = Clamp(rage) != currentRageValue;
        SetRageValue(rage);
        if (!changes || !IsOn)
            return;
        _flames?.Kill();
        var (flames, size) = (new Sequence(), Rect!.Size.X);
        for (var i = 0; i < _fires.Count; i++)
        {
            // The flames start a quarter of the size to the left and right of the middle: for a
            // size of 40, at -10 and 10.
            var x = (i - 0.5f) * size / 2;
            _fires[i].Rect!.AnchoredPosition = new Vector2(x, -size / 2);
            // Each flame appears within 0.4 s and fades over the next 0.6 s, while its rise takes
            // the whole second.
            flames.Insert(0, Tweens.Alpha(_fires[i], 1, LeapTime))
                .Insert(0, Tweens.Anchored(_fires[i].Rect!, new Vector2(x, (0.7f - 0.2f * i) * size), LeapTime + FadeTime))
                .Insert(LeapTime, Tweens.Alpha(_fires[i], 0, FadeTime));
        }

        _gradient.Place.LocalScale = new Vector3(2);
        _flames = flames.Insert(0, Tweens.Scale(_gradient.Place, Vector3.One, LeapTime + FadeTime).Ease(Ease.InOutCubic));
    }
}
